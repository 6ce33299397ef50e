import type { Middleware } from "routeworks";
import { utils } from "vendora";
import { isRepeated } from "../links/isRepeated";

/** Addresses such as mailto: and tel:, which the phone opens. */
const FOR_THE_PHONE = /^(?!https?:|path:)[a-z][a-z\d+.-]*:/i;

/**
 * Opens the links in the editors' texts by the app's routes. The browser alone would replace
 * the app with the page of the link. A view that handles its links itself calls
 * `preventDefault`.
 */
export const followLinks: Middleware = (_context, next) => {
	document.addEventListener("click", (event) => {
		if (event.defaultPrevented || !(event.target instanceof Element)) return;
		const address = event.target.closest("a[href]")?.getAttribute("href");
		if (!address || FOR_THE_PHONE.test(address)) return;
		event.preventDefault();
		if (!isRepeated(address)) utils.openUrl(utils.parseMagnoliaUrl(address));
	});
	next();
};
