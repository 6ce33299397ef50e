/*
 * Makes the SVG filters and gradients that give flat shapes light and shade. A relief starts from
 * a map of heights, kept in the alpha channel, which comes either from the blurred shape itself or
 * from noise. Two copies of the map are moved apart and subtracted, so slopes towards the upper
 * left become light and the opposite slopes dark. Filters are shared by key, and callers only get
 * references to them.
 */
import type { Definitions } from "./definitions";
import { round } from "./numbers";
import type { Random } from "./random";
import type { Tones } from "./tones";

/** For each kind of relief, the distance between its light and its shade, and their strength. */
const reliefs = {
	form: { distance: 9, gain: 0.9 },
	fold: { distance: 4, gain: 1.5 },
	crease: { distance: 1.6, gain: 1.5 },
	rumple: { distance: 3.2, gain: 1 },
	felt: { distance: 0.7, gain: 0.32 },
	boucle: { distance: 1.3, gain: 1.1 },
};

type Relief = keyof typeof reliefs;

/** Structures that can cover a whole piece of cloth. */
export type Surface = "felt" | "boucle";

export function isSurface(name: string | undefined): name is Surface {
	return name === "felt" || name === "boucle";
}

/** A line across a piece of cloth. Along this line the light changes, so that the piece looks round. */
export type Across = [x1: number, y1: number, x2: number, y2: number];

/**
 * The filters that light one garment: higher parts are light at the top left and dark on
 * the other side.
 */
export class Light {
	/**
	 * Filter steps for each relief. They have to end in a result named `h`, which `relief` moves
	 * and compares.
	 */
	#heights: Record<Relief, string>;

	constructor(
		private readonly definitions: Definitions,
		random: Random,
	) {
		this.#heights = {
			form: heightsOfFolds(16),
			fold: heightsOfFolds(6.5),
			crease: heightsOfFolds(2.4),
			rumple: heightsByChance(random, "0.011 0.006", 3, 2.4),
			felt: heightsByChance(random, "0.9 0.9", 2, 0.3),
			boucle: heightsByChance(random, "0.2 0.2", 2, 0.6),
		};
	}

	relief(name: Relief, tones: Tones): string {
		const { distance, gain } = reliefs[name];
		const { light, lightShare, shade, shadeShare } = tones;
		const heights = this.#heights[name];
		// Noise fills the whole region of the filter, so it is cut to the shape. The light beside
		// a ridge belongs to the ridge and stays.
		const isOfFolds = ["form", "fold", "crease"].includes(name);
		// Gives the gain times the difference of both copies. For a fold, 0.8 against 0.4 gives
		// 0.6, while the opposite side gives -0.6, which counts as 0.
		const side = (result: string, one: string, other: string) =>
			`<feComposite in="${one}" in2="${other}" operator="arithmetic" k2="${gain}" k3="${-gain}" result="${result}"/>`;
		return this.definitions.once(
			name + tones.key,
			(id) =>
				`<filter id="${id}" x="-.1" y="-.1" width="1.2" height="1.2" color-interpolation-filters="sRGB">${heights}<feOffset in="h" dx="${-distance}" dy="${-distance * 0.45}" result="l"/><feOffset in="h" dx="${distance}" dy="${distance * 0.45}" result="r"/>${side("lit", "l", "r")}${side("shaded", "r", "l")}<feFlood flood-color="${light}" flood-opacity="${round(lightShare, 2)}"/><feComposite in2="lit" operator="in" result="a"/><feFlood flood-color="${shade}" flood-opacity="${shadeShare}"/><feComposite in2="shaded" operator="in" result="b"/><feMerge result="m"><feMergeNode in="a"/><feMergeNode in="b"/></feMerge>${isOfFolds ? "" : '<feComposite in="m" in2="SourceAlpha" operator="in"/>'}</filter>`,
		);
	}

	/** Light and shade from one edge of a piece to the other. */
	across([x1, y1, x2, y2]: Across, tones: Tones): string {
		// A share is scaled by the tones, and `stop` adds a tenth. With a shade share of 0.5, the
		// last stop gets 0.62 * 0.5 * 1.1, rounded to 0.34.
		const light = (offset: number, share: number) =>
			stop(offset, tones.light, share * tones.lightShare);
		const shade = (offset: number, share: number) =>
			stop(offset, tones.shade, share * tones.shadeShare);
		const stops = [
			shade(0, 0.32),
			shade(0.1, 0.1),
			light(0.2, 0.1),
			light(0.3, 0.32),
			light(0.38, 0.34),
			light(0.5, 0.14),
			shade(0.62, 0),
			shade(0.82, 0.24),
			shade(1, 0.62),
		];
		return this.definitions.add(
			(id) =>
				`<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}">${stops.join("")}</linearGradient>`,
		);
	}

	/**
	 * Equal sizes share one filter; 1.2 gets the key `soft1_2`. The region extends half the
	 * shape's size beyond each side, to leave room for the blur.
	 */
	blur(size: number): string {
		return this.definitions.once(
			`soft${String(size).replace(".", "_")}`,
			(id) =>
				`<filter id="${id}" x="-.5" y="-.5" width="2" height="2"><feGaussianBlur stdDeviation="${size}"/></filter>`,
		);
	}
}

function stop(offset: number, color: string, share: number): string {
	return `<stop offset="${offset}" stop-color="${color}" stop-opacity="${round(share * 1.1, 2)}"/>`;
}

function heightsOfFolds(blur: number): string {
	return `<feGaussianBlur in="SourceAlpha" stdDeviation="${blur}" result="h"/>`;
}

function heightsByChance(
	random: Random,
	frequencies: string,
	octaves: number,
	blur: number,
): string {
	const seed = Math.floor(random(1, 99));
	// The matrix turns the red of the noise into alpha as 1.8 * red - 0.4: a red of 0.5 stays 0.5,
	// and anything below about 0.22 becomes flat.
	return `<feTurbulence type="fractalNoise" baseFrequency="${frequencies}" numOctaves="${octaves}" seed="${seed}"/><feColorMatrix values="0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 1.8 0 0 0 -.4"/><feGaussianBlur stdDeviation="${blur}" result="h"/>`;
}
