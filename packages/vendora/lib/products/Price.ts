import { Model } from "modelbase";
import { getCurrencyIso } from "../core/country/countryRecord";
import { formatMoney, getCurrencySettings } from "../core/helpers/currency";
import { toDiscountText } from "./discountText";
import { type PriceKind, PriceType } from "./priceTypes";
import { type PriceRecord, readPrice } from "./readPrice";

export interface PriceAttributes {
	isDiscounted: boolean;
	isSpecialPrice: boolean;
	currencyIso: string;
	/** The symbol of the customer's own currency. */
	currency: string;
	/** The full price. */
	originalValue: number | null;
	/** The reduced price. */
	discountedValue: number | null;
	salesPrice: number | null;
	specialPrice: number | null;
	/** Which of the prices counted when the record was read. */
	type: PriceKind | null;
}

interface PriceOptions {
	/** The kind of record that has the price. */
	source?: PriceType;
	/** For a line of the cart, the price by which it is sold: "V", "S", "SPV" or "SPS". */
	productSellingType?: string | null;
}

/** An amount from an answer of the back end. When it is reduced, it has the full price, too. */
export default class Price extends Model<PriceAttributes> {
	override defaults(): PriceAttributes {
		return {
			isDiscounted: false,
			isSpecialPrice: false,
			currencyIso: getCurrencyIso(),
			currency: getCurrencySettings().symbol,
			originalValue: null,
			discountedValue: null,
			salesPrice: null,
			specialPrice: null,
			type: null,
		};
	}

	/** Reads the price from a product, a line or an order. It replaces the earlier price. */
	read(record: PriceRecord | null | undefined, options?: PriceOptions): this {
		return this.set(this.parse(record, options));
	}

	override parse(
		record: PriceRecord | null | undefined,
		{ source = PriceType.Product, productSellingType }: PriceOptions = {},
	): PriceAttributes {
		const values = readPrice(record ?? {}, source, productSellingType);
		return { ...this.defaults(), ...values };
	}

	isDiscountedPrice(): boolean {
		const { originalValue, discountedValue = null } = this.attributes;
		return discountedValue !== null && discountedValue !== originalValue;
	}

	isOriginalPriceDifferentFromSellingPrice(): boolean {
		return this.getSellingPrice() !== this.getOriginalPrice();
	}

	getSellingPrice(): number | null {
		return this.get("discountedValue") || this.getOriginalPrice();
	}

	getOriginalPrice(): number | null {
		return this.get("originalValue") ?? null;
	}

	getFormattedSellingPrice(): string {
		return formatMoney(this.getSellingPrice(), this.get("currencyIso"));
	}

	getFormattedOriginalPrice(): string {
		return formatMoney(this.getOriginalPrice(), this.get("currencyIso"));
	}

	/** For example "30%". */
	getDiscountPercentage(): string {
		return toDiscountText(this.getOriginalPrice(), this.getSellingPrice());
	}
}

/** Reads the price from a record of the back end. */
export function initPrice(record: PriceRecord, source: PriceType): Price {
	return new Price().read(record, { source });
}
