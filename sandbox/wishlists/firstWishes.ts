import type { ColorName } from "../catalogue/colors";
import { productNamed, skuNamed } from "../catalogue/products";
import type { Wish } from "./itemRecord";

/** What Giulia has saved over the months, the latest first. */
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
	/* Of a category that the menu lacks. */
	wish("Gift Card", "black"),
	/* Nobody has taken its picture yet. */
	wish("Portofino", "sky", "40"),
];

/** Without a size it's the product that was saved. */
function wish(name: string, color: ColorName, label?: string): Wish {
	return {
		sku: label ? skuNamed(name, color, label) : productNamed(name, color).code,
	};
}
