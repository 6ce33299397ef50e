/*
 * Reads a product's texts, price and first picture, fills them into the localized share templates,
 * and returns a plain record.
 */
import { l } from "../core/country/localizations";
import { stripTags } from "../core/helpers/stripTags";
import type Product from "./Product";

/** The texts, picture and address that another app gets when the customer shares a product. */
export function toShareRecord(product: Product) {
	const { price, images } = product;
	const name = product.translate("summary") ?? product.get("name") ?? "";
	const description = stripTags(product.translate("description") ?? "");
	// A missing price and a price of zero both give an empty text, so the message names no amount.
	const amount = price?.getSellingPrice()
		? price.getFormattedSellingPrice()
		: "";
	const [image] = images.getProduct(0);
	return {
		label: l("SHARE->LABEL"),
		message: l("SHARE_ACTION->MESSAGE", { name, price: amount, description }),
		subject: l("SHARE_ACTION->SUBJECT", { name }),
		files: [image?.get("url") ?? []].flat(),
		url: product.getUrl(),
		chooserTitle: product.get("title"),
	};
}
