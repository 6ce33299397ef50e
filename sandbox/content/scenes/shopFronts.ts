/*
 * Builds shop windows that share their size, ground and places for garments, and differ in the
 * colours of the front and in the products on show. `front` puts the garments together with the
 * drawing from `shopFront`.
 */
import type { ColorName } from "../../catalogue/colors";
import { shopFront } from "../../garments/shopFront";
import { piece, type Scene } from "./Scene";

/**
 * Unlike the `Piece` of Scene.ts, this has no place yet. It is spread into the first two
 * parameters of `piece`, so the order of name and colour matters.
 */
type Piece = [name: string, color: ColorName];

export const shopFronts: Record<string, Scene> = {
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

/** The front of a shop with a dress, a coat and a jacket in its window. */
function front(
	colors: Parameters<typeof shopFront>[0],
	dress: Piece,
	coat: Piece,
	jacket: Piece,
): Scene {
	// The rooms for the garments overlap slightly: the dress reaches from x = 351 to 541, the coat
	// from 525 to 755, and the jacket from 741 to 931.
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
