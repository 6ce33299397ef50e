import context from "ambientbox";
import { create } from "classbin";
import type { Middleware } from "routeworks";
import { type Banners, utils } from "vendora";

/** What was asked for before there was a page to show it. */
let early: Banners | undefined;

/**
 * The boot step that asks for the windows before all else, so that they are there when
 * the first page is. A new customer has to say first where she shops.
 */
export const fetchWindows: Middleware = (_context, next) => {
	if (utils.hasBeenStarted()) {
		early = createWindows();
		early.fetch();
	}
	next();
};

/** For one page: those that were asked for, unless her situation has changed since. */
export function takeWindows(): Banners {
	const windows = early;
	early = undefined;
	const isRight = windows?.getPath() === getWindowsPath();
	return windows && isRight ? windows : createWindows();
}

/** Each situation has windows of its own, and so has each mixture of them. */
export function getWindowsPath(): string {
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

function createWindows(): Banners {
	return create("Banners", [], { path: getWindowsPath() });
}
