import type { AddressAttributes } from "../addresses/AddressAttributes";
import { cartUrl } from "../cart/cartUrl";
import CoreModel from "../core/records/CoreModel";

interface GuestUserAttributes {
	shippingAddress?: AddressAttributes;
	needInvoice?: boolean;
	/** Only with an invoice. */
	billingAddress?: AddressAttributes;
	/** Who fetches the goods from a store. */
	contactAddress?: object;
	/** The guid of the cart. */
	anonymousCart?: string;
	privacy?: boolean;
	conditions?: boolean;
	/** What the shop knows the buyer by, once saved. */
	customerID?: string;
}

/** Somebody who buys a cart without an account. */
export default class GuestUser extends CoreModel<GuestUserAttributes> {
	override url(): string {
		return `${cartUrl(this.get("anonymousCart"))}/guest`;
	}
}
