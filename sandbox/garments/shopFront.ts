/*
 * Builds the picture of a shop front as two SVG texts, one to paint before the garments and one to
 * paint after them. The fixed drawings are made once, when the module loads, and the parts that
 * depend on the colours or on a window's size are made in each call. Fills and filters refer by id
 * to the definitions at the start of the first text, so the second text only works in the same
 * picture. What comes later in a text covers what comes earlier.
 */
import { mix } from "./cloth/colors";
import { series } from "./cloth/numbers";
import { wordmark } from "./cloth/wordmark";

/** The drawings behind the garments and in front of them, in a scene of 1640 × 1000. */
export interface Setting {
	behind: string;
	before: string;
}

interface Colors {
	/** The colour of the house. */
	stone?: string;
	/** The colour around the windows. */
	frame?: string;
}

/**
 * The front of a shop, with a lit window and a door. Garments can hang from the rail at
 * x = 446, 640 and 836, from y = 400 down.
 */
export function shopFront(colors: Colors = {}): Setting {
	const { stone = "#e9e3d9", frame = "#3a332d" } = colors;
	// The shadow, the frame and the ledge lie below the two rooms. The rooms and their panes must
	// get the same x and width: they span 334 to 954 and 994 to 1306, which leaves 34, 40 and 34
	// of the frame from 300 to 1340. The wordmark is placed at x = 820, the middle of the scene.
	return {
		behind: [
			definitions(stone, frame),
			street,
			box(292, 168, 1056, 722, "#3c342b", 'opacity=".45" filter="url(#blur)"'),
			box(300, 170, 1040, 712, "url(#frame)"),
			box(286, 158, 1068, 16, mix(frame, "#ffffff", 0.1)),
			line("M286 159H1354", mix(frame, "#ffffff", 0.35), 2),
			room(334, 620, 4, rail + [112, 306, 502].map(hook).join("") + plinth),
			room(994, 312, 2, shelves),
		].join(""),
		before: [
			glass(334, 620),
			glass(994, 312),
			door(mix(frame, "#000000", 0.25)),
			`<g transform="translate(820 236)">${wordmark(330, "#f0dcae", 5.4)}</g>`,
		].join(""),
	};
}

function box(
	x: number,
	y: number,
	width: number,
	height: number,
	fill: string,
	more = "",
): string {
	return `<path d="M${x} ${y}h${width}v${height}h${-width}z" fill="${fill}" ${more}/>`;
}

function line(path: string, color: string, width: number, more = ""): string {
	return `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}" ${more}/>`;
}

/**
 * The gradient runs from top to bottom. Its id counts for the whole picture, so it must differ
 * from the others there, such as the "wall" of the background.
 */
function fade(id: string, from: string, to: string): string {
	return `<linearGradient id="${id}" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`;
}

/**
 * The wall is a fixed text, but it is filled with "url(#stone)", so it still takes the colour of
 * each call from here. The blur has a region 30% larger on each side, so that its soft edges
 * aren't cut off.
 */
function definitions(stone: string, frame: string): string {
	const fades = [
		fade("room", "#fdf4e4", "#dfc49b"),
		fade("stone", stone, mix(stone, "#8a7a62", 0.16)),
		fade("street", "#b8afa2", "#cfc7bb"),
		fade("frame", frame, mix(frame, "#000000", 0.38)),
	].join("");
	return `<defs>${fades}
<radialGradient id="lamp"><stop stop-color="#fffaf0" stop-opacity=".95"/><stop offset="1" stop-color="#fff1cf" stop-opacity="0"/></radialGradient>
<filter id="blur" x="-.3" y="-.3" width="1.6" height="1.6"><feGaussianBlur stdDeviation="12"/></filter>
<filter id="grain"><feTurbulence type="fractalNoise" baseFrequency=".7" numOctaves="3"/><feColorMatrix values="0 0 0 0 .3 0 0 0 0 .25 0 0 0 0 .2 0 0 0 .5 -.2"/></filter></defs>`;
}

/** The joints between the stones of the wall. */
const joints = series(10, (course) => {
	// Every second course is shifted by 115, half a stone of 230, so that the uprights don't line
	// up.
	const uprights = series(
		8,
		(stone) => `M${stone * 230 + (course % 2) * 115} ${course * 92 - 10}v92`,
	);
	return `M0 ${course * 92 - 10}H1640${uprights.join("")}`;
}).join("");

/**
 * The joints are 92 apart at the wall and 130 apart at the lower edge, so the pavement seems to
 * come forward. The street reads this text while the module loads, so it has to be declared first.
 */
const slabs = series(
	15,
	(slab) => `M${slab * 130 - 90} 1000L${200 + slab * 92} 882`,
).join("");

/** The wall, and the pavement in the light of the window. */
const street = [
	box(0, 0, 1640, 900, "url(#stone)"),
	box(0, 0, 1640, 900, "none", 'filter="url(#grain)" opacity=".22"'),
	line(joints, "#6f5f45", 2, 'opacity=".22"'),
	line(joints, "#fffdf8", 1.4, 'opacity=".6" transform="translate(1.6 2)"'),
	box(0, 880, 1640, 120, "url(#street)"),
	line("M0 882H1640", "#8f8678", 3),
	line(`${slabs}M0 926H1640`, "#9c9385", 1.6, 'opacity=".6"'),
	`<path d="M270 884H1370L1480 1000H160z" fill="#ffe9bd" opacity=".35" filter="url(#blur)"/>`,
].join("");

