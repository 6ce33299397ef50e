import { imagesOf } from "../catalogue/pictures";
import { findProduct, findSize } from "../catalogue/products";
import { textsOf } from "../catalogue/texts";
import { channelOf, priceRecord } from "../features/catalogue/records";

/** What a customer saves: a size, or a product while she hasn't chosen one. */
export interface Wish {
	sku: string;
	/** The store where she stood. */
	storeId?: string;
	storeName?: string;
}

/** As the live database keeps it, or nothing when there is no such product. */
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
