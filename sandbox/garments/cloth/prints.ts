/*
 * Builds one repeat of a print as an SVG tile, which the patterns of a garment then spread over
 * the cloth. The type of the print picks a function from a table. Checks made of threads share one
 * weaving function, and flowers have fixed places but random turns. A drawing has to meet itself
 * at opposite edges, or the repeat shows as a seam.
 */
import type { Tile } from "./fabrics";
import { round, series } from "./numbers";
import type { Random } from "./random";

/** A pattern on a cloth, in one or several inks. */
export interface Print {
	type: PrintName;
	ink: string | string[];
	/** The colour of the small centres, for example of flowers. */
	eye?: string;
	leaf?: string;
	size?: number;
}

type Inks = Omit<Print, "type" | "ink"> & { ink: string; inks: string[] };

export type PrintName = keyof typeof prints;

/** One repeat of the print. */
export function repeatOf({ type, ink, ...rest }: Print, random: Random): Tile {
	// One ink and a list of inks both become a list. Only the flowers use more than the first.
	const inks = [ink].flat();
	return prints[type]({ ...rest, ink: inks[0] ?? "", inks }, random);
}

const prints = {
	// The curve ends at the height where it began, after 110 and another 110 units. The stripes at
	// both edges are cut in half and join with those of the next tile.
	stripe: ({ ink, size = 20 }: Inks): Tile => ({
		width: 220,
		height: size,
		drawing: [0, size]
			.map(
				(y) =>
					`<path stroke="${ink}" stroke-width="${round(size * 0.36)}" fill="none" d="M-1 ${y}h1c40 -4 70 -3 110 0s70 3 110 0h1"/>`,
			)
			.join(""),
		waves: true,
	}),
	pinstripe: ({ ink, size = 15 }: Inks): Tile => ({
		width: size,
		height: 260,
		drawing: `<path stroke="${ink}" opacity=".75" stroke-width="1.1" fill="none" d="M4 -1v1c-2.4 60 -2 90 0 130s2.4 90 0 130v1"/>`,
		waves: true,
	}),
	window: ({ ink, size = 46 }: Inks): Tile => {
		// Five lines in each direction, at 6, 52, 98, 144 and 190 for a size of 46, in a tile of
		// 230. Each bends out and back over the full length, so it meets itself in the next tile.
		const lines = series(5, (index) => {
			const at = index * size + 6;
			return `M${at} 0c-5 ${size} -4 ${size * 1.7} 0 ${size * 2.5}s5 ${size * 1.5} 0 ${size * 2.5}M0 ${at}c${size} -5 ${size * 1.7} -4 ${size * 2.5} 0s${size * 1.5} 5 ${size * 2.5} 0`;
		});
		return {
			width: size * 5,
			height: size * 5,
			drawing: `<path stroke="${ink}" stroke-width="1.5" fill="none" opacity=".8" d="${lines.join("")}"/>`,
			waves: true,
		};
	},
	gingham: ({ ink, size = 9 }: Inks): Tile => ({
		width: 2 * size,
		height: 2 * size,
		drawing: `<g fill="${ink}" opacity=".5"><path d="M0 0h${size}v${2 * size}H0z"/><path d="M0 0h${2 * size}v${size}H0z"/></g>`,
	}),
	houndstooth: ({ ink, size = 2.6 }: Inks) => woven([4, 4], size, ink),
	// Eight runs of 4 and sixteen of 2 make 32 + 32 = 64 threads, so the side is 76.8 at the
	// default size.
	glen: ({ ink, size = 1.2 }: Inks) =>
		woven([...Array(8).fill(4), ...Array(16).fill(2)], size, ink),
	tartan: ({ ink, size = 1.5 }: Inks) => woven([14, 6, 3, 6, 3, 24], size, ink),
	dots: ({ ink, size = 20 }: Inks): Tile => ({
		width: size,
		height: size,
		drawing: `<g fill="${ink}"><circle cx="${size / 4}" cy="${size / 4}" r="${size * 0.14}"/><circle cx="${size * 0.75}" cy="${size * 0.75}" r="${size * 0.14}"/></g>`,
	}),
	foulard: ({ ink, eye = ink }: Inks): Tile => ({
		width: 30,
		height: 30,
		drawing: `<g fill="none" stroke="${ink}" stroke-width="1.5"><path d="M15 5L25 15L15 25L5 15z"/><circle cx="15" cy="15" r="3"/></g><g fill="${eye}"><circle r="2.6"/><circle cx="30" r="2.6"/><circle cy="30" r="2.6"/><circle cx="30" cy="30" r="2.6"/></g>`,
	}),
	flowers: (inks: Inks, random: Random): Tile => ({
		width: MEADOW,
		height: MEADOW,
		drawing: flowers
			.map((flower, index) => bloom(flower, index, inks, random))
			.join(""),
	}),
};

