import context from "ambientbox";

/**
 * Runs what makes a page by its name. Pages come behind the first screen, which has things
 * to tap. Where they can't be loaded, the customer may give up.
 */
export function whenPagesAreThere(open: () => void, giveUp?: () => void): void {
	const { waitForPages } = context;
	if (waitForPages) waitForPages(context, open, giveUp);
	else open();
}
