import context from "ambientbox";
import { create } from "classbin";
import { createStep } from "../core/helpers/createStep";
import { whenPagesAreThere } from "../core/views/whenPagesAreThere";
import type { BannersPageOptions } from "./views/BannersPage";

/** Opens the content pages that editors write. */
export default class BannersController {
	/** The step of "pages/*path". The query can have the `title` until the page has its own. */
	static openBannersPageMiddleware = createStep<BannersPageOptions>(
		({ params, tabs }, options, next) => {
			const [path, query] = params;
			const title = new URLSearchParams(query ?? "").get("title") ?? "";
			const state = tabs.getActiveState();
			BannersController.openBannersPage({
				path: path ?? "",
				title,
				state,
				...options,
			});
			next();
		},
	);

	/** Opens nothing without a path. */
	static openBannersPage(
		options: BannersPageOptions = {},
		done: () => void = () => {},
	): void {
		const { path, state = context.tabs.getActiveState() } = options;
		if (!path || !state) {
			done();
			return;
		}
		whenPagesAreThere(() => {
			const page = create("BannersPage", { ...options, state });
			page.open();
			done();
		});
	}
}
