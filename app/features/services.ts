/*
 * Sets up performance tracing, search and Firebase, and gives requests their common parameters.
 */
import type { Middleware } from "routeworks";
import { SettingsController, utils } from "vendora";
import type { Feature } from "../Feature";
import { maskCodes } from "../utils/maskCodes";
import { openFirebase } from "../utils/openFirebase";

const setRequestParameters: Middleware = (context, next) => {
	// A function, so that each call reads the language anew; a plain object would keep the one
	// from the start.
	context.syncParams = () => ({
		lang: utils.getLanguage(),
		app_version: context.app.getVersion(),
	});
	next();
};

/**
 * Reads the settings when it is called, so they must be filled before.
 */
export default (): Feature => ({
	beforeBoot: {
		4: utils.FirebasePerformace.middleware({ anonymizeUrl: maskCodes }),
	},
	installLibraries: {
		8: utils.Algolia.middleware({
			appId: env.ALGOLIA_APPLICATION_ID,
			apiKey: env.ALGOLIA_API_KEY,
		}),
		9: openFirebase,
	},
	afterBoot: {
		4: setRequestParameters,
		5: SettingsController.intializeMidleware,
	},
});
