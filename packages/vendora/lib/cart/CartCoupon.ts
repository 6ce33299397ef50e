import CoreModel, { type CoreModelOptions } from "../core/records/CoreModel";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import { path } from "../core/requests/path";
import { cartUrl } from "./cartUrl";
import type { CartAtShop } from "./Purchase";

interface CouponAttributes {
	code?: string;
	/** What was typed. */
	couponId?: string;
}

interface CouponOptions extends CoreModelOptions {
	/** A cart, or an order, whose coupon stays as it is. */
	parent?: Partial<CartAtShop>;
}

/** What lowers the price of a cart for whoever knows its code; new as long as none does. */
export default class CartCoupon extends CoreModel<CouponAttributes> {
	declare options: CouponOptions;

	override get idAttribute(): string {
		return "code";
	}

	override url(): string {
		const coupons = `${cartUrl(this.options.parent?.getCode?.())}/vouchers`;
		return this.isNew() ? coupons : coupons + path`/${this.id}`;
	}

	/** A second code takes the place of the first. */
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
