import { type Category, categories } from "../catalogue/categories";
import type { ColorName } from "../catalogue/colors";
import type { Product } from "../catalogue/Product";
import { PICTURES_PATH } from "../catalogue/pictures";
import { productNamed } from "../catalogue/products";
import { ORIGIN } from "../http/origin";
import type { Facet } from "./Component";

export const ICONS_PATH = "/icons";

export function picture(name: string): string {
	return `${ORIGIN}${PICTURES_PATH}/${name}.webp`;
}

/** A picture that has a wide version for tablets. */
export function pictures(name: string) {
	return { imageUrl: picture(name), imageWideUrl: picture(`${name}-wide`) };
}

export function icon(name: string): string {
	return `${ORIGIN}${ICONS_PATH}/${name}.svg`;
}

export function pictureOf(name: string, color: ColorName): string {
	return picture(productNamed(name, color).code);
}

export function products(...names: [string, ColorName][]): Product[] {
	return names.map(([name, color]) => productNamed(name, color));
}

/** Finds a category by its English name. */
export function categoryNamed(name: string): Category {
	const category = categories.find((category) => category.name.en === name);
	if (!category) throw new Error(`There is no category ${name}`);
	return category;
}

export function toCategory(name: string): string {
	return `categories/${categoryNamed(name).code}`;
}

/** A link to a category, with one of its products as the picture. */
export function categoryTile(name: string, product: string, color: ColorName) {
	return {
		imageUrl: pictureOf(product, color),
		text: categoryNamed(name).name,
		actionUrl: toCategory(name),
	};
}

/** A link to another page in a rich text, in the form that the editors' tool writes. */
export function toPage(path: string): string {
	return `path:{/calvory/it/it/pages/${path}}`;
}

export const inSales: Facet[] = [{ facet: "inSales", value: "true" }];