/**
 * A woven check. `runs` counts the dark and light threads in turn. Their order alone decides
 * the colour at each crossing.
 */
function woven(runs: number[], cell: number, ink: string): Tile {
	// Dark runs have even positions. An even number of runs therefore ends light, and the next
	// repeat starts dark again.
	const isDark = runs.flatMap((count, index) =>
		Array<boolean>(count).fill(index % 2 === 0),
	);
	const crossings = isDark.flatMap((weft, row) =>
		isDark.map((warp, column) => {
			// The thread on top changes every two columns, and the change moves by one with each
			// row, as in twill. Row 0 shows warp, warp, weft, weft, and row 1 warp, weft, weft,
			// warp. The number of threads has to be a multiple of 4, or the steps break at the
			// edge of the tile.
			const thread = (column + row) % 4 < 2 ? warp : weft;
			// The extra 0.1 lets neighbouring squares overlap, so that no hairlines show between
			// them.
			return thread
				? `M${round(column * cell)} ${round(row * cell)}h${cell + 0.1}v${cell + 0.1}h-${cell + 0.1}z`
				: "";
		}),
	);
	const side = isDark.length * cell;
	return {
		width: side,
		height: side,
		drawing: `<path fill="${ink}" d="${crossings.join("")}"/>`,
	};
}

/** The side of the square that the flowers fill. */
const MEADOW = 84;

type Flower = [x: number, y: number, size: number];

/**
 * The order counts: it decides the ink of each flower and which random turns it gets.
 */
const flowers: Flower[] = [
	[14, 16, 1.25],
	[52, 10, 0.8],
	[74, 36, 1.1],
	[34, 44, 1.4],
	[10, 62, 0.9],
	[60, 66, 1.2],
	[34, 78, 0.7],
];

/** A flower with its leaf, repeated where it reaches over an edge of the square. */
function bloom(
	[x, y, size]: Flower,
	index: number,
	{ inks, eye = "#e9c46a", leaf = "#6d7b55" }: Inks,
	random: Random,
): string {
	const petal =
		"M0 0C-5 -3 -5.5 -10 -1.5 -11C0 -9.6 1 -9.8 2 -11C6 -9.6 5 -3 0 0";
	const leafTurn = round(random(0, 80));
	// Five petals look the same again after 72 degrees, so a larger turn would add nothing.
	const turn = round(random(0, 72));
	const drawing = `<g transform="translate(${round(x + 8 * size)} ${round(y + 7 * size)}) rotate(${leafTurn})"><path d="M0 0C4 -6 12 -8 17 -5C13 1 6 3 0 0" fill="${leaf}"/></g><g transform="translate(${x} ${y}) rotate(${turn}) scale(${size})">${petals(5, petal, inks[index % inks.length] ?? "")}<circle r="1.8" fill="${eye}"/></g>`;
	// A copy is kept while its middle is less than 22 units outside the square. The flower at x 14
	// also appears at 98, but not at -70.
	const reaches = (at: number) => Math.abs(at - MEADOW / 2) < MEADOW / 2 + 22;
	const shifts = [-MEADOW, 0, MEADOW];
	return shifts
		.flatMap((dx) => shifts.map((dy) => [dx, dy] as const))
		.filter(([dx, dy]) => reaches(x + dx) && reaches(y + dy))
		.map(([dx, dy]) => `<g transform="translate(${dx} ${dy})">${drawing}</g>`)
		.join("");
}

function petals(count: number, path: string, fill: string): string {
	return series(
		count,
		(index) =>
			`<path transform="rotate(${(index * 360) / count})" d="${path}" fill="${fill}"/>`,
	).join("");
}

/** The ornament in the corners of a printed scarf. */
export function rosette(ink: string, eye: string, ground: string): string {
	// Each petal reaches from 5 to 19 units from the centre, inside the disc of 20. It has the
	// colour of the ground, so it looks cut out.
	const petal = "M0 -5C4 -10 4 -15 0 -19C-4 -15 -4 -10 0 -5";
	return `<circle r="30" fill="${ground}"/><circle r="27" fill="none" stroke="${ink}" stroke-width="2"/><circle r="20" fill="${eye}"/>${petals(8, petal, ground)}<circle r="3.4" fill="${ink}"/>`;
}
