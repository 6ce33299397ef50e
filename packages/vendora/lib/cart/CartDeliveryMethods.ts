import context from "ambientbox";
import type CountrySettings from "../core/country/CountrySettings";
import CoreCollection, {
	type CollectionOptions,
} from "../core/records/CoreCollection";
import type { Attributes } from "../core/records/CoreModel";
import { readRecords } from "../core/records/readRecords";
import CartDeliveryMethod, {
	type DeliveryMethodAttributes,
} from "./CartDeliveryMethod";
import { cartUrl } from "./cartUrl";
import type { CartAtShop } from "./Purchase";

interface DeliveryMethodsOptions extends CollectionOptions {
	parent?: CartAtShop;
	countrySettings?: CountrySettings;
}

/** The delivery methods on offer for a cart. */
export default class CartDeliveryMethods extends CoreCollection<CartDeliveryMethod> {
	declare parent: CartAtShop | undefined;
	declare countrySettings: CountrySettings | undefined;

	constructor(
		models: CartDeliveryMethod[] | Attributes[],
		options: DeliveryMethodsOptions,
	) {
		if (!options)
			throw new Error(
				"Cannot initialize CartDeliveryMethods without a parent option",
			);
		super(models, options);
		this.parent = options.parent;
		this.countrySettings = options.countrySettings ?? context.countrySettings;
	}

	override get model() {
		return CartDeliveryMethod;
	}

	override url(): string {
		return `${cartUrl(this.parent?.getCode())}/deliverymethods`;
	}

	params() {
		return { fields: "FULL" };
	}

	/**
	 * Removes the method "collection in store" when the customer can't choose it: in some countries,
	 * and while the customer is in a store. If the cart has this method already, it stays.
	 */
	override parse(answer: { deliveryModes?: unknown }) {
		super.parse(answer);
		const isCollected = this.parent?.deliveryMethod?.isClickAndCollectMethod();
		const isKept =
			isCollected || this.countrySettings?.isClickAndCollectEnabled();
		return readRecords<DeliveryMethodAttributes>(answer?.deliveryModes).filter(
			({ code }) => isKept || code !== env.CLICK_AND_COLLECT_METHOD,
		);
	}

	getBaseDeliveryMethod(): CartDeliveryMethod | undefined {
		return this.find((method) => method.isBaseDeliveryMethod());
	}
}
