import { $ } from "modelbase";

/** Adds the app's id and secret to every request to the gateway, and to no others. */
export function sendGatewayHeaders(): void {
	$.ajaxPrefilter((settings) => {
		if (!settings.url?.startsWith(`${env.API_URL}/`)) return;
		// Customers change these records, so an answer from the browser's cache can be out of date.
		if (/\/(?:users|picking)\//.test(settings.url)) settings.cache = false;
		settings.headers = {
			client_id: env.MULE_CLIENT_ID,
			client_secret: env.MULE_CLIENT_SECRET,
			...settings.headers,
		};
	});
}
