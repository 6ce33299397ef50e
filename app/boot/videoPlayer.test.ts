/*
 * Takes the player through a failed and a successful preparation, and checks what each request for
 * a film gets.
 */
import context from "ambientbox";
import { afterEach, expect, test, vi } from "vitest";
import { fillConfiguration } from "../configuration";
import { openVideoPlayer } from "./videoPlayer";

afterEach(() => {
	delete window.plugins;
});

test("a film plays when the player is ready, and a player that failed is prepared again", () => {
	fillConfiguration();
	let [succeed, fail] = [() => {}, () => {}];
	const play = vi.fn();
	// Keeps the callbacks of the latest preparation, so the test decides when and how it ends.
	const init = vi.fn((_key, _account, ...answers) => {
		[succeed, fail] = answers;
	});
	window.plugins = { videoPlayer: { init, play, getPoster: vi.fn() } };
	openVideoPlayer(context, () => {});

	const done = vi.fn();
	context.brightcove?.play("6300000000001", undefined, done);
	expect(done).toHaveBeenCalledExactlyOnceWith(new Error("Plugin not ready"));
	// A failure is only noted; the next film starts the second preparation, and waits for it.
	fail();
	expect(init).toHaveBeenCalledOnce();
	context.brightcove?.play("6300000000001", undefined, done);
	expect(init).toHaveBeenCalledTimes(2);
	succeed();
	expect(play).toHaveBeenCalledExactlyOnceWith(
		"6300000000001",
		undefined,
		done,
	);
});
