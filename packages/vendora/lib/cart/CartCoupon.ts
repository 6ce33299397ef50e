import CoreModel, { type CoreModelOptions } from "../core/records/CoreModel";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import { path } from "../core/requests/path";
import { cartUrl } from "./cartUrl";
import type { CartAtShop } from "./Purchase";

interface CouponAttributes {
	code?: string;
	/** The code that the customer typed. */
	couponId?: string;
}

interface CouponOptions extends CoreModelOptions {
	/** The cart or the order of the coupon. The coupon of an order can't be changed any more. */
	parent?: Partial<CartAtShop>;
}

/** The promotion code that is applied to a cart. `isNew` is true as long as no code is applied. */
export default class CartCoupon extends CoreModel<CouponAttributes> {
	declare options: CouponOptions;

	override get idAttribute(): string {
		return "code";
	}

	override url(): string {
		const coupons = `${cartUrl(this.options.parent?.getCode?.())}/vouchers`;
		return this.isNew() ? coupons : coupons + path`/${this.id}`;
	}

	/** Applies a code with a POST request, also when the code replaces another one. */
	override sync(
		method: SyncMethod,
		model: this,
		options: SyncOptions = {},
	): JQueryXHR {
		if (method !== "create" && method !== "update")
			return super.sync(method, model, options);
		const url = `${cartUrl(this.options.parent?.getCode?.())}/vouchers`;
		const { couponId } = this.attributes;
		const attrs = { couponId };
		return super.sync("create", model, { ...options, url, attrs });
	}

	override isEmpty(): boolean {
		return this.isNew();
	}
}
