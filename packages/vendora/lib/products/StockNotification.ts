import CoreModel from "../core/records/CoreModel";

interface StockNotificationAttributes {
	email: string;
	sku: string;
}

/** The wish to be told when a size is there again. */
export default class StockNotification extends CoreModel<StockNotificationAttributes> {
	override url(): string {
		return `${this.composeBaseURL()}/stocknotifications`;
	}
}
