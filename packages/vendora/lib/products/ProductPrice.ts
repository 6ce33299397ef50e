import { FirebaseModel } from "tidewire";
import { isSalesPricePeriod } from "../core/country/countryRecord";
import { formatMoney } from "../core/helpers/currency";
import { ECOMMERCE } from "../core/position/currentStore";
import { renew } from "../core/records/renew";
import { path } from "../core/requests/path";
import { toDiscountText } from "./discountText";
import { getPriceType, type PriceKind } from "./priceTypes";

export interface ProductPriceAttributes {
	basePrice?: number;
	salesPrice?: number;
	specialPrice?: number;
	isSpecialPrice?: boolean;
	currencyIso?: string;
	/** How much less it costs in the sales, in per cent. */
	salePercentageValue?: string;
}

interface PriceParams {
	countryCode: string;
	productCode: string;
	/** A store has prices of its own. */
	storeId?: string;
}

/** What a product costs now: it follows the live database, and the sales. */
export default class ProductPrice extends FirebaseModel<
	ProductPriceAttributes,
	PriceParams
> {
	constructor(
		attributes: ProductPriceAttributes | undefined,
		options: { params: PriceParams },
	) {
		const { countryCode, productCode } = options?.params ?? {};
		if (!countryCode)
			throw new Error(
				"Cannot initialize product price without the countryCode",
			);
		if (!productCode)
			throw new Error(
				"Cannot initialize product price without the productCode",
			);
		super(attributes, options);
	}

	/** The saved price of a wish may have one that is over. */
	override parse(record?: ProductPriceAttributes): ProductPriceAttributes {
		return renew(this.attributes, record ?? {});
	}

	get type(): PriceKind {
		return getPriceType(this);
	}

	override url(): string {
		const { storeId = ECOMMERCE, countryCode, productCode } = this.params;
		return path`/prices/${storeId}/${countryCode}/${productCode}`;
	}

	/** Whether changes in the live database arrive. */
	isFollowed(): boolean {
		return this.listening !== undefined && !this.listening.isOver;
	}

	setStoreId(storeId: string, options?: { fetch?: boolean }): this {
		return this.#point({ storeId }, options);
	}

	setCountryCode(countryCode: string, options?: { fetch?: boolean }): this {
		return this.#point({ countryCode }, options);
	}

	setProductCode(productCode: string, options?: { fetch?: boolean }): this {
		return this.#point({ productCode }, options);
	}

	isDiscountedPrice(): boolean {
		return this.getSellingPrice() !== this.getOriginalPrice();
	}

	isOriginalPriceDifferentFromSellingPrice(): boolean {
		return this.isDiscountedPrice();
	}

	getSellingPrice(): number | undefined {
		return this.#salesPrice || this.#specialPrice || this.get("basePrice");
	}

	/** In the sales, a special price is the one that is struck out. */
	getOriginalPrice(): number | undefined {
		return (this.#salesPrice && this.#specialPrice) || this.get("basePrice");
	}

	getFormattedSellingPrice(): string {
		return formatMoney(this.getSellingPrice(), this.get("currencyIso"));
	}

	getFormattedOriginalPrice(): string {
		return formatMoney(this.getOriginalPrice(), this.get("currencyIso"));
	}

	/** As "30%". */
	getDiscountPercentage(): string {
		return toDiscountText(this.getOriginalPrice(), this.getSellingPrice());
	}

	get #salesPrice(): number | undefined {
		return isSalesPricePeriod() ? this.get("salesPrice") : undefined;
	}

	get #specialPrice(): number | undefined {
		return this.get("isSpecialPrice") ? this.get("specialPrice") : undefined;
	}

	/** Whoever listens to the record hears of the new price when it is there. */
	#point(params: Partial<PriceParams>, { fetch = true } = {}): this {
		this.releaseFirebase();
		this.clear({ silent: true });
		this.params = { ...this.params, ...params };
		if (fetch) this.fetch();
		return this;
	}
}
