/*
 * Passes calls on to the native plugin with the same arguments and results, and holds no state of
 * its own. `PayPal` uses it in stages: `init` with the client ids, then `prepareToRender`, whose
 * callback opens the payment screen.
 */
import type { Context } from "ambientbox";
import {
	getPayPalMobile,
	type PayPalMobilePlugin as Plugin,
} from "platform/payPalMobile";

declare module "ambientbox" {
	interface Context {
		PaypalMobile: typeof PayPalMobile;
	}
}

/** The wallet's plugin. Each call looks it up again, because it can load late. */
export default class PayPalMobile {
	/**
	 * The types come from the plugin's own interface, so a changed signature there shows up here
	 * at compile time.
	 */
	static version: Plugin["version"] = (...args) =>
		getPayPalMobile().version(...args);

	static init: Plugin["init"] = (...args) => getPayPalMobile().init(...args);

	static prepareToRender: Plugin["prepareToRender"] = (...args) =>
		getPayPalMobile().prepareToRender(...args);

	static renderSinglePaymentUI: Plugin["renderSinglePaymentUI"] = (...args) =>
		getPayPalMobile().renderSinglePaymentUI(...args);

	static clientMetadataID: Plugin["clientMetadataID"] = (...args) =>
		getPayPalMobile().clientMetadataID(...args);

	static renderFuturePaymentUI: Plugin["renderFuturePaymentUI"] = (...args) =>
		getPayPalMobile().renderFuturePaymentUI(...args);

	static renderProfileSharingUI: Plugin["renderProfileSharingUI"] = (...args) =>
		getPayPalMobile().renderProfileSharingUI(...args);

	/** The boot step that installs the plugin. */
	static middleware() {
		return (context: Context, next: () => void) => {
			// Stores the class itself, not an instance. The plugin isn't looked up at this point,
			// so it may still be absent during the start.
			context.PaypalMobile = PayPalMobile;
			next();
		};
	}
}
