import type { IncomingMessage } from "node:http";
import { isIP } from "node:net";
import { networkInterfaces } from "node:os";

/**
 * Whether a request comes from somebody who means this sandbox. Any web site can send
 * requests to a developer's machine, or give its own name to our address and read the
 * answers. So the sandbox answers only to addresses and to its own names, and only to
 * pages that it served itself or that another port of the same machine did, as in tests.
 */
export function isWelcome(
	{ headers }: IncomingMessage,
	ownName: string,
): boolean {
	const called = hostnameIn(`http://${headers.host}`);
	const isMeant = isIP(called) > 0 || [ownName, "localhost"].includes(called);
	if (!isMeant || headers.origin === undefined) return isMeant;
	const sender = hostnameIn(headers.origin);
	return [called, "localhost", "127.0.0.1", "::1"].includes(sender);
}

function hostnameIn(address: string): string {
	if (!URL.canParse(address)) return "";
	return new URL(address).hostname.replace(/^\[|\]$/g, "");
}

/** Where to listen for visitors of a host. Any name but "localhost" is one that other devices use. */
export function addressOf(host: string): string {
	if (host === "localhost") return "127.0.0.1";
	return isIP(host) ? host : "0.0.0.0";
}

/** The name under which other devices find a host. */
export function publicNameOf(host: string): string {
	if (host !== "0.0.0.0") return host;
	const addresses = Object.values(networkInterfaces()).flat();
	const outside = addresses.find(
		(address) => address?.family === "IPv4" && !address.internal,
	);
	return outside?.address ?? "127.0.0.1";
}
