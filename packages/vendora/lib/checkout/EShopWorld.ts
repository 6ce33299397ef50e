import context from "ambientbox";
import CoreModel from "../core/records/CoreModel";

/** The URL of the partner's checkout, where customers abroad pay for their cart. */
export default class EShopWorld extends CoreModel<{ redirectUrl?: string }> {
	override url(): string {
		return `${context.cart.url()}/checkout/crossborder`;
	}
}
