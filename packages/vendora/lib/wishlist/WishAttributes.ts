import type { ImageAttributes } from "../products/Image";
import type { ProductPriceAttributes } from "../products/ProductPrice";
import type { SizeVariantAttributes } from "../products/SizeVariant";

/** A text in each language. */
export type Texts = Partial<Record<string, string>>;

/** A saved product, as the account and the device keep it. */
export interface WishAttributes {
	/**
	 * The code of the chosen size, or of the product when no size was chosen. A product can be
	 * saved once in each size, and once without a size.
	 */
	_code?: string;
	/** The chosen size. */
	sku?: string;
	code?: string;
	_noSku?: boolean;
	/** "b2c" for a product that is sold online. */
	channel?: string;
	created?: string | number;
	/** Only the first category counts. */
	categories?: (string | { code: string })[];
	images?: ImageAttributes[];
	/** The price at which it was saved. */
	price?: ProductPriceAttributes;
	sizeVariant?: SizeVariantAttributes;
	name?: string;
	summary?: Texts;
	color?: Texts;
	/** The store in which the customer saved it. */
	storeId?: string;
	storeName?: string;
	/** The number of the customer whose account it couldn't reach yet. No other account gets it. */
	waitsFor?: string;
}
