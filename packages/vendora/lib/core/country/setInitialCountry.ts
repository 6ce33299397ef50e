import { getPreferredLanguage } from "platform/preferredLanguage";
import type { Middleware } from "routeworks";
import {
	getCountryCode,
	getWhitelistedCountryCode,
	isWhitelistCountry,
} from "./countries";

/**
 * The boot step that guesses the customer's first country from the language of the
 * phone; from then on the country is kept, as long as the shop serves it.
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

/** Of "de-DE" it is Germany; a tag of another form tells no country. */
function getCountryOf(tag: string): string {
	const [, country, ...rest] = tag.split("-");
	return getWhitelistedCountryCode(
		country && rest.length === 0 ? country : env.ITALIAN_COUNTRY_CODE,
	);
}
