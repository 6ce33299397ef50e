import type { Context } from "ambientbox";
import type { State } from "paneworks";
import type { Continuation } from "routeworks";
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
		PagesController.openHome(context.tabs.getActiveState(), options);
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
}
