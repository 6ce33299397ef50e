/*
 * Sends a cut to the function that draws it, by looking up its kind in a table. The table's type
 * demands a function for every kind, with matching options.
 */
import type { Board } from "../cloth/Board";
import { type Bag, bag } from "./bag";
import { type Dress, dress } from "./dress";
import { type Gift, gift } from "./gift";
import { type Knit, knit } from "./knit";
import { type Scarf, scarf } from "./scarf";
import { type Shirt, shirt } from "./shirt";
import { type Shoe, shoe } from "./shoe";
import { type Skirt, skirt } from "./skirt";
import { type Coat, coat, jacket } from "./tailored";
import type { Tailored } from "./tailoring";
import { type Top, top } from "./top";
import { type Trousers, trousers } from "./trousers";

/** The options of each cut. */
interface Words {
	bag: Bag;
	coat: Coat;
	dress: Dress;
	gift: Gift;
	jacket: Tailored;
	knit: Knit;
	scarf: Scarf;
	shirt: Shirt;
	shoe: Shoe;
	skirt: Skirt;
	top: Top;
	trousers: Trousers;
}

type Kind = keyof Words;

/**
 * Indexing the mapped type by Kind turns it into a union, so that a kind of "bag" allows the
 * options of a bag and no others.
 */
export type Cut = { [K in Kind]: { kind: K } & Words[K] }[Kind];

const cuts: { [K in Kind]: (board: Board, words: Words[K]) => void } = {
	bag,
	coat,
	dress,
	gift,
	jacket,
	knit,
	scarf,
	shirt,
	shoe,
	skirt,
	top,
	trousers,
};

export function cutOut<K extends Kind>(
	board: Board,
	cut: { kind: K } & Words[K],
): void {
	cuts[cut.kind](board, cut);
}
