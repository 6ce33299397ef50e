import context from "ambientbox";
import type CorePage from "../../core/views/CorePage";

/** Closes a page of saved cards when the country's fast checkout is switched off. */
export function leaveWithoutFastCheckout(page: CorePage): void {
	const { countrySettings } = context;
	page.listenTo(countrySettings, "change:fastCheckout", () => {
		if (!countrySettings.isFastCheckoutEnabled()) page.close();
	});
}
