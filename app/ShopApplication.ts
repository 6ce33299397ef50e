import type { Context } from "ambientbox";
import { utils } from "vendora";
import Application from "./utils/Application";
import type ApplicationPage from "./utils/ApplicationPage";
import { sendGatewayHeaders } from "./utils/gatewayHeaders";
import { maskCodes } from "./utils/maskCodes";
import BrandPage from "./views/pages/BrandPage";

/** The shop: what its boot does in each phase, and its routes. */
export default class ShopApplication extends Application {
	override onBeforeBoot(_context: Context, page: ApplicationPage): void {
		sendGatewayHeaders();
		page.use(utils.FirebasePerformace.middleware({ anonymizeUrl: maskCodes }));
	}

	override onReady(_context: Context, page: ApplicationPage): void {
		page.url("", this.navigate("home", { trigger: true }));
		page.url("home", ({ viewstack }, next) => {
			viewstack.clearStack().pushView(new BrandPage({ animated: false }));
			window.removeBootPlaceholder?.();
			next();
		});
	}
}
