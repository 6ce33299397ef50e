/*
 * Checks which addresses yield a video code, and which video the frame ends up with after several
 * loads. The code is read at once, while the `src` attribute changes only in an animation frame,
 * so the second test waits for frames.
 */
import { expect, test } from "vitest";
import { requestNextAnimationFrame } from "./utils/requestAnimationFrame";
import YoutubePlayerView from "./YoutubePlayerView";

const code = "aB3_dE-7hI9";

function frames(): Promise<void> {
	return new Promise((resolve) => requestNextAnimationFrame(() => resolve()));
}

// A code has exactly 11 characters: `extra` is cut off, and `short` is too short to match.
test.each([
	[`https://www.youtube.com/watch?app=desktop&v=${code}&t=30s`, code],
	[`https://YouTube.com/embed/${code}?rel=0`, code],
	[`https://www.youtube.com/v/${code}`, code],
	[`https://www.youtube.com/user/calvory/u/${code}`, code],
	[`https://youtu.be/${code}extra`, code],
	["https://youtu.be/short", null],
	[`https://example.com/watch?v=${code}`, null],
	["", null],
])("the video of %s is %s", (address, found) => {
	expect(new YoutubePlayerView().load(address).getCode()).toBe(found);
});

/** The iframe isn't in the document, so it loads nothing. */
test("the last video stays until there is an address with another one", async () => {
	const player = new YoutubePlayerView({ src: "https://youtu.be/aaaaaaaaaaa" });
	player.render();
	await frames();
	player.load("https://youtu.be/bbbbbbbbbbb");
	// This cancels the frame that the load before it requested.
	player.load(`https://youtu.be/${code}`);
	await frames();
	player.load("https://example.com");
	await frames();
	expect(player.el.getAttribute("src")).toBe(
		`https://www.youtube.com/embed/${code}?rel=0&showinfo=0`,
	);
});
