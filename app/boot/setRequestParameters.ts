import type { Middleware } from "routeworks";
import { utils } from "vendora";

/** What every request to the shop says of the app. */
export const setRequestParameters: Middleware = (context, next) => {
	context.syncParams = () => ({
		lang: utils.getLanguage(),
		app_version: context.app.getVersion(),
	});
	next();
};
