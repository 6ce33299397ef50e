import type { Design } from "../garments/pictures";
import { ORIGIN } from "../http/origin";
import type { Product } from "./Product";
import { printOn } from "./prints";

/** The path of all pictures. Their names begin with the product's code. */
export const PICTURES_PATH = "/pictures";

export interface Pictures {
	/** Missing if the product has no picture yet. */
	main?: string;
	/** A close view, only of new products and those of the lookbook. */
	detail?: string;
	/** The cloth, for the small circles that show the colours. */
	cloth: string;
}

/** The addresses of a product's pictures. */
export function picturesOf(product: Product): Pictures {
	const address = (name: string) =>
		`${ORIGIN}${PICTURES_PATH}/${product.code}${name}.webp`;
	return {
		...(isPictured(product) && { main: address("") }),
		...(hasDetail(product) && { detail: address("-detail") }),
		cloth: address("-cloth"),
	};
}

function isPictured({ article, colorName }: Product): boolean {
	return !article.notPictured?.includes(colorName);
}

function hasDetail(product: Product): boolean {
	const { isNew, isInLookbook } = product.article;
	return isPictured(product) && Boolean(isNew || isInLookbook);
}

interface Image {
	format: string;
	imageType: "GALLERY" | "PRIMARY";
	galleryIndex: number;
	url: string;
}

/** All formats are the same file, so that the product's page already has the picture of the list. */
export function imagesOf(product: Product): Image[] {
	const { main, detail, cloth } = picturesOf(product);
	const gallery = [main, detail].flatMap((url, galleryIndex) =>
		["product", "zoom", "thumbnail"].map((format) => {
			return { format, imageType: "GALLERY" as const, galleryIndex, url };
		}),
	);
	const icons = [
		{ format: "cartIcon", url: main },
		{ format: "thumbcolor", url: cloth },
	].map((icon) => {
		return { ...icon, imageType: "PRIMARY" as const, galleryIndex: 0 };
	});
	return [...gallery, ...icons].flatMap(({ url, ...image }) =>
		url ? { ...image, url } : [],
	);
}

/** Describes the garment, from which its picture is drawn. */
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
