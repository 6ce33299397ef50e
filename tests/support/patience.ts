import { vi } from "vitest";

/** What takes a moment by itself can take seconds on a busy machine. */
const PATIENCE_MS = 30_000;

const { waitFor } = vi;

/** Who waits for something in a test waits longer than the library does. */
vi.waitFor = (check, options = {}) =>
	waitFor(check, {
		timeout: PATIENCE_MS,
		...(typeof options === "number" ? { timeout: options } : options),
	});
