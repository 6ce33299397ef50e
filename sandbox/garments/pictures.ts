import { Board, type Cloth } from "./cloth/Board";
import { mix } from "./cloth/colors";
import type { Place } from "./cloth/fitting";
import { ridge } from "./cloth/folds";
import { points } from "./cloth/outline";
import { type Cut, cutOut } from "./cuts";

/** Describes a garment: its cut, its cloth, and a seed for its folds. */
export type Design = Cloth & Cut;

const WALL: Ground = ["#f4f2ef", "#eae7e2"];

/** Colours of a background, from top to bottom. */
type Ground = [from: string, to: string];

/** The product picture, of 600 × 900. */
export function garment(design: Design): string {
	return sheet([600, 900], [drawn(design).fit()]);
}

/** A close view in the same size, for example of the neck or the waist. */
export function detail(design: Design): string {
	const view = closeViews[design.kind] ?? "150 100 300 450";
	return sheet([600, 900], [drawn(design).fit()], WALL, view);
}

const closeViews: Partial<Record<Design["kind"], string>> = {
	bag: "150 275 300 450",
	shoe: "40 215 330 495",
};

/** A picture of the cloth alone, of 60 × 60. */
export function swatch(cloth: Cloth): string {
	const board = new Board(cloth);
	board.piece(points`-40 -40!, 40 -40!, 40 40!, -40 40!`, {
		rim: 1,
		folds: [ridge([-40, 30, 10], [40, -30, 16], 8, 0.6)],
	});
	const place = { x: 30, y: 30, width: 84, height: 84 };
	return sheet([60, 60], [board.fit(place)]);
}

/** Several garments in one picture, for banners, with other drawings behind and in front of them. */
export function scene(
	designs: (Design & { place: Place })[],
	size: [width: number, height: number],
	ground: Ground,
	{ behind = "", before = "" } = {},
): string {
	const shade = mix(ground[1], "#000000", 0.5);
	const garments = designs.map((design) =>
		drawn(design).fit({ shade, ...design.place }),
	);
	const plain = (drawing: string) => ({ definitions: "", drawing });
	return sheet(size, [plain(behind), ...garments, plain(before)], ground);
}

function drawn(design: Design): Board {
	const board = new Board(design);
	cutOut(board, design);
	return board;
}

function sheet(
	[width, height]: [width: number, height: number],
	garments: { definitions: string; drawing: string }[],
	[from, to] = WALL,
	view = `0 0 ${width} ${height}`,
): string {
	const definitions = garments.map((garment) => garment.definitions).join("");
	const drawings = garments.map((garment) => garment.drawing).join("");
	return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${view}"><defs><linearGradient id="wall" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>${definitions}</defs><path fill="url(#wall)" d="M0 0h${width}v${height}H0z"/>${drawings}</svg>`;
}
