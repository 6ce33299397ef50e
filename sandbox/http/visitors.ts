import type { IncomingMessage } from "node:http";
import { isIP } from "node:net";
import { networkInterfaces } from "node:os";

/**
 * Whether the sandbox answers a request. Any web site can send requests to a developer's
 * machine, or point its own name to this machine and read the answers. So the request must
 * use an IP address or the sandbox's own name, and a page that sends it must come from the
 * sandbox or from another port of the same machine, as in tests.
 */
export function isAllowed(
	{ headers }: IncomingMessage,
	ownName: string,
): boolean {
	const called = hostnameIn(`http://${headers.host}`);
	const isForSandbox =
		isIP(called) > 0 || [ownName, "localhost"].includes(called);
	if (!isForSandbox || headers.origin === undefined) return isForSandbox;
	const sender = hostnameIn(headers.origin);
	return [called, "localhost", "127.0.0.1", "::1"].includes(sender);
}

function hostnameIn(address: string): string {
	if (!URL.canParse(address)) return "";
	return new URL(address).hostname.replace(/^\[|\]$/g, "");
}

/** The address to listen at. For a name other than "localhost", other devices can connect, too. */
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
