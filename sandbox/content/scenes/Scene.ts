import type { ColorName } from "../../catalogue/colors";
import { designOf } from "../../catalogue/pictures";
import { productNamed } from "../../catalogue/products";
import type { Place } from "../../garments/cloth/fitting";
import type { Design } from "../../garments/pictures";
import type { Setting } from "../../garments/shopFront";

/** A picture of several garments. Its lowest fifth is empty, because the app writes a text there. */
export interface Scene {
	size: [width: number, height: number];
	ground: [from: string, to: string];
	garments: Piece[];
	/** Drawings behind the garments and in front of them. */
	setting?: Partial<Setting>;
}

/** The width for tablets, with two pixels for each pixel of the page. */
const WIDE = 1640;

type Piece = Design & { place: Place };

export const grounds = {
	sand: ["#dccdb6", "#cdbb9f"],
	paper: ["#efeae1", "#e3dcd0"],
	/** The same colour as `--ground` of the app. On such an area the picture has no visible edges. */
	wall: ["#f4f2ef", "#f4f2ef"],
	forest: ["#3a463d", "#2f3932"],
	dusk: ["#4a2d33", "#3a2228"],
	night: ["#2f3a50", "#232c3e"],
	sea: ["#c9d8de", "#b4c7cf"],
	blush: ["#ecdcd5", "#dfc8bf"],
	moss: ["#cfd0bd", "#bdbfa8"],
	clay: ["#a94a36", "#8f3a2a"],
} satisfies Record<string, Scene["ground"]>;

/** A product of the shop, with its place: its middle, the room for it, and its angle. */
export function piece(
	name: string,
	color: ColorName,
	[x, y]: [x: number, y: number],
	[width, height]: [width: number, height: number],
	turn = 0,
): Piece {
	const design = designOf(productNamed(name, color));
	return { ...design, place: { x, y, width, height, turn } };
}

/** The same garments for a wide screen, with room for a text on the left. */
export function widened({ garments, ...scene }: Scene): Scene {
	const [width, height] = scene.size;
	return {
		...scene,
		size: [WIDE, height],
		garments: garments.map(({ place, ...design }) => ({
			...design,
			place: { ...place, x: (place.x ?? 0) + WIDE - width },
		})),
	};
}
