import type { Component, Page } from "../Component";
import { pictures, toCategory } from "../links";
import { plusSizes, regularSizes } from "./collections";
import { plusSales, regularSales } from "./sales";
import {
	atHome,
	film,
	help,
	inStore,
	lookbook,
	membership,
	newsletter,
	otherSizes,
} from "./services";

/** What the home page depends on. */
export interface Visit {
	isInStore: boolean;
	isCurvy: boolean;
	isSales: boolean;
	/** Only customers in Italy can have loyalty cards and buy gift cards. */
	isItaly: boolean;
}

export function home(visit: Visit): Page {
	const { isInStore, isCurvy, isSales, isItaly } = visit;
	const sales = isCurvy ? plusSales : regularSales;
	const components = [
		...(isInStore && isItaly ? inStore : []),
		...(isSales ? sales : []),
		...(isCurvy ? plusSizes : regularSizes),
		lookbook,
		film,
		...(isItaly ? membership : []),
		otherSizes,
		...(isInStore ? [] : atHome),
		...help(isItaly),
		newsletter(isCurvy),
	];
	return {
		title: { en: "Home", it: "Home", es: "Inicio" },
		components,
		nextComponents: [holidays, ...components],
	};
}

/** The first banner of the next version, which only editors see. */
const holidays: Component = {
	type: "banner",
	...pictures("banner-evening"),
	text: {
		en: "The evenings to come",
		it: "Le sere che verranno",
		es: "Las noches que vienen",
	},
	color: "#ffffff",
	actionUrl: toCategory("Dresses"),
	facets: [{ facet: "occasionFilter", value: "evening" }],
};
