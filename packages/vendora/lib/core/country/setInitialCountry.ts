import { getPreferredLanguage } from "platform/preferredLanguage";
import type { Middleware } from "routeworks";
import {
	getCountryCode,
	getWhitelistedCountryCode,
	isWhitelistCountry,
} from "./countries";

/**
 * The boot step that guesses the customer's first country from the language of the phone.
 * At later starts the stored country stays, as long as the shop serves it.
 */
export function setInitialCountry(): Middleware {
	return (context, next) => {
		if (isWhitelistCountry(getCountryCode() ?? "")) {
			next();
			return;
		}
		getPreferredLanguage((error, tag = "") => {
			if (!error) {
				context.pubsub.trigger("change:country", getCountryOf(tag), false);
			}
			next();
		});
	};
}

/** "de-DE" gives Germany; a tag in any other form gives the home country. */
function getCountryOf(tag: string): string {
	const [, country, ...rest] = tag.split("-");
	return getWhitelistedCountryCode(
		country && rest.length === 0 ? country : env.ITALIAN_COUNTRY_CODE,
	);
}
