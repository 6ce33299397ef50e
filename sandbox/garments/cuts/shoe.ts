/*
 * Draws a pair of shoes by running one style's function twice, first for the shoe behind and then
 * for the one in front. Each style builds its shoe from the hidden parts outwards: heel, sole and
 * lining come before the upper, and seams or trimmings follow it. The value of dark has to be
 * handed on to each piece, since it alone shades the shoe behind. The coordinates in a style are
 * those of the front shoe, and a group in shoe moves and shrinks the copy.
 */
import type { Board } from "../cloth/Board";
import { mix } from "../cloth/colors";
import { ridge } from "../cloth/folds";
import type { Lay } from "../cloth/lay";
import { points } from "../cloth/outline";
import { FLOOR, heel, lining, sole } from "../parts/shoeParts";
import { loafer, sneaker } from "./casualShoes";

export interface Shoe {
	/**
	 * The names come from the keys of styles, so a new entry there is at once a valid option.
	 */
	style?: keyof typeof styles;
}

/** The function that draws each style, and the place of the shoe behind. */
const styles = {
	pump: { draw: pump, x: 30, y: -52 },
	flat: { draw: flat, x: 26, y: -62 },
	loafer: { draw: loafer, x: 26, y: -62 },
	sneaker: { draw: sneaker, x: 28, y: -58 },
	boot: { draw: boot, x: 34, y: -44 },
};

/** Draws a pair of shoes. The one behind is in the shade. */
export function shoe(board: Board, { style = "pump" }: Shoe): void {
	const { draw, x, y } = styles[style];
	// The group is left open here on purpose, so that all the drawing up to the closing tag is
	// moved and scaled with it. The shadow stands outside the group and gets its own offset: for
	// the pump, 52 * 0.9 = 46.8 above FLOOR.
	board.draw(
		`<ellipse cx="${x}" cy="${FLOOR + y * 0.9}" rx="170" ry="7" fill="#3a2d22" opacity=".3" filter="${board.blur(6)}"/><g transform="translate(${x} ${y}) scale(.97)">`,
	);
	draw(board, 0.18);
	board.draw("</g>");
	draw(board, 0);
	// A bare move command, which marks a point without drawing a line. For the pump it is M228
	// -82, up and to the right with the shoe behind.
	board.reach = `M${198 + x} ${y - 30}`;
	board.ground = { width: 176, y: FLOOR };
}

function pump(board: Board, dark: number): void {
	board.piece(
		points`98 80!, 186 56!, 188 96, 178 142, 174 ${FLOOR}!, 162 ${FLOOR}!, 160 146, 148 112, 124 92`,
		{ across: [130, 0, 192, 0], rim: 6, rumple: 0, dark },
	);
	lining(
		board,
		points`-100 102!, -50 97, 0 82, 60 44, 120 -4, 172 -46!, 170 -10, 110 50, 20 110, -60 128`,
		dark,
	);
	sole(
		board,
		points`-196 173, -150 180, -100 179, -56 169, -8 144, 50 106, 104 78, 184 58`,
		3.4,
		dark,
	);
	// The upper shares its corners near -100 102 and 172 -47 with the lining drawn before it, so
	// the lining shows only in the opening between them.
	board.piece(
		points`-206 167!, -196 154, -166 138, -130 118, -100 102!, -84 113, -50 118, 0 104, 54 70,
			104 28, 144 -14, 172 -47!, 184 -45, 195 -14, 194 22, 184 57!, 104 76, 50 104, -8 142,
			-56 167, -100 177, -150 178, -192 173`,
		{
			across: [-60, 20, 20, 190],
			rim: 10,
			rumple: 0.2,
			dark,
			folds: [
				ridge([-190, 160, 4], [-110, 116, 13], 4, 0.9),
				ridge([184, -36, 6], [186, 40, 11], 6, 0.7),
				ridge([-30, 142, 4], [100, 52, 8], 8, 0.5),
			],
		},
	);
	board.seam(
		points`-98 106, -82 118, -48 123, 2 109, 57 75, 108 33, 149 -9, 174 -41`,
		0.4,
	);
}

