import type { ImageAttributes } from "../products/Image";
import type { ProductPriceAttributes } from "../products/ProductPrice";
import type { SizeVariantAttributes } from "../products/SizeVariant";

/** A text in each language. */
export type Texts = Partial<Record<string, string>>;

/** A saved product, as the account and the device keep it. */
export interface WishAttributes {
	/** The size that was chosen, else the product: it can be saved once in each. */
	_code?: string;
	/** The chosen size. */
	sku?: string;
	code?: string;
	_noSku?: boolean;
	/** "b2c" for what is sold online. */
	channel?: string;
	created?: string | number;
	/** The first one counts. */
	categories?: (string | { code: string })[];
	images?: ImageAttributes[];
	/** What it cost when it was saved. */
	price?: ProductPriceAttributes;
	sizeVariant?: SizeVariantAttributes;
	name?: string;
	summary?: Texts;
	color?: Texts;
	/** The store in which it was saved. */
	storeId?: string;
	storeName?: string;
	/** The customer whose account couldn't take it yet. Nobody else's gets it. */
	waitsFor?: string;
}
