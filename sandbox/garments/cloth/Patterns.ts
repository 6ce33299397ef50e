/*
 * Turns a garment's print and weaves into SVG patterns with which pieces are filled. Tiles are
 * registered by name and angle, so pieces that lie the same way share one.
 */
import { boundsOf } from "./bounds";
import type { Definitions } from "./definitions";
import { type Tile, type Weave, weaves } from "./fabrics";
import { round } from "./numbers";
import { type Print, repeatOf } from "./prints";
import type { Random } from "./random";
import type { Tones } from "./tones";

/** The repeated patterns of one garment: its print and its weaves. */
export class Patterns {
	#print?: Tile;

	constructor(
		private readonly definitions: Definitions,
		random: Random,
		print?: Print,
	) {
		// Made once, so that all pieces show the same repeat.
		this.#print = print && repeatOf(print, random);
	}

	/** The print inside a path. It is bent a little, so that it seems to follow the folds of the cloth. */
	print(path: string, turn: number): string {
		if (!this.#print) return "";
		const [left, top, right, bottom] = boundsOf(path);
		const pattern = this.#tile("print", turn, this.#print);
		const warp = this.#print.waves ? "" : ` filter="${this.#warp()}"`;
		// The displacement moves a point by at most 7 units, half its scale, so a margin of 16
		// keeps the bent edges outside the piece. The caller has to clip the rectangle to the
		// path.
		return `<path d="M${left - 16} ${top - 16}H${right + 16}V${bottom + 16}H${left - 16}z" fill="${pattern}"${warp}/>`;
	}

	weave(name: Weave, tones: Tones, turn: number): string {
		return this.#tile(name + tones.key, turn, weaves[name](tones));
	}

	#tile(name: string, turn: number, { width, height, drawing }: Tile): string {
		// Angles share a tile when they round to the same degree: 10.2 and 10.4 both use the
		// pattern of whichever comes first.
		return this.definitions.once(
			name + Math.round(turn),
			(id) =>
				`<pattern id="${id}" patternUnits="userSpaceOnUse" width="${round(width)}" height="${round(height)}" patternTransform="rotate(${turn})">${drawing}</pattern>`,
		);
	}

	#warp(): string {
		return this.definitions.once(
			"warp",
			(id) =>
				`<filter id="${id}" x="0" y="0" width="1" height="1"><feTurbulence type="fractalNoise" baseFrequency=".008 .005" numOctaves="2" seed="7" result="n"/><feDisplacementMap in="SourceGraphic" in2="n" scale="14" xChannelSelector="R" yChannelSelector="G"/></filter>`,
		);
	}
}
