import type { AddressAttributes } from "../addresses/AddressAttributes";
import { cartUrl } from "../cart/cartUrl";
import CoreModel from "../core/records/CoreModel";

interface GuestUserAttributes {
	shippingAddress?: AddressAttributes;
	needInvoice?: boolean;
	/** The address for the invoice, if the guest wants one. */
	billingAddress?: AddressAttributes;
	/** The person who collects the goods in a store. */
	contactAddress?: object;
	/** The guid of the cart. */
	anonymousCart?: string;
	privacy?: boolean;
	conditions?: boolean;
	/** The id that the shop gives the guest when the record is saved. */
	customerID?: string;
}

/** A customer without an account, who buys one cart. */
export default class GuestUser extends CoreModel<GuestUserAttributes> {
	override url(): string {
		return `${cartUrl(this.get("anonymousCart"))}/guest`;
	}
}
