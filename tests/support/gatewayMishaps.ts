import type { Mishap } from "../../sandbox/http/mishaps";

/** Some seconds, in tests that `hurry`. */
const SECONDS_LATER_MS = 30;

/** Gateways, proxies and servers give up with these while the shop still works on a request. */
const GIVEN_UP = [500, 502, 503, 504, 524];

const page = (title: string) =>
	`<html><head><title>${title}</title></head><body><h1>${title}</h1></body></html>`;

/**
 * What gateways, proxies, firewalls and caches do to a request between the phone and the
 * shop. They belong into every table of mishaps.
 */
export const gatewayMishaps: Record<string, Mishap> = {
	"a request that arrives twice": { arriveTwice: true },
	"an answer that was cut off": { cutAnswer: true },
	"a read that lags behind": { lagBehind: true },
	...Object.fromEntries(
		GIVEN_UP.map((status) => [
			`a ${status} of a shop that goes on working`,
			{ status, body: page("Error"), actAfterMs: SECONDS_LATER_MS },
		]),
	),
	"a gateway's own 404": { status: 404, body: page("404 Not Found") },
	"a gateway's own 404 in JSON": {
		status: 404,
		body: { message: "no route found with those values" },
	},
	"a gateway's own 403": { status: 403, body: { message: "Forbidden" } },
	"a firewall's 403": { status: 403, body: page("Request blocked") },
	"a firewall's 400": { status: 400, body: page("400 Bad Request") },
	"a refused token that the page can't read": { status: 401, hideError: true },
};
