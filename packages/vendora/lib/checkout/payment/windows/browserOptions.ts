import context from "ambientbox";
import { l } from "../../../core/country/localizations";

/** The options of the in-app browser for the window of a payment. */
export function getPaymentOptions({ isForgetful = false } = {}): string {
	const caching = isForgetful ? "yes" : "no";
	return [
		"location=no",
		`closebuttoncaption=${l("CHECKOUT->BROWSER_OPT_CLOSE_BUTTON_CAPTIONS")}`,
		"closebuttoncolor=#CC3333",
		"hidenavigationbuttons=yes",
		"toolbarcolor=#B2B2B2",
		"hideurlbar=yes",
		`clearcache=${caching}`,
		`clearsessioncache=${caching}`,
		"hardwareback=no",
		"footer=yes",
		"footercolor=#B2B2B2",
		...(isForgetful ? [] : ["zoom=no"]),
		"usewkwebview=yes",
	].join();
}

/** The same for the partner's checkout, which has a bar of its own. */
export function getPartnerOptions(): string {
	return context.device.isAndroid() ? "hideurlbar=yes,zoom=no" : "location=no";
}
