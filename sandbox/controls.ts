/*
 * Offers endpoints under `/_sandbox` to set up mishaps, inspect what happened and reset state. The
 * handlers keep nothing themselves: they work on the sandbox that is passed in.
 */
import type { Mishap } from "./http/mishaps";
import { Service } from "./http/service";
import type { Sandbox } from "./sandbox";

/** The endpoints that control the sandbox itself. */
export function controlsOf(sandbox: Sandbox): Service {
	const controls = new Service("/_sandbox");
	controls.on("POST /mishaps", ({ body }) =>
		sandbox.mishaps.add(body as Mishap),
	);
	controls.on("DELETE /mishaps", () => sandbox.mishaps.clear());
	controls.on("GET /calls", () => sandbox.calls);
	controls.on("DELETE /calls", () => {
		// Empties the array in place, so other holders of the same array see it empty, too.
		sandbox.calls.length = 0;
	});
	controls.on("GET /charges", () => sandbox.charges);
	controls.on("DELETE /lines", () => sandbox.dropConnections());
	controls.on("DELETE /tokens", () => sandbox.gateway.tokens.expire());
	return controls;
}
