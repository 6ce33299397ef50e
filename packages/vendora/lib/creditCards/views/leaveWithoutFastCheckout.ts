import context from "ambientbox";
import type CorePage from "../../core/views/CorePage";

/** Where a country no longer has fast checkout, nobody saves cards for it. */
export function leaveWithoutFastCheckout(page: CorePage): void {
	const { countrySettings } = context;
	page.listenTo(countrySettings, "change:fastCheckout", () => {
		if (countrySettings.isFastCheckoutEnabled()) return;
		page.getState()?.get("viewstack")?.popView(page, { animated: true });
	});
}
