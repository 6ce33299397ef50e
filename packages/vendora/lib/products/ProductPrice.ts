import { FirebaseModel } from "tidewire";
import { mapObject } from "underscore";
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
	/** The discount in the sales, in per cent. */
	salePercentageValue?: string;
}

interface PriceParams {
	countryCode: string;
	productCode: string;
	/** The store whose price is read; by default the online shop. */
	storeId?: string;
}

/** The current price of a product. It follows the live database and the dates of the sales. */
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

	/**
	 * Removes a price that the new record doesn't have. On the wishlist, it can be that of an earlier
	 * sale. The database can write a price as a text, also "0" where there is none.
	 */
	override parse(record?: ProductPriceAttributes): ProductPriceAttributes {
		const news = mapObject(record ?? {}, (value, name) =>
			typeof value === "string" && name.endsWith("Price")
				? Number(value)
				: value,
		);
		return renew(this.attributes, news);
	}

	get type(): PriceKind {
		return getPriceType(this);
	}

	override url(): string {
		const { storeId = ECOMMERCE, countryCode, productCode } = this.params;
		return path`/prices/${storeId}/${countryCode}/${productCode}`;
	}

	/** Whether the record follows the live database. */
	isFollowed(): boolean {
		return this.listening !== undefined && !this.listening.isOver;
	}

	setStoreId(storeId: string, options?: { fetch?: boolean }): this {
		return this.#changeParams({ storeId }, options);
	}

	setCountryCode(countryCode: string, options?: { fetch?: boolean }): this {
		return this.#changeParams({ countryCode }, options);
	}

	setProductCode(productCode: string, options?: { fetch?: boolean }): this {
		return this.#changeParams({ productCode }, options);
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

	/** In the sales, a special price counts as the full price, and is shown crossed out. */
	getOriginalPrice(): number | undefined {
		return (this.#salesPrice && this.#specialPrice) || this.get("basePrice");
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

	get #salesPrice(): number | undefined {
		return isSalesPricePeriod() ? this.get("salesPrice") : undefined;
	}

	get #specialPrice(): number | undefined {
		return this.get("isSpecialPrice") ? this.get("specialPrice") : undefined;
	}

	/** The old price is removed without an event. Listeners hear "change" when the new one has come. */
	#changeParams(params: Partial<PriceParams>, { fetch = true } = {}): this {
		this.releaseFirebase();
		this.clear({ silent: true });
		this.params = { ...this.params, ...params };
		if (fetch) this.fetch();
		return this;
	}
}
