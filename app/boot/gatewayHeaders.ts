import { $ } from "modelbase";

/**
 * Names the app to the gateway in every request that goes there, and to nobody
 * else: the id and the secret are the gateway's alone.
 */
export function sendGatewayHeaders(): void {
	$.ajaxPrefilter((settings) => {
		if (!settings.url?.startsWith(`${env.API_URL}/`)) return;
		// What customers change mustn't come from the browser's own store of answers.
		if (/\/(?:users|picking)\//.test(settings.url)) settings.cache = false;
		settings.headers = {
			client_id: env.MULE_CLIENT_ID,
			client_secret: env.MULE_CLIENT_SECRET,
			...settings.headers,
		};
	});
}
