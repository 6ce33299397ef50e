/**
 * Makes sure that these functions exist in every browser: `requestAnimationFrame`,
 * `cancelAnimationFrame`, and `requestNextAnimationFrame`, which calls back two frames later.
 */
type Callback = (time: number) => void;
type Frames = Record<string, unknown> & {
	requestAnimationFrame?: (callback: Callback) => number;
	cancelAnimationFrame?: (id: number) => void;
	requestNextAnimationFrame?: (callback: Callback) => void;
};

declare global {
	/** Calls back in the frame after the next one. It can't be cancelled. */
	function requestNextAnimationFrame(callback: Callback): void;
}

const PREFIXES = ["ms", "moz", "webkit", "o"];
const FRAME_MS = 16;

/** Adds the functions that the window lacks. */
export function installFrames(view: Frames): void {
	const prefix = view.requestAnimationFrame
		? undefined
		: PREFIXES.find((name) => view[`${name}RequestAnimationFrame`]);
	if (prefix) {
		const request = view[`${prefix}RequestAnimationFrame`];
		const cancel =
			view[`${prefix}CancelAnimationFrame`] ??
			view[`${prefix}CancelRequestAnimationFrame`];
		Object.assign(view, { requestAnimationFrame: request });
		if (cancel) Object.assign(view, { cancelAnimationFrame: cancel });
	}
	if (!view.requestAnimationFrame) {
		view.requestAnimationFrame = createTimerFrames();
		view.cancelAnimationFrame = (id) => clearTimeout(id);
	}
	view.cancelAnimationFrame ??= (id) => clearTimeout(id);
	view.requestNextAnimationFrame ??= (callback) => {
		view.requestAnimationFrame?.(() => view.requestAnimationFrame?.(callback));
	};
}

/** Replaces frames by timers. Several requests at once are called one frame apart. */
function createTimerFrames() {
	let planned = 0;
	return (callback: Callback): number => {
		const now = Date.now();
		const wait = Math.max(0, FRAME_MS - (now - planned));
		const time = now + wait;
		planned = time;
		return setTimeout(() => callback(time), wait) as unknown as number;
	};
}

installFrames(globalThis as unknown as Frames);

export const requestAnimationFrame = (callback: Callback) =>
	globalThis.requestAnimationFrame(callback);
export const cancelAnimationFrame = (id: number) =>
	globalThis.cancelAnimationFrame(id);
// biome-ignore lint/suspicious/noRedeclare: the module offers the global under its own name
export const requestNextAnimationFrame = (callback: Callback) =>
	globalThis.requestNextAnimationFrame(callback);
