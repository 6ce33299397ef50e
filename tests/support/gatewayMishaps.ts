import type { Mishap } from "../../sandbox/http/mishaps";

/** Some seconds in a test that calls `hurry`. */
const SECONDS_LATER_MS = 30;

/** A gateway answers with these when it gives up a request that the shop still works on. */
const GIVEN_UP = [500, 502, 503, 504, 524];

const page = (title: string) =>
	`<html><head><title>${title}</title></head><body><h1>${title}</h1></body></html>`;

/**
 * What gateways, proxies, firewalls and caches do to requests. Every table of mishaps includes
 * these.
 */
export const gatewayMishaps: Record<string, Mishap> = {
	"a request that arrives twice": { arriveTwice: true },
	"an answer that was cut off": { cutAnswer: true },
	"an outdated answer": { lagBehind: true },
	...Object.fromEntries(
		GIVEN_UP.map((status) => [
			`a ${status} while the shop goes on working`,
			{ status, body: page("Error"), actAfterMs: SECONDS_LATER_MS },
		]),
	),
	"a gateway's own 404": { status: 404, body: page("404 Not Found") },
	"a gateway's own 404 in JSON": {
		status: 404,
		body: { message: "no route found with those values" },
	},
	"a firewall's 403": { status: 403, body: page("Request blocked") },
	"a firewall's 400": { status: 400, body: page("400 Bad Request") },
	"a refused token whose error the page can't read": {
		status: 401,
		hideError: true,
	},
};

/** How shops say that a cart is gone: it has expired, or it was bought. */
export const goneCarts: Record<string, Mishap> = {
	"a 404 with a message": { status: 404, body: { message: "Cart not found" } },
	"a 404 without a body": { status: 404, body: "" },
	"a web page with the status 404": { status: 404, body: page("Not found") },
	"a 400 that names the cart": {
		status: 400,
		body: { errors: [{ type: "CartError", reason: "notFound" }] },
	},
};
