import { $ } from "modelbase";

/**
 * Names the app to the gateway in every request that goes there, and to nobody
 * else: the id and the secret are the gateway's alone.
 */
export function sendGatewayHeaders(): void {
	$.ajaxPrefilter((settings) => {
		if (!isGatewayAddress(settings.url)) return;
		settings.headers = {
			client_id: env.MULE_CLIENT_ID,
			client_secret: env.MULE_CLIENT_SECRET,
			...settings.headers,
		};
	});
}

function isGatewayAddress(address: string | undefined): boolean {
	if (!address || !URL.canParse(address, location.href)) return false;
	const { origin, pathname } = new URL(address, location.href);
	const gateway = new URL(env.API_URL);
	return (
		origin === gateway.origin && pathname.startsWith(`${gateway.pathname}/`)
	);
}
