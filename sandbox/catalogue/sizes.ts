import type { Article } from "./Article";

/** The labels from the smallest to the largest, in the regular line and in plus sizes. */
export interface Sizes {
	regular: string[];
	plus: string[];
}

export const numbers: Sizes = {
	regular: ["36", "38", "40", "42", "44", "46", "48", "50"],
	plus: ["48", "50", "52", "54", "56", "58", "60"],
};

export const letters: Sizes = {
	regular: ["XS", "S", "M", "L", "XL"],
	plus: ["M", "L", "XL", "XXL", "3XL"],
};

export const shoeSizes = ofEveryLine("35", "36", "37", "38", "39", "40", "41");

/** For articles that have only one size. */
export const oneSize = ofEveryLine("UNI");

/** Every label once, from the smallest to the largest. */
export const sizeLabels = [
	...new Set(
		[numbers, shoeSizes].flatMap(({ regular, plus }) => [...regular, ...plus]),
	),
]
	.sort()
	.concat([...new Set([...letters.regular, ...letters.plus])], oneSize.regular);

function ofEveryLine(...sizes: string[]): Sizes {
	return { regular: sizes, plus: sizes };
}

export function sizesOf({ isPlus }: Article, sizes: Sizes): string[] {
	return isPlus ? sizes.plus : sizes.regular;
}
