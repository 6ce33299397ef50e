import type { ImageAttributes } from "vendora";
import { Images, type Product } from "vendora";

/** The stored fields of a size. Its texts are in the language that the app had when the size was stored. */
export interface PendingAttributes {
	sku: string;
	name?: string;
	summary?: string;
	color?: string;
	/** The size in the form of the customer's country; empty for a product without sizes. */
	sizeVariant?: string;
	/** Whether the online shop sells it. */
	b2c?: boolean;
	imagePlaceholder?: ImageAttributes;
	/** The address of its picture. */
	image?: string | null;
	/** Such as "30%". */
	discountPercentage?: string;
	price?: number;
	currencyIso?: string;
	category?: string | null;
}

/** The chosen size of a product that is loaded already, with a small picture. */
export function describeProduct(product: Product): PendingAttributes {
	const type = Images.IMAGE_TYPE_GALLERY;
	const [thumbnail] = product.images.getThumbnail(0, { type });
	const sku = product.get("sku") ?? "";
	return { ...describeSize(product, sku), image: thumbnail?.get("url") };
}

/** One size of a product, with the product's main picture. */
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
