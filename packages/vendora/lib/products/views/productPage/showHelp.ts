import {
	currentCountryIsItaly,
	getCountryCode,
} from "../../../core/country/countries";
import { l } from "../../../core/country/localizations";
import type ProductPage from "../ProductPage";

/** In Italy the staff answer in a chat. In other countries the customer fills in a form. */
export function showHelp({ model, parts }: ProductPage): void {
	const hasChat = currentCountryIsItaly();
	parts.show("help-whatsapp", hasChat);
	parts.show("help", !hasChat);
	parts.setAttribute("whatsapp", "href", composeMessage(model.get("url")));
}

/** The message to the staff begins with the address of the product. */
function composeMessage(productPath = ""): string {
	const country = getCountryCode() ?? "";
	const site = env.WEB_SITE_URL_COUNTRY.replace("${country}", country);
	const text = l("PRODUCTS->PRODUCT_HELP_BUTTON_MESSAGE_WHATSAPP", {
		productUrl: `${site}${productPath}`,
	});
	const query = `phone=${env.WHATSAPP_QZ_IT}&text=${encodeURIComponent(text)}`;
	return `whatsapp://send?${query}`;
}
