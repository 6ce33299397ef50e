import { vi } from "vitest";

/** Long enough for a busy machine, where every step can take seconds. */
const TIMEOUT_MS = 30_000;

const { waitFor } = vi;

/** Makes `vi.waitFor` wait longer than the library does by itself. */
vi.waitFor = (check, options = {}) =>
	waitFor(check, {
		timeout: TIMEOUT_MS,
		...(typeof options === "number" ? { timeout: options } : options),
	});
