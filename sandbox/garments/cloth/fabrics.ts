/*
 * Describes how each fabric shines, rumples and is woven, and draws the weaves as small SVG tiles.
 * A fabric can name its weave: either a tile from here or a surface that the light makes with a
 * filter. Tiles are functions of the tones, so one weave fits cloth of different colours. The
 * names are derived from the tables, so a new entry extends the types by itself.
 */
import type { Surface } from "./Light";
import type { Tones } from "./tones";

interface Fabric {
	/** How much the fabric shines. */
	sheen: number;
	/** How uneven the fabric is. */
	rumple: number;
	weave?: Weave | Surface;
}

export const fabrics = {
	cotton: { sheen: 0.2, rumple: 0.7, weave: "plain" },
	linen: { sheen: 0.15, rumple: 1, weave: "slub" },
	silk: { sheen: 0.75, rumple: 0.35 },
	crepe: { sheen: 0.3, rumple: 0.4 },
	jersey: { sheen: 0.15, rumple: 0.5, weave: "fine" },
	wool: { sheen: 0.1, rumple: 0.25, weave: "felt" },
	boucle: { sheen: 0.05, rumple: 0.15, weave: "boucle" },
	denim: { sheen: 0.12, rumple: 0.9, weave: "twill" },
	leather: { sheen: 0.8, rumple: 0.5 },
	knit: { sheen: 0.1, rumple: 0.3, weave: "knit" },
	quilt: { sheen: 0.45, rumple: 0.4, weave: "quilt" },
} satisfies Record<string, Fabric>;

export type FabricName = keyof typeof fabrics;

/**
 * Returns the general type, so that `weave` can also be read for fabrics that don't set one.
 */
export function fabricOf(name: FabricName): Fabric {
	return fabrics[name];
}

/** A drawing that is repeated over the whole cloth. */
export interface Tile {
	width: number;
	height: number;
	drawing: string;
	/** Whether its lines are bent already. The cloth then doesn't bend them again. */
	waves?: boolean;
}

/**
 * No fabric sets `rib`, but a piece can ask for it in its lay.
 */
export type Weave = keyof typeof weaves;

/** One repeat of each weave, in the light and the shade of its cloth. */
export const weaves = {
	plain: ({ shade }: Tones): Tile => ({
		width: 2,
		height: 2,
		drawing: `<path d="M0 2L2 0" stroke="${shade}" stroke-width=".5" opacity=".14"/>`,
	}),
	slub: ({ light, shade }: Tones): Tile => ({
		width: 23,
		height: 17,
		drawing: `<path d="M0 2h23M0 5.5h14M0 9h23M6 13h17M3 0v17M9 0v17M16 0v9M20 4v13" stroke="${shade}" stroke-width=".7" opacity=".1"/><path d="M2 7h9M13 11h8M12 0v8" stroke="${light}" stroke-width=".9" opacity=".25"/>`,
	}),
	// The short lines in two corners complete the diagonals of the neighbouring tiles, since a
	// pattern cuts off what lies outside its tile.
	twill: ({ light }: Tones): Tile => ({
		width: 4,
		height: 4,
		drawing: `<path d="M-1 5L5 -1M-1 1L1 -1M3 5L5 3" stroke="${light}" opacity=".34"/>`,
	}),
	fine: ({ shade }: Tones): Tile => ({
		width: 3,
		height: 3,
		drawing: `<path d="M.5 0v3" stroke="${shade}" stroke-width=".8" opacity=".14"/>`,
	}),
	// The dark lines on both edges are cut in half and join into one with the next tile.
	rib: ({ light, shade }: Tones): Tile => ({
		width: 6,
		height: 6,
		drawing: `<path d="M0 0v6M6 0v6" stroke="${shade}" stroke-width="1.8" opacity=".34"/><path d="M3 0v6" stroke="${light}" stroke-width="1.8" opacity=".34"/>`,
	}),
	// Each half of a stitch is drawn twice, 5.4 apart like the tiles: from -1.6 to 3.2 and from
	// 3.8 to 8.6. What is cut off at one edge so continues at the other.
	knit: ({ light, shade }: Tones): Tile => ({
		width: 7,
		height: 5.4,
		drawing: `<path fill="${shade}" opacity=".22" d="M0 0h7v5.4H0z"/><path d="M.6 -1.6C.8 .6 2 1.8 3.2 3.2M.6 3.8C.8 6 2 7.2 3.2 8.6M6.4 -1.6C6.2 .6 5 1.8 3.8 3.2M6.4 3.8C6.2 6 5 7.2 3.8 8.6" fill="none" stroke="${light}" stroke-width="2.2" stroke-linecap="round" opacity=".5"/>`,
	}),
	quilt: ({ light, shade }: Tones): Tile => ({
		width: 34,
		height: 34,
		drawing: `<path d="M-2 15L15 -2M-2 19L19 -2M15 36L36 15M19 36L36 19M-2 15L19 36M-2 19L15 36M15 -2L36 19M19 -2L36 15" stroke="${shade}" stroke-width="5" opacity=".16" fill="none"/><path d="M0 17L17 0L34 17L17 34z" fill="none" stroke="${shade}" stroke-width="1.4" opacity=".75"/><path d="M1.6 18.4L17 3L32.4 18.4" fill="none" stroke="${light}" stroke-width="2.2" opacity=".5"/>`,
	}),
};
