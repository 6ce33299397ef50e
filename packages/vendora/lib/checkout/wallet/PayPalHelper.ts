/** The records that the wallet's plugin takes. */

export interface Configuration {
	merchantName: string;
	merchantPrivacyPolicyURL: string;
	merchantUserAgreementURL: string;
	acceptCreditCards: boolean;
	payPalShippingAddressOption: number;
	/** The plugin takes further options. */
	[name: string]: unknown;
}

export class PayPalConfiguration {
	/**
	 * Copies the options into the object's own fields, so that `PayPal` can compare two
	 * configurations by their content.
	 */
	constructor(configuration: Configuration) {
		Object.assign(this, configuration);
	}
}

/**
 * Quantity and price stay numbers here, unlike the amounts of the payment itself.
 */
export class PayPalItem {
	constructor(
		readonly name: string,
		readonly quantity: number,
		readonly price: number,
		readonly currency: string,
		readonly sku: string,
	) {}
}

/** The plugin wants the amounts as texts. */
export class PayPalPaymentDetails {
	constructor(
		readonly subtotal: string,
		readonly shipping: string,
		readonly tax: string,
	) {}
}

export class PayPalPayment {
	itemList: PayPalItem[] = [];

	constructor(
		readonly amount: string,
		readonly currency: string,
		readonly shortDescription: string,
		readonly intent: string,
		readonly details: PayPalPaymentDetails,
	) {}

	/**
	 * Replaces the whole list and keeps the given array without copying it, so a second call drops
	 * the earlier items.
	 */
	items(items: PayPalItem[]): void {
		this.itemList = items;
	}
}
