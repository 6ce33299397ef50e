import { lightnessOf, mix, multiply } from "./colors";

/** A colour with its light and shade, and how strongly they show. */
export interface Tones {
	key: string;
	color: string;
	lightness: number;
	light: string;
	shade: string;
	lightShare: number;
	shadeShare: number;
}

export function tonesOf(color: string, sheen: number): Tones {
	const lightness = lightnessOf(color);
	const isPale = lightness > 0.7;
	const shine = lightness < 0.2 ? 0.2 + sheen * 0.3 : 0.3 + sheen * 0.5;
	return {
		key: color.slice(1),
		color,
		lightness,
		light: mix(color, "#fff7ee", shine),
		shade: multiply(color, isPale ? "#988a80" : "#5a4746"),
		lightShare: 0.95,
		shadeShare: isPale ? 0.75 : 0.85,
	};
}

/** A print is lit and shaded in neutral tones, so that its colours stay true. */
export function tonesOfPrint(ground: string, sheen: number): Tones {
	return {
		key: "print",
		color: ground,
		lightness: lightnessOf(ground),
		light: "#fffaf3",
		shade: "#231a1c",
		lightShare: 0.3 + sheen * 0.3,
		shadeShare: 0.5,
	};
}
