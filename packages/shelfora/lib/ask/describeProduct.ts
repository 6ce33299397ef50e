import type { ImageAttributes } from "vendora";
import { Images, type Product } from "vendora";

/** What the device keeps of a size, with its texts in the language of the app. */
export interface PendingAttributes {
	sku: string;
	name?: string;
	summary?: string;
	color?: string;
	/** As customers read it; empty for a product without sizes. */
	sizeVariant?: string;
	/** Whether it is sold online. */
	b2c?: boolean;
	imagePlaceholder?: ImageAttributes;
	/** The address of its picture. */
	image?: string | null;
	/** As "30%". */
	discountPercentage?: string;
	price?: number;
	currencyIso?: string;
	category?: string | null;
}

/** A size of a product that somebody has at hand, with a small picture. */
export function describeProduct(product: Product): PendingAttributes {
	const type = Images.IMAGE_TYPE_GALLERY;
	const [thumbnail] = product.images.getThumbnail(0, { type });
	const sku = product.get("sku") ?? "";
	return { ...describeSize(product, sku), image: thumbnail?.get("url") };
}

/** A size whose product was looked up. */
export function describeSize(product: Product, sku: string): PendingAttributes {
	const { price } = product;
	return {
		sku,
		name: product.get("name"),
		summary: product.translate("summary") ?? undefined,
		color: product.translate("color") ?? undefined,
		sizeVariant: product.getSizeVariant(sku)?.getLocalSize() ?? "",
		b2c: product.isB2C(),
		imagePlaceholder: product.getPlaceholderImage().toJSON(),
		image: product.getProductImage().get("url"),
		discountPercentage: price?.getDiscountPercentage(),
		price: price?.getSellingPrice(),
		currencyIso: price?.get("currencyIso"),
		category: product.getCategoryCode(),
	};
}
