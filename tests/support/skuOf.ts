import type { ColorName } from "../../sandbox/catalogue/colors";
import { productNamed } from "../../sandbox/catalogue/products";

/** A size of a product of which the shop has at least three. */
export function skuOf(name: string, color: ColorName): string {
	const { sizes } = productNamed(name, color);
	const size = sizes.find(({ stock }) => stock >= 3);
	if (!size) throw new Error(`${name} in ${color} is nearly sold out`);
	return size.sku;
}
