import type { Context } from "ambientbox";
import { override } from "classbin";
import { afterStart } from "platform/afterStart";
import type { Continuation, Middleware } from "routeworks";
import { loadViews as loadStoreViews } from "shelfora";
import { loadViews, utils } from "vendora";
import type MenuPage from "../home/MenuPage";
import RetryPage from "../loading/RetryPage";

declare module "classbin" {
	interface Classes {
		MenuPage: typeof MenuPage;
	}
}

declare module "ambientbox" {
	interface Context {
		/** For pages that open without a route, such as the sign-in. */
		waitForPages?: typeof waitForPages;
	}
}

/** After this time loading counts as failed. Pages that arrive later are used by the next try. */
const TIMEOUT_MS = 15_000;

let areLoaded = false;

/**
 * The step of every route whose page isn't part of the first screen. If another route begins
 * meanwhile, this one ends here.
 */
export const waitForRoutePages: Middleware = (context, next) => {
	const { params } = context;
	waitForPages(context, () => {
		if (context.params === params) next();
	});
};

/**
 * Loads the pages of all features, and then goes on. If that fails, a page with "Try again"
 * opens in their place, and `giveUp` is called when the customer leaves it.
 */
export function waitForPages(
	context: Context,
	next: Continuation,
	giveUp: () => void = () => {},
): void {
	if (areLoaded) {
		next();
		return;
	}
	const state = context.tabs?.getActiveState();
	utils
		.covered(() => loadPages())
		.then(next, () => offerRetry(context, next, giveUp, state));
}

/** Fetches the pages of all features once the first screen is visible. */
export const fetchPages: Middleware = (_context, next) => {
	next();
	afterStart(() => void loadPages().catch(() => {}));
};

/** For a route that needs the pages: they load while the sign-in is under way. */
export const preloadPages: Middleware = (_context, next) => {
	void loadPages().catch(() => {});
	next();
};

/** For code that needs the pages without a route. Fails when they don't come in time. */
export async function loadPages(timeoutMs = TIMEOUT_MS): Promise<void> {
	const timeout = new Promise((_resolve, reject) =>
		setTimeout(reject, timeoutMs),
	);
	const pages = Promise.all([loadViews(), loadStoreViews(), loadMenu()]);
	await Promise.race([pages, timeout]);
	areLoaded = true;
}

async function loadMenu(): Promise<void> {
	override("MenuPage", (await import("../home/MenuPage")).default);
}

function offerRetry(
	context: Context,
	next: Continuation,
	giveUp: () => void,
	state = context.tabs?.getActiveState(),
): void {
	window.removeBootPlaceholder?.();
	const viewstack = state?.get("viewstack") ?? context.viewstack;
	const isFirst = viewstack.size() === 0;
	const page = new RetryPage({ state, animated: false, swipeBack: !isFirst });
	page.once("pop", giveUp);
	page.once("retry", () => {
		page.off("pop", giveUp);
		viewstack.popView(page);
		waitForPages(context, next, giveUp);
	});
	viewstack.pushView(page);
}