function flat(board: Board, dark: number): void {
	sole(board, points`-186 175, -100 178, 60 178, 150 177`, 5, dark);
	heel(board, points`140 172!, 190 170!, 188 182!, 142 182!`, dark);
	lining(
		board,
		points`-110 108!, -50 109, 40 102, 120 84, 180 66!, 180 90, 110 124, 0 140, -90 134`,
		dark,
	);
	board.piece(
		points`-198 172!, -205 152, -188 130, -152 114, -110 107!, -96 121, -44 130, 40 125, 120 104,
			166 80, 180 66!, 192 72, 198 112, 190 172!, 60 174, -100 174`,
		{
			across: [-100, 70, -84, 186],
			rim: 9,
			rumple: 0.2,
			dark,
			folds: [
				ridge([-190, 152, 5], [-120, 122, 13], 8, 0.9),
				ridge([186, 78, 6], [186, 156, 11], 4, 0.6),
			],
		},
	);
	board.seam(
		points`-108 112, -94 126, -42 135, 42 130, 122 109, 168 85, 181 72`,
		0.4,
	);
	// The bow comes last because it sits across the seam and the front edge of the opening.
	bow(board, dark);
}

function bow(board: Board, dark: number): void {
	for (const side of [1, -1]) {
		// Mirrors a distance around the middle of the bow at -108, not around 0: 10 becomes -98 on
		// one side and -118 on the other.
		const x = (value: number) => -108 + value * side;
		board.piece(
			points`-108 112!, ${x(10)} 101, ${x(24)} 100, ${x(25)} 116, ${x(12)} 119`,
			{
				rim: 3,
				rumple: 0,
				cast: 1.5,
				dark,
				creases: [ridge([-108, 112, 3], [x(20), 107, 5], 0, 0.8)],
			},
		);
	}
	// The knot covers the point at -108 112 where the two loops meet, so it must follow them.
	board.piece(points`-113 106!, -103 106!, -102 118!, -114 118!`, {
		rim: 2,
		rumple: 0,
		cast: 1,
		dark,
	});
}

function boot(board: Board, dark: number): void {
	// One lay for heel and sole, with a fixed colour, so they stay the same whatever the colour of
	// the boot.
	const rubber: Lay = { color: "#2a2421", rim: 4, rumple: 0, dark };
	board.piece(
		points`96 130!, 190 130!, 186 ${FLOOR}!, 120 ${FLOOR}!, 112 150`,
		rubber,
	);
	board.piece(
		points`-196 160!, -170 180, -60 181, -10 170, 60 146, 110 138!, 110 128!, 40 136, -60 164`,
		rubber,
	);
	// The opening has to come before the upper. Its back edge rises to -138 while the front edge
	// of the upper dips to -118, and the strip between them remains visible. Its own lower edge at
	// -116 is covered by the upper.
	board.piece(points`36 -128!, 108 -138, 182 -128!, 108 -116`, {
		isInside: true,
		dark: 0.5,
		rumple: 0,
	});
	board.piece(
		points`-200 162!, -200 140, -176 112, -124 88, -60 62, -4 22, 24 -40, 34 -130!, 108 -118,
			184 -130!, 186 -40, 196 40, 198 92, 190 134!, 110 136, 46 146, -40 170, -100 173, -170 172`,
		{
			across: [-30, -60, 210, -20],
			rim: 14,
			rumple: 0.5,
			dark,
			folds: [
				ridge([-184, 146, 5], [-90, 92, 18], 6, 0.8),
				ridge([60, -120, 14], [44, 20, 20], 8, 0.5),
				ridge([0, 40, 12], [90, 70, 4], 8, 0.5),
			],
			creases: [
				ridge([6, 24, 6], [66, 44, 1], 6, 0.6),
				ridge([-6, 40, 6], [60, 66, 1], 6, 0.5),
			],
		},
	);
	// The colour is mixed from the board's own, so the ribbed panel follows the colour of the
	// boot.
	board.piece(points`82 -119!, 134 -119!, 130 -40, 112 42, 100 42, 88 -40`, {
		color: mix(board.color, "#101010", 0.55),
		rim: 3,
		rumple: 0,
		weave: "rib",
		dark,
	});
	board.stitch(points`-190 160, -100 164, -40 160, 46 137, 110 127, 190 125`);
}
