import context from "ambientbox";

/** Runs what makes a page by its name. Pages come behind the first screen, which has things to tap. */
export function whenPagesAreThere(open: () => void): void {
	const { waitForPages } = context;
	if (waitForPages) waitForPages(context, open);
	else open();
}
