import { create } from "classbin";
import type { State } from "paneworks";
import { type CorePageOptions, utils } from "vendora";
import HomePage, { type HomePageOptions } from "./HomePage";

/** Opens the first pages of the home tab and of the menu's tab. */
export default class PagesController {
	/** The action of the home tab. */
	static openHomeMiddleware = utils.createStep<HomePageOptions>(
		({ tabs }, options, next) => {
			const state = options.state ?? tabs.getActiveState();
			PagesController.openHome(state, options);
			next();
		},
	);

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

	/** The action of the menu's tab. It needs the pages of all features. */
	static openMenuPageMiddleware = utils.createStep<CorePageOptions>(
		({ tabs }, options, next) => {
			const state = options.state ?? tabs.getActiveState();
			PagesController.openMenuPage(state, options);
			next();
		},
	);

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
