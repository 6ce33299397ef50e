import { Collection, Model } from "modelbase";

/** What both lists show: 10,000 garments of two row heights, 25 in a group. */
export interface Item {
	name: string;
	note: string;
	price: string;
	height: number;
	group: string;
}

const COUNT = 10_000;
const GROUP_SIZE = 25;
const HEIGHTS = [64, 88];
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

const items: Item[] = Array.from({ length: COUNT }, (_, index) => ({
	name: `${pick(CLOTHS, index)} ${pick(CUTS, index)} ${index + 1}`,
	note: `Colour: ${pick(COLOURS, index)} · Size: ${36 + (index % 9) * 2}`,
	price: `€ ${49 + ((index * 37) % 450)},00`,
	height: pick(HEIGHTS, index),
	group: `Delivery ${Math.floor(index / GROUP_SIZE) + 1}`,
}));

export const garments = new Collection(items.map((item) => new Model(item)));

function pick<T>(values: T[], index: number): T {
	return values[index % values.length] as T;
}

/** The elements of a row, the same in both lists. */
export class Row {
	readonly #name = new Text();
	readonly #note = new Text();
	readonly #price = new Text();

	constructor(readonly el: HTMLElement) {
		el.append(create("i"), create("b"), create("span"), create("strong"));
		el.children[1]?.append(this.#name);
		el.children[2]?.append(this.#note);
		el.children[3]?.append(this.#price);
	}

	show(item: Item): void {
		this.el.style.height = `${item.height}px`;
		this.#name.data = item.name;
		this.#note.data = item.note;
		this.#price.data = item.price;
	}
}

export function create(tag: string, className = ""): HTMLElement {
	const element = document.createElement(tag);
	element.className = className;
	return element;
}