/** A lit room behind glass: panelled wall, lamps, wooden floor. */
function room(
	x: number,
	width: number,
	panels: number,
	inside: string,
): string {
	// Each lamp and panel stands in the middle of an equal share of the wall: with 4 panels in
	// 620, at 77.5, 232.5, 387.5 and 542.5.
	const wall = series(panels, (panel) => {
		const middle = ((panel + 0.5) * width) / panels;
		return [
			line(`M${middle - 56} 40h112v370h-112z`, "#d5bb90", 2, 'opacity=".6"'),
			line(`M${middle - 54} 42v366`, "#fffaf0", 1.5),
			`<ellipse cx="${middle}" cy="0" rx="120" ry="190" fill="url(#lamp)"/>`,
		].join("");
	});
	// The seventh line is upright in the middle, and the others spread out from it towards the
	// viewer. In a width of 620, the next one goes from about 379 at the wall to 434 in front.
	const boards = series(13, (board) => {
		const aside = board - 6;
		return `M${width / 2 + (aside * width) / 9} 442L${width / 2 + (aside * width) / 5} 540`;
	});
	// The inner svg has its own origin at the room's upper left corner and cuts off what goes
	// beyond it, such as the upper half of the lamps and the outer floor lines. A hook at 112 thus
	// hangs at 334 + 112 = 446 in the scene.
	return `<svg x="${x}" y="300" width="${width}" height="540" viewBox="0 0 ${width} 540">${[
		box(0, 0, width, 540, "url(#room)"),
		...wall,
		box(0, 442, width, 98, "#ab8759"),
		line(boards.join(""), "#8b6a42", 1.5, 'opacity=".45"'),
		box(0, 442, width, 5, "#7d5e39", 'opacity=".35"'),
		inside,
	].join("")}</svg>`;
}

const rail =
	line("M40 0V72M576 0V72M28 72H588", "#b38a3f", 6) +
	line("M28 70.500H588", "#f3dda8", 1.8);

/**
 * The path starts at the lower end and bends round the rail at y = 72. It ends at y = 98 in the
 * room, which is 398 in the scene, just above the garments.
 */
function hook(x: number): string {
	const path = `M${x} 98V84q0 -4 4 -6a8 8 0 1 0 -12 -7`;
	return line(path, "#6f6458", 2.6, 'stroke-linecap="round"');
}

const plinth =
	box(26, 476, 568, 64, "#f1e9dc") + box(26, 476, 568, 7, "#fffdf8");

/** Folded knitwear, in two piles a shelf. */
const shelves = [
	shelf(
		210,
		["#7a2f35", "#b58a5c", "#efe7d8"],
		["#6a7256", "#d9cfbf", "#a9c0d6", "#2d3a52"],
	),
	shelf(318, ["#242326", "#5a3d2e", "#d9b3aa"], ["#f6f5f2", "#a94438"]),
].join("");

function shelf(y: number, left: string[], right: string[]): string {
	// The first colour lies at the bottom. On a shelf at y = 210, the first piece starts at 196
	// and the second at 182, with a gap of 1 between them.
	const pile = (x: number, colors: string[]) =>
		colors.map(
			(color, index) =>
				`<rect x="${x}" y="${y - 14 * (index + 1)}" width="82" height="13" rx="5" fill="${color}"/>`,
		);
	return [
		box(20, y, 272, 6, "#8f6d43"),
		...pile(26, left),
		...pile(204, right),
	].join("");
}

/** Draws a window's reflections and edges. */
function glass(x: number, width: number): string {
	// Two slanted bands of light: the first narrows from 34% of the width at the top to 10% at the
	// bottom, the second keeps 12% and moves to the left on its way down.
	const gleam = `M${x} 300h${width * 0.34}L${x + width * 0.1} 840H${x}zM${x + width * 0.52} 300h${width * 0.12}L${x + width * 0.38} 840h${-width * 0.12}z`;
	return [
		`<path d="${gleam}" fill="#fff" opacity=".1"/>`,
		line(`M${x} 300h${width}v540h${-width}z`, "#16120f", 3),
		line(`M${x + 4} 838V304h${width - 6}`, "#000", 6, 'opacity=".14"'),
	].join("");
}

/**
 * The door fills the narrow window from x = 994 to 1306. Its leaves meet at 1150, and the handles
 * stand 23 to either side.
 */
function door(wood: string): string {
	const handles = "M1127 500v140M1173 500v140";
	return [
		box(1139, 300, 22, 540, wood),
		line("M1139 300v540M1150 300v540M1161 300v540", "#51473d", 1.5),
		box(994, 786, 312, 54, wood),
		line("M994 787h312", "#51473d", 1.5),
		line(handles, "#a8843f", 8, 'stroke-linecap="round"'),
		line(
			handles,
			"#f0d9a0",
			2.4,
			'stroke-linecap="round" transform="translate(-1 0)"',
		),
	].join("");
}
