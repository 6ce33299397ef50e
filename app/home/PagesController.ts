import type { Context } from "ambientbox";
import { create } from "classbin";
import type { State } from "paneworks";
import type { Continuation } from "routeworks";
import type { CorePageOptions } from "vendora";
import HomePage, { type HomePageOptions } from "./HomePage";

/** Opens the pages with which the app's own tabs begin. */
export default class PagesController {
	/** The action of the home tab, and a route step. */
	static openHomeMiddleware(
		context: Context,
		options: HomePageOptions | Continuation,
		next: Continuation = () => {},
	): void {
		if (typeof options === "function") {
			PagesController.openHomeMiddleware(context, {}, options);
			return;
		}
		const state = options.state ?? context.tabs.getActiveState();
		PagesController.openHome(state, options);
		next();
	}

	static openHome(
		state: State | undefined,
		options: HomePageOptions = {},
		done: () => void = () => {},
	): void {
		const page = new HomePage({
			state,
			swipeBack: false,
			animated: false,
			...options,
		});
		state?.get("viewstack")?.pushView(page);
		done();
	}

	/** The action of the menu's tab, and a route step. It needs the pages. */
	static openMenuPageMiddleware(
		context: Context,
		options: CorePageOptions | Continuation,
		next: Continuation = () => {},
	): void {
		if (typeof options === "function") {
			PagesController.openMenuPageMiddleware(context, {}, options);
			return;
		}
		const state = options.state ?? context.tabs.getActiveState();
		PagesController.openMenuPage(state, options);
		next();
	}

	static openMenuPage(
		state: State | undefined,
		options: CorePageOptions = {},
		done: () => void = () => {},
	): void {
		const still = { swipeBack: false, animated: false };
		const page = create("MenuPage", { state, ...still, ...options });
		state?.get("viewstack")?.pushView(page);
		done();
	}
}
