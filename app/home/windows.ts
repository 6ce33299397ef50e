import context from "ambientbox";
import { create } from "classbin";
import type { Middleware } from "routeworks";
import { type Banners, UsersController, utils } from "vendora";

/** Who comes to the first page later than this gets windows of that time. */
const FRESH_MS = 30_000;

/** What was asked for before there was a page to show it. */
let early: { windows: Banners; time: number } | undefined;

/**
 * The boot step that asks for the windows before all else, so that they are there when
 * the first page is. A new customer has to say first where she shops.
 */
export const fetchWindows: Middleware = (_context, next) => {
	if (utils.hasBeenStarted()) {
		early = { windows: createWindows(), time: Date.now() };
		early.windows.fetch();
	}
	next();
};

/**
 * For one page: those that were asked for, unless something has changed since. Editors
 * have windows of their own, and nobody knew then who they are.
 */
export function takeWindows(): Banners {
	const { windows, time = 0 } = early ?? {};
	early = undefined;
	const isRight =
		windows?.getPath() === getWindowsPath() &&
		Date.now() - time < FRESH_MS &&
		!UsersController.isEditor();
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
