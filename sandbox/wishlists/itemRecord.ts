import { imagesOf } from "../catalogue/pictures";
import { findProduct, findSize } from "../catalogue/products";
import { textsOf } from "../catalogue/texts";
import { channelOf, priceRecord } from "../features/catalogue/records";

/** An item of a wishlist: a size, or a product if the customer hasn't chosen a size. */
export interface Wish {
	sku: string;
	/** The store where the customer was. */
	storeId?: string;
	storeName?: string;
}

/** The item's record in the live database, or undefined when there is no such product. */
export function itemRecordOf(wish: Wish, country: string, created: Date) {
	const { sku, ...store } = wish;
	const size = findSize(sku)?.size;
	const product = findSize(sku)?.product ?? findProduct(sku);
	if (!product) return undefined;
	const { summary, color } = textsOf(product);
	return {
		_code: sku,
		_noSku: !size,
		...(size && { sku, sizeVariant: { sku, size: size.label } }),
		code: product.code,
		channel: channelOf(product),
		created: created.toISOString(),
		categories: [{ code: product.category.code }],
		images: imagesOf(product),
		price: priceRecord(product, country),
		name: product.article.name,
		summary,
		color,
		...store,
	};
}
