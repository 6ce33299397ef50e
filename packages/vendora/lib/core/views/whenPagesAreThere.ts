import context from "ambientbox";
import type { Middleware } from "routeworks";

declare module "ambientbox" {
	interface Context {
		/** The step that goes on once the pages of all features are loaded. */
		waitForPages?: Middleware;
	}
}

/**
 * For what opens a page from the first screen, outside of a route: the classes of the
 * pages come behind that screen.
 */
export function whenPagesAreThere(open: () => void): void {
	if (context.waitForPages) context.waitForPages(context, open);
	else open();
}
