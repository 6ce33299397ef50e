import { fileURLToPath } from "node:url";

export interface Settings {
	/** 0 means any free port. */
	port: number;
	/** The address to listen at. "0.0.0.0", or a name of this machine, means all its addresses. */
	host: string;
	webRoot: string;
	/** The origin of the gateway, if it isn't that of the app. */
	gatewayOrigin?: string;
	/** How long an answer takes. */
	delayMs: number;
	/** The app sends this id and this secret to the gateway. */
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
