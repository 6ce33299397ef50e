import context from "ambientbox";
import CoreModel from "../core/records/CoreModel";

/** Where customers from abroad pay for their cart: with a partner. */
export default class EShopWorld extends CoreModel<{ redirectUrl?: string }> {
	override url(): string {
		return `${context.cart.url()}/checkout/crossborder`;
	}
}
