import type { Middleware } from "routeworks";
import { utils } from "vendora";

/** Every request to the shop names the language and the app's version. */
export const setRequestParameters: Middleware = (context, next) => {
	context.syncParams = () => ({
		lang: utils.getLanguage(),
		app_version: context.app.getVersion(),
	});
	next();
};
