/*
 * Composes pictures of several garments from products of the catalogue. A scene gives the canvas
 * and two ground colours, and each garment is looked up by name and colour, turned into a design
 * and given a place. All scenes are built once, when the module loads, so a name or colour that
 * the catalogue lacks makes the import itself throw. The fronts of shops share one fixed layout
 * and differ in their colours and garments.
 */
import type { Place } from "../garments/cloth/fitting";
import type { Design } from "../garments/pictures";
import { type Setting, shopFront } from "../garments/shopFront";
import type { ColorName } from "./colors";
import { designOf } from "./pictures";
import { productNamed } from "./products";

/** Garments laid out together. The lowest fifth stays calm, because a label lies there. */
export interface Scene {
	/**
	 * The x and y of each garment here lie within these bounds, so a new size needs new places
	 * too.
	 */
	size: [width: number, height: number];
	ground: [from: string, to: string];
	garments: (Design & { place: Place })[];
	/** What stands behind them and before them. */
	setting?: Partial<Setting>;
}

/**
 * These grounds are constants that the scenes read while the module loads, so they have to stand
 * above them. The functions front and piece are hoisted and can stand below.
 */
const sand: Scene["ground"] = ["#dccdb6", "#cdbb9f"];
const paper: Scene["ground"] = ["#efeae1", "#e3dcd0"];
const forest: Scene["ground"] = ["#3a463d", "#2f3932"];
const dusk: Scene["ground"] = ["#4a2d33", "#3a2228"];
const sea: Scene["ground"] = ["#c9d8de", "#b4c7cf"];

/** Pictures for banners, by name. */
export const scenes: Record<string, Scene> = {
	"banner-autumn": {
		size: [780, 930],
		ground: sand,
		garments: [
			piece("Verona", "black", [575, 465], [390, 660], 7),
			piece("Arona", "camel", [290, 408], [500, 742], -6),
			piece("Scandicci", "cognac", [630, 650], [240, 290], 8),
		],
	},
	"banner-autumn-wide": {
		size: [1640, 1000],
		ground: sand,
		garments: [
			piece("Verona", "black", [1385, 560], [420, 800], 8),
			piece("Arona", "camel", [1040, 520], [580, 920], -6),
			piece("Scandicci", "cognac", [1440, 780], [280, 340], 8),
		],
	},
	"banner-office": {
		size: [780, 900],
		ground: paper,
		garments: [
			piece("Torino", "sand", [270, 300], [430, 500], -5),
			piece("Verbania", "chocolate", [560, 510], [370, 500], 6),
			piece("Vigevano", "burgundy", [220, 680], [270, 200]),
		],
	},
	"banner-country": {
		size: [780, 524],
		ground: forest,
		garments: [
			piece("Carnia", "brick", [700, 250], [270, 560], 12),
			piece("Langhe", "camel", [560, 290], [320, 420], -5),
		],
	},
	"banner-summer": {
		size: [780, 930],
		ground: sea,
		garments: [
			piece("Parma", "white", [570, 470], [400, 640], 7),
			piece("Camogli", "ecru", [270, 330], [440, 460], -7),
			piece("Viareggio", "terracotta", [250, 660], [240, 280], 5),
		],
	},
	"banner-evening": {
		size: [780, 930],
		ground: dusk,
		garments: [
			piece("Taormina", "rose", [300, 420], [420, 760], -5),
			piece("Fiesole", "sand", [610, 330], [240, 200], 10),
			piece("Strà", "rose", [600, 560], [270, 220]),
		],
	},
	"shop-front": front(
		{},
		["Positano", "navy"],
		["Arona", "camel"],
		["Cernobbio", "ecru"],
	),
	"shop-front-brick": front(
		{ stone: "#cf9f83", frame: "#2b3a32" },
		["Taormina", "burgundy"],
		["Trieste", "sand"],
		["Langhe", "pine"],
	),
	"shop-front-ochre": front(
		{ stone: "#e6c791", frame: "#2d3a52" },
		["Vernazza", "white"],
		["Tarvisio", "navy"],
		["Lucca", "sky"],
	),
	"shop-front-grey": front(
		{ stone: "#c3c0ba", frame: "#242326" },
		["Siena", "grey"],
		["Bormio", "black"],
		["Orvieto", "brick"],
	),
	"shop-front-white": front(
		{ stone: "#fbfaf6", frame: "#7a3b25" },
		["Cefalù", "terracotta"],
		["Vipiteno", "sand"],
		["Asolo", "white"],
	),
};

/**
 * The order matches the first two parameters of piece, so that front can spread it into the call.
 */
type Piece = [name: string, color: ColorName];

/** The front of a shop with a dress, a coat and a jacket in its window. */
function front(
	colors: Parameters<typeof shopFront>[0],
	dress: Piece,
	coat: Piece,
	jacket: Piece,
): Scene {
	// Size, ground and places are the same for every front, with the dress at x 446, the coat at
	// 640 and the jacket at 836. A change here moves the garments of all fronts at once.
	return {
		size: [1640, 1000],
		ground: ["#d8cfc1", "#a08050"],
		garments: [
			piece(...dress, [446, 575], [190, 350]),
			piece(...coat, [640, 580], [230, 360]),
			piece(...jacket, [836, 510], [190, 230]),
		],
		setting: shopFront(colors),
	};
}

function piece(
	name: string,
	color: ColorName,
	[x, y]: [x: number, y: number],
	[width, height]: [width: number, height: number],
	turn = 0,
): Design & { place: Place } {
	// productNamed throws when the article does not come in this colour, so a misspelt name never
	// leads to a scene with a gap.
	const design = designOf(productNamed(name, color));
	// The design is spread into a new object, so one product can stand in several scenes, each
	// with its own place, as "Arona" in camel does. Without a turn it gets 0.
	return { ...design, place: { x, y, width, height, turn } };
}
