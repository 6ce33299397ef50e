import CoreModel from "../core/records/CoreModel";

interface StockNotificationAttributes {
	email: string;
	sku: string;
}

/** A request for a message when a size is back in stock. */
export default class StockNotification extends CoreModel<StockNotificationAttributes> {
	override url(): string {
		return `${this.composeBaseURL()}/stocknotifications`;
	}
}
