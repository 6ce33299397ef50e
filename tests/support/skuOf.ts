import type { ColorName } from "../../sandbox/catalogue/colors";
import { productNamed } from "../../sandbox/catalogue/products";

/** Gives a size of a product that is in stock at least three times. */
export function skuOf(name: string, color: ColorName): string {
	const { sizes } = productNamed(name, color);
	const size = sizes.find(({ stock }) => stock >= 3);
	if (!size) throw new Error(`${name} in ${color} is nearly sold out`);
	return size.sku;
}
