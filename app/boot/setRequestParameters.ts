import type { Middleware } from "routeworks";
import { utils } from "vendora";

/** Adds the language and the app's version to every request to the shop. */
export const setRequestParameters: Middleware = (context, next) => {
	context.syncParams = () => ({
		lang: utils.getLanguage(),
		app_version: context.app.getVersion(),
	});
	next();
};
