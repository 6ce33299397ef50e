import type { ColorName } from "../catalogue/colors";
import { productNamed, skuNamed } from "../catalogue/products";
import type { Wish } from "./itemRecord";

/** Giulia's wishlist when the sandbox starts, the latest item first. */
export const firstWishes: Wish[] = [
	wish("Positano", "navy", "42"),
	wish("Taormina", "burgundy"),
	/* Two sizes, to try both. */
	wish("Arona", "camel", "42"),
	wish("Arona", "camel", "44"),
	/* Sold in stores only. */
	{
		...wish("Matera", "chocolate", "42"),
		storeId: "1024",
		storeName: "Bologna Indipendenza",
	},
	/* Sold out. */
	wish("Amalfi", "olive", "44"),
	wish("Pescara", "sand", "42"),
	wish("Scandicci", "cognac", "UNI"),
	wish("Vigevano", "burgundy"),
	wish("Modica", "navy", "UNI"),
	/* The menu doesn't list its category. */
	wish("Gift Card", "black"),
	/* Without a picture. */
	wish("Portofino", "sky", "40"),
];

/** Without `label`, the customer has saved the product and no size. */
function wish(name: string, color: ColorName, label?: string): Wish {
	return {
		sku: label ? skuNamed(name, color, label) : productNamed(name, color).code,
	};
}
