/*
 * Starts a sandbox with settings from the environment or the defaults, and prints its address or
 * one line about the failure.
 */
import { Sandbox } from "./sandbox";
import { defaults } from "./settings";

const port = Number(process.env.PORT ?? defaults.port);
const host = process.env.SHOP_HOST ?? defaults.host;
const gatewayOrigin = process.env.GATEWAY_ORIGIN;
const delayMs = Number(process.env.DELAY_MS ?? defaults.delayMs);

// Exits at once with code 0, without waiting for open connections to close.
for (const signal of ["SIGINT", "SIGTERM"])
	process.on(signal, () => process.exit(0));

try {
	const sandbox = await new Sandbox({
		port,
		host,
		delayMs,
		gatewayOrigin,
	}).start();
	console.log(`The shop is open at ${sandbox.address}`);
} catch (error) {
	const { code, message } = error as NodeJS.ErrnoException;
	const isTaken = code === "EADDRINUSE";
	console.error(
		isTaken ? `Port ${port} is taken. Choose another one with PORT=…` : message,
	);
	process.exit(1);
}
