import type { Page } from "./Component";
import { home } from "./home/home";

/** What a page may depend on. */
interface Situation {
	country: string;
}

type Pages = Record<string, (situation: Situation) => Page>;

const HOME = /^home(-instore)?(-curvy)?(-sales)?$/;

/** A path is the same with and without slashes at its ends. */
export function findPage(path: string, situation: Situation): Page | undefined {
	const name = path.replace(/^\/+|\/+$/g, "");
	const [isHome, isInStore, isCurvy, isSales] = HOME.exec(name) ?? [];
	if (isHome)
		return home({
			isInStore: Boolean(isInStore),
			isCurvy: Boolean(isCurvy),
			isSales: Boolean(isSales),
			isItaly: situation.country === "it",
		});
	return Object.hasOwn(pages, name) ? pages[name]?.(situation) : undefined;
}

const pages: Pages = {};
