/*
 * Makes the garments and the row content for the lists. The data follow from the index alone, so
 * every load gives the same rows. A row clones its markup once and keeps the text nodes, so
 * showing another item only replaces their data.
 */
import { Collection, Model } from "modelbase";

/** An item of both lists. There are 10,000 garments with rows of two heights, in groups of 25. */
export interface Item {
	/** The texts of the row, in their order. */
	texts: string[];
	height: number;
	group: string;
}

const COUNT = 10_000;
const GROUP_SIZE = 25;
const HEIGHTS = [88, 120];
export const GROUP_HEIGHT = 30;

const CUTS = [
	"coat",
	"blazer",
	"dress",
	"skirt",
	"cardigan",
	"shirt",
	"trousers",
];
const CLOTHS = ["Wool", "Linen", "Silk", "Cotton", "Velvet"];
const COLOURS = ["camel", "navy", "ecru", "black", "sage", "burgundy"];

/**
 * Index 25, for example, gives no "New", "Wool cardigan 26", navy, size 50, the prices 114 and 74,
 * a height of 120 and the group "Delivery 2".
 */
const items: Item[] = Array.from({ length: COUNT }, (_, index) => ({
	texts: [
		index % 3 ? "" : "New",
		`${pick(CLOTHS, index)} ${pick(CUTS, index)} ${index + 1}`,
		`Colour: ${pick(COLOURS, index)}`,
		`Size: ${36 + (index % 9) * 2}`,
		`€ ${89 + ((index * 37) % 450)},00`,
		`€ ${49 + ((index * 37) % 450)},00`,
	],
	height: pick(HEIGHTS, index),
	group: `Delivery ${Math.floor(index / GROUP_SIZE) + 1}`,
}));

export const garments = new Collection(items.map((item) => new Model(item)));

function pick<T>(values: T[], index: number): T {
	return values[index % values.length] as T;
}

const markup = document.createElement("template");
// The line breaks are removed, so that they don't become text nodes in every row.
markup.innerHTML = `
<div class="picture"><span class="badge"></span></div>
<div class="text"><b></b><span></span><span></span></div>
<div class="prices"><s></s><strong></strong></div>`.replaceAll("\n", "");

/** The content of a row, which is the same in both lists. */
export class Row {
	readonly #texts: Text[] = [];

	constructor(readonly el: HTMLElement) {
		el.append(markup.content.cloneNode(true));
		// The elements come in document order: badge, b, two spans, s and strong. They match the
		// six texts of an item by position, so the markup and the texts have to change together.
		for (const element of el.querySelectorAll("span, b, s, strong")) {
			const text = new Text();
			element.append(text);
			this.#texts.push(text);
		}
	}

	show({ texts }: Item): void {
		this.#texts.forEach((text, index) => {
			// A missing text empties the node, so nothing stays from the item shown before.
			text.data = texts[index] ?? "";
		});
	}
}

export function create(tag: string, className = ""): HTMLElement {
	const element = document.createElement(tag);
	element.className = className;
	return element;
}
