/*
 * Runs `CodeReader` against fake cameras that are connected as plugins, with fake timers and the
 * app's pause and resume events. The cache is new for each test because it holds the customer's
 * answer about the camera, which would otherwise suppress the question in the next test.
 */
import context from "ambientbox";
import { Cache } from "stashbox";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { AndroidCamera, Camera } from "../../../../../tests/support/Camera";
import { useApp } from "../../../../../tests/support/useApp";
import CodeReader from "./CodeReader";

const texts = { prepare: () => "No camera", read: () => "No code" };
const done = vi.fn();

useApp({ shop: "none", restart: true });

beforeEach(() => {
	vi.useFakeTimers();
	done.mockClear();
	context.cache = new Cache();
});

afterEach(() => {
	delete window.plugins;
	vi.useRealTimers();
});

function connect<Kind extends Camera>(camera: Kind): Kind {
	window.plugins = { cameraScanner: camera };
	return camera;
}

/**
 * Sends the app to the background ("pause") or back to the front ("resume"), and waits a moment.
 */
async function tell(event: "pause" | "resume"): Promise<void> {
	context.pubsub.trigger(event);
	// 100 ms is well past the 25 ms that `stop` waits before it gives the camera back.
	await vi.advanceTimersByTimeAsync(100);
}

test.each([true, false])(
	"an Android phone asks once whether the app may use the camera (allowed: %s)",
	async (isAllowed) => {
		const camera = connect(new AndroidCamera());
		camera.isAllowed = isAllowed;
		const reader = new CodeReader(texts);
		reader.start("ITF", done);
		// Coming back to the front must not raise the question a second time, whatever the answer
		// was.
		await tell("resume");
		expect(camera.questions).toBe(1);
		expect(camera.isOn).toBe(isAllowed);
		reader.stop();
	},
);

test("a reader gives back only its own camera, and reads on when the app comes back", async () => {
	const camera = connect(new Camera());
	const reader = new CodeReader(texts);
	reader.start("ITF", done);
	// This reader never started, so its `stop` returns early and the first reader keeps the
	// camera.
	new CodeReader(texts).stop();
	await vi.advanceTimersByTimeAsync(100);
	expect(camera.isOn).toBe(true);
	await tell("pause");
	expect(camera.isOn).toBe(false);
	// Resuming repeats the interrupted reading with the same `done`, without another `start`.
	await tell("resume");
	camera.read("123");
	expect(done.mock.calls).toEqual([[null, "123"]]);
	reader.stop();
	// `stop` has dropped the reading and the listeners, so this resume must not turn the camera
	// on.
	await tell("resume");
	expect(camera.isOn).toBe(false);
});
