import context from "ambientbox";
import { create } from "classbin";
import { isRecent } from "platform/isRecent";
import type { Middleware } from "routeworks";
import { type Banners, UsersController, utils } from "vendora";

/** After this time the content is read again. */
const FRESH_MS = 30_000;

/** The content of the home page, read before the page exists. */
let early: { content: Banners; time: number } | undefined;

/**
 * Reads the home page's content early in the start, so that the page can show it at once. The
 * very first start doesn't read it, because the customer must choose a country first.
 */
export const fetchHomeContent: Middleware = (_context, next) => {
	if (utils.hasBeenStarted()) {
		early = { content: createHomeContent(), time: Date.now() };
		early.content.fetch();
	}
	next();
};

/**
 * Gives the first home page the content that was read early, unless it no longer fits. It
 * never fits editors: they get other content, and weren't signed in yet at that time.
 */
export function takeHomeContent(): Banners {
	const { content, time = 0 } = early ?? {};
	early = undefined;
	const isRight =
		content?.getPath() === getHomeContentPath() &&
		isRecent(time, FRESH_MS) &&
		!UsersController.isEditor();
	return content && isRight ? content : createHomeContent();
}

/** Every combination of these has its own content, such as "home-instore-sales". */
export function getHomeContentPath(): string {
	const isSales = context.countrySettings.isSalesPeriod();
	return [
		"home",
		utils.isInStore() && "instore",
		utils.isCurvy() && "curvy",
		isSales && "sales",
	]
		.filter(Boolean)
		.join("-");
}

function createHomeContent(): Banners {
	return create("Banners", [], { path: getHomeContentPath() });
}
