import {
	currentCountryIsItaly,
	getCountryCode,
} from "../../../core/country/countries";
import { l } from "../../../core/country/localizations";
import type ProductPage from "../ProductPage";

/** At home somebody answers at once; elsewhere there is a form. */
export function showHelp(page: ProductPage): void {
	const isAtHome = currentCountryIsItaly();
	page.$(".js-help-whatsapp").toggleClass("hide", !isAtHome);
	page.$(".js-help").toggleClass("hide", isAtHome);
	page.$(".js-whatsapp").attr("href", composeMessage(page));
}

/** The customer's question begins with the address of the product. */
function composeMessage({ model }: ProductPage): string {
	const country = getCountryCode() ?? "";
	const site = env.WEB_SITE_URL_COUNTRY.replace("${country}", country);
	const productUrl = `${site}${model.get("url") ?? ""}`;
	const text = l("PRODUCTS->PRODUCT_HELP_BUTTON_MESSAGE_WHATSAPP", {
		productUrl,
	});
	const query = `phone=${env.WHATSAPP_QZ_IT}&text=${encodeURIComponent(text)}`;
	return `whatsapp://send?${query}`;
}
