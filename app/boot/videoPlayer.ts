import { getVideoPlayer } from "platform/videoPlayer";
import type { Middleware } from "routeworks";
import type { VideoPlayer } from "vendora";

type Operation = VideoPlayer["play"];

/**
 * Prepares the player of films. A film that is asked for before the player has answered gets
 * an error. A player that couldn't be prepared is prepared again for the next film.
 */
export const openVideoPlayer: Middleware = (context, next) => {
	const player = getVideoPlayer();
	let hasFailed = false;
	const prepare = (done: (isReady: boolean) => void) => {
		hasFailed = false;
		const finish = (isReady: boolean) => () => {
			brightcove.ready = isReady;
			hasFailed = !isReady;
			done(isReady);
		};
		const { BRIGHTCOVE_POLICY_KEY: key, BRIGHTCOVE_ACCOUNT_ID: account } = env;
		player.init(key, account, finish(true), finish(false));
	};
	const whenReady =
		(name: "play" | "getPoster"): Operation =>
		(video, options, done = () => {}) => {
			const run = (isReady: boolean) => {
				if (isReady) player[name](video, options, done);
				else done(new Error("Plugin not ready"));
			};
			if (hasFailed) prepare(run);
			else run(brightcove.ready);
		};
	const brightcove = {
		ready: false,
		play: whenReady("play"),
		getPoster: whenReady("getPoster"),
	};
	context.brightcove = brightcove;
	prepare(() => {});
	next();
};
