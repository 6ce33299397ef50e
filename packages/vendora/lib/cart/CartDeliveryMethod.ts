/*
 * Models one delivery method and can choose it for the cart. An answer passes through `parse`,
 * which also fills `price` from the cost. `setToCart` then saves the record through `sync`, which
 * cuts the request down to the code.
 */
import { create } from "classbin";
import type { Backbone } from "modelbase";
import type { Money } from "../core/helpers/money";
import CoreModel, {
	type Attributes,
	type CoreModelOptions,
} from "../core/records/CoreModel";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import type Price from "../products/Price";
import { PriceType } from "../products/priceTypes";
import type CartDeliveryMethods from "./CartDeliveryMethods";
import { cartUrl } from "./cartUrl";
import type { CartAtShop } from "./Purchase";

export interface DeliveryMethodAttributes {
	code?: string;
	name?: string;
	description?: string;
	deliveryCost?: Money;
}

interface DeliveryMethodOptions extends CoreModelOptions {
	parent?: CartAtShop;
}

/** A delivery method: by courier to an address, or to a store where the customer collects. */
export default class CartDeliveryMethod extends CoreModel<DeliveryMethodAttributes> {
	declare price: Price | undefined;
	declare options: DeliveryMethodOptions;

	override get idAttribute(): string {
		// A method that has a code counts as saved, so `save` sends an update and not a create.
		return "code";
	}

	/**
	 * Looked up at each call, because the list sets its own `parent` only after its constructor
	 * has called `super`.
	 */
	get parent(): CartAtShop | undefined {
		const list = this.collection as unknown as CartDeliveryMethods | undefined;
		return this.options.parent ?? list?.parent;
	}

	override onInit(): void {
		this.price ??= create("Price");
	}

	override url(): string {
		return `${cartUrl(this.parent?.getCode())}/deliverymethods`;
	}

	override type(): string {
		return "carts";
	}

	override sync(
		method: SyncMethod,
		model: this,
		options: SyncOptions = {},
	): JQueryXHR {
		if (method === "update") options.attrs = { code: this.get("code") };
		return super.sync(method, model, options);
	}

	override parse(answer: Attributes, options?: unknown): Attributes {
		const method = super.parse(answer, options);
		// Without a cost in the answer, `price` keeps what it read before.
		if (method?.deliveryCost)
			this.price?.read(method, { source: PriceType.DeliveryMethod });
		return method;
	}

	/** Tells the shop to deliver the cart by this method. */
	setToCart(done: (error?: unknown) => void): void {
		this.save(null, {
			network: "cart:deliveryMethods:setToCart",
			// Called without arguments, since `done` would take the saved model for an error.
			success: () => done(),
			error: (_method, failure) => done(failure),
		});
	}

	override destroy(options?: Backbone.ModelDestroyOptions) {
		// Once `price` is cleared, a late `parse` skips it.
		this.price?.destroy();
		this.price = undefined;
		return super.destroy(options);
	}

	isBaseDeliveryMethod(): boolean {
		return this.get("code") === env.BASE_DELIVERY_METHOD;
	}

	isClickAndCollectMethod(): boolean {
		return this.get("code") === env.CLICK_AND_COLLECT_METHOD;
	}
}
