import type { Money } from "../core/helpers/money";
import CoreModel, { type Attributes } from "../core/records/CoreModel";
import Price from "./Price";
import { PriceType } from "./priceTypes";

interface PromoDiscountAttributes {
	discountCode?: string;
	title?: string;
	description?: string;
	/** The colour of the title and the price. */
	colorCode?: string;
	/** The reduction. */
	diff?: Money;
	startPrice?: Money;
	endPrice?: Money;
}

/** An offer that reduces a cart, an order or one of their lines. */
export default class PromoDiscount extends CoreModel<PromoDiscountAttributes> {
	declare price: Price;

	override get idAttribute(): string {
		return "discountCode";
	}

	override onInit(): void {
		this.price ??= new Price();
	}

	override parse(answer: Attributes, options?: unknown): Attributes {
		const record = super.parse(answer, options);
		this.price.read(record, { source: PriceType.PromoDiscount });
		return record;
	}
}
