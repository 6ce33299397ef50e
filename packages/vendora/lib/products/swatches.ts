import { readRecords } from "../core/records/readRecords";
import type { ImageAttributes } from "./Image";
import Images from "./Images";
import { matchCode } from "./productCodes";

/** The code of a colour's product and the address of its picture: as a record, or as a list in any order. */
type Swatch = { code?: string; image?: string } | string[];

const IMAGE_ADDRESS = /^https?:.*\.(?:jpg|png|gif|jpe|jpeg|jp2|jxr|webp)$/;

/**
 * Adds the pictures of the colours to the images of a product. A product without images gets
 * none of them.
 */
export function addSwatches(
	images: unknown,
	swatches?: unknown,
): ImageAttributes[] {
	if (!images) return [];
	const format = Images.IMAGE_FORMAT_THUMBCOLOR;
	const colors = readRecords<Swatch>(swatches)
		.map((swatch) => ({ format, ...readSwatch(swatch) }))
		.filter(({ url }) => url);
	return [...readRecords<ImageAttributes>(images), ...colors];
}

function readSwatch(swatch: Swatch): ImageAttributes {
	if (!Array.isArray(swatch)) return { code: swatch.code, url: swatch.image };
	const isAddress = (text: string) => IMAGE_ADDRESS.test(text);
	const code = swatch.findLast((text) => !isAddress(text) && matchCode(text));
	return {
		code: matchCode(code) ?? undefined,
		url: swatch.findLast(isAddress),
	};
}
