import { fileURLToPath } from "node:url";

export interface Settings {
	/** 0 takes any free one. */
	port: number;
	/** Where to listen: an address, or for all of them "0.0.0.0" or a name that leads here. */
	host: string;
	webRoot: string;
	/** Where the app finds the gateway, when not on its own origin. */
	gatewayOrigin?: string;
	/** How long an answer takes. */
	delayMs: number;
	/** What the app must send to the gateway. */
	clientId: string;
	clientSecret: string;
	tokenLifetimeS: number;
}

export const defaults: Settings = {
	port: 8080,
	host: "127.0.0.1",
	webRoot: fileURLToPath(new URL("../dist", import.meta.url)),
	delayMs: 250,
	clientId: "5a6e0d2b9c714f38a1d4e7b0c35f8296",
	clientSecret: "B7d41E0c9A2f4e58b36D0F7a1C8e95d2",
	tokenLifetimeS: 3600,
};
