import type { Design } from "../garments/pictures";
import { ORIGIN } from "../http/origin";
import type { Product } from "./Product";
import { printOn } from "./prints";

/** Where the pictures are found, by names that begin with the product's code. */
export const PICTURES_PATH = "/pictures";

export interface Pictures {
	/** Missing as long as nobody has taken it. */
	main?: string;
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

/** One file serves for all sizes: whoever saw it in a list has it on the product's page. */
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
