import { getVideoPlayer } from "platform/videoPlayer";
import type { Middleware } from "routeworks";
import type { VideoPlayer } from "vendora";

type Operation = VideoPlayer["play"];

/** Puts the player of films in place; what is asked of it too early is told so. */
export const openVideoPlayer: Middleware = (context, next) => {
	const player = getVideoPlayer();
	const whenReady =
		(name: "play" | "getPoster"): Operation =>
		(video, options, done = () => {}) => {
			if (context.brightcove?.ready) player[name](video, options, done);
			else done(new Error("Plugin not ready"));
		};
	const brightcove = {
		ready: false,
		play: whenReady("play"),
		getPoster: whenReady("getPoster"),
	};
	context.brightcove = brightcove;
	const { BRIGHTCOVE_POLICY_KEY, BRIGHTCOVE_ACCOUNT_ID } = env;
	player.init(
		BRIGHTCOVE_POLICY_KEY,
		BRIGHTCOVE_ACCOUNT_ID,
		() => {
			brightcove.ready = true;
		},
		() => {
			brightcove.ready = false;
		},
	);
	next();
};
