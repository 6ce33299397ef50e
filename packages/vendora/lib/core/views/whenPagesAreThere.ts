import context from "ambientbox";

/**
 * Waits until the classes of the pages are loaded, which happens after the first screen is shown.
 * `giveUp` is called when the customer gives up after a failure.
 */
export function whenPagesAreThere(open: () => void, giveUp?: () => void): void {
	const { waitForPages } = context;
	if (waitForPages) waitForPages(context, open, giveUp);
	else open();
}
