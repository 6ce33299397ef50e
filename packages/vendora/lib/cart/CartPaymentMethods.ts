/*
 * Reads the payment methods on offer for the parent cart, whose code goes into the URL, and makes
 * records of the answer's `paymentModes`.
 */
import CoreCollection, {
	type CollectionOptions,
} from "../core/records/CoreCollection";
import type { Attributes } from "../core/records/CoreModel";
import { readRecords } from "../core/records/readRecords";
import CartPaymentMethod from "./CartPaymentMethod";
import { cartUrl } from "./cartUrl";
import type { CartAtShop } from "./Purchase";

interface PaymentMethodsOptions extends CollectionOptions {
	parent?: CartAtShop;
}

/** The ways to pay for a cart. */
export default class CartPaymentMethods extends CoreCollection<CartPaymentMethod> {
	parent: CartAtShop | undefined;

	constructor(
		models?: CartPaymentMethod[] | Attributes[],
		options?: PaymentMethodsOptions,
	) {
		super(models, options);
		// Set after `super`, so the parent is still missing while the base constructor runs.
		this.parent = options?.parent;
	}

	override get model() {
		return CartPaymentMethod;
	}

	override get contentNames(): string[] {
		return ["paymentModes"];
	}

	/**
	 * Without a parent or a code, the path has no cart code and ends in `/carts/paymentmethods`.
	 */
	override url(): string {
		return `${cartUrl(this.parent?.getCode())}/paymentmethods`;
	}

	override parse(answer: { paymentModes?: unknown }): Attributes[] {
		super.parse(answer);
		return readRecords(answer?.paymentModes);
	}
}
