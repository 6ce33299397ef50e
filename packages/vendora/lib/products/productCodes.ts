import Image from "./Image";

const SKU_LENGTH = 14;

/** The second and third digit in the code of a product name its family. */
const ACCESSORY_FAMILIES = new Set([
	...[50, 51, 52, 53, 54, 55, 56, 57, 58, 59, 60, 61, 65, 66, 67],
	...[70, 71, 72, 73, 74, 75, 76, 79, 80, 81, 85, 86, 87, 98, 99],
]);

/** Whether a value is the code of a size, not of a product. */
export function isSku(value: unknown): value is string | number {
	if (!value || typeof value === "object") return false;
	return String(value).length === SKU_LENGTH;
}

/** Whether a value from outside has the form of a product's code or a size's code. */
export function isCatalogueCode(value: unknown): value is string | number {
	return /^(?:\d{13}|[\w-]{14})$/.test(String(value));
}

/** Finds the first product code in a text. */
export function matchCode(text: unknown): string | null {
	if (typeof text !== "string") return null;
	return /\d{13}/.exec(text)?.[0] ?? null;
}

export function isAccessory(code?: string | number): boolean {
	return ACCESSORY_FAMILIES.has(Number(String(code).slice(1, 3)));
}

/** The first two letters of each word of a colour. */
export function getColorAbbreviation(color?: string): string {
	const words = color?.split(/\s+/).filter(Boolean) ?? [];
	return words.map((word) => word.slice(0, 2).toUpperCase()).join(" ");
}

/** The picture for products without one. */
export function getProductPlaceholderImage(code?: string): Image {
	return new Image({
		code: `placeholder${code}`,
		url: "assets/img/image_not_available.jpg",
	});
}
