import { $ } from "modelbase";

/** Customers change these records, so an answer from the browser's cache can be out of date. */
const PERSONAL = /\/(?:users|picking)\//;

/** The addresses whose answer was cut off. The browser's cache may still have that answer. */
const cutOff = new Set<string>();

/** Adds the app's id and secret to every request to the gateway, and to no others. */
export function sendGatewayHeaders(): void {
	$.ajaxPrefilter((settings, _options, request) => {
		const { url } = settings;
		if (!url?.startsWith(`${env.API_URL}/`)) return;
		if (PERSONAL.test(url) || cutOff.has(url)) settings.cache = false;
		request.fail((_request, reason) => {
			if (reason === "parsererror") cutOff.add(url);
		});
		settings.headers = {
			client_id: env.MULE_CLIENT_ID,
			client_secret: env.MULE_CLIENT_SECRET,
			...settings.headers,
		};
	});
}
