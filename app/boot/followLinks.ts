import type { Middleware } from "routeworks";
import { utils } from "vendora";
import { isRepeated } from "../links/isRepeated";

/** Mails, calls and the like are for the phone. */
const FOR_THE_PHONE = /^(?!https?:|path:)[a-z][a-z\d+.-]*:/i;

/**
 * A link in a text that editors wrote leads where the app's own ways do. Left alone, it
 * would put its page in the place of the app. A view that has another use for its links
 * prevents what they do by default.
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
