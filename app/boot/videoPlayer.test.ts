import context from "ambientbox";
import { afterEach, expect, test, vi } from "vitest";
import { fillConfiguration } from "../configuration";
import { openVideoPlayer } from "./videoPlayer";

afterEach(() => {
	delete window.plugins;
});

test("a film plays once the player is ready, and not before", () => {
	fillConfiguration();
	let ready = () => {};
	const play = vi.fn();
	const init = vi.fn((_key, _account, isReady) => {
		ready = isReady;
	});
	window.plugins = { videoPlayer: { init, play, getPoster: vi.fn() } };
	openVideoPlayer(context, () => {});

	const done = vi.fn();
	context.brightcove?.play("6300000000001", undefined, done);
	expect(done).toHaveBeenCalledExactlyOnceWith(new Error("Plugin not ready"));
	ready();
	context.brightcove?.play("6300000000001", undefined, done);
	expect(play).toHaveBeenCalledExactlyOnceWith(
		"6300000000001",
		undefined,
		done,
	);
});
