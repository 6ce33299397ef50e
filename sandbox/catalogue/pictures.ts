import type { Design } from "../garments/pictures";
import { ORIGIN } from "../http/origin";
import type { Product } from "./Product";
import { printOn } from "./prints";

/** Where the pictures are found, by names that begin with the product's code. */
export const PICTURES_PATH = "/pictures";

export interface Pictures {
	main: string;
	/** A close view, of what the shop is proud of. */
	detail?: string;
	/** The cloth, for colour dots. */
	cloth: string;
}

/** Addresses of a product's pictures. */
export function picturesOf(product: Product): Pictures {
	const address = (name: string) =>
		`${ORIGIN}${PICTURES_PATH}/${product.code}${name}.webp`;
	return {
		main: address(""),
		...(hasDetail(product) && { detail: address("-detail") }),
		cloth: address("-cloth"),
	};
}

export function hasDetail({ article }: Product): boolean {
	return Boolean(article.isNew || article.isInLookbook);
}

interface Image {
	format: string;
	imageType: "GALLERY" | "PRIMARY";
	galleryIndex: number;
	url: string;
}

/** One file serves for all sizes: whoever saw it in a list has it on the product's page. */
export function imagesOf(product: Product): Image[] {
	const { main, detail, cloth } = picturesOf(product);
	const gallery = [main, detail].flatMap((url, galleryIndex) =>
		url
			? ["product", "zoom", "thumbnail"].map(
					(format): Image => ({
						format,
						imageType: "GALLERY",
						galleryIndex,
						url,
					}),
				)
			: [],
	);
	return [
		...gallery,
		{ format: "cartIcon", imageType: "PRIMARY", galleryIndex: 0, url: main },
		{ format: "thumbcolor", imageType: "PRIMARY", galleryIndex: 0, url: cloth },
	];
}

/** What the picture is drawn from. */
export function designOf({ code, article, color, colorName }: Product): Design {
	const { cut, fabric, print } = article;
	return {
		...cut,
		fabric,
		color: color.hex,
		print: print && printOn(colorName, print),
		seed: code,
	};
}
