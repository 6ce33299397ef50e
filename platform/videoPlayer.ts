import { plugin } from "./bridge";

type Done = (error?: unknown, answer?: unknown) => void;

/** Plays films of the video platform over the whole screen. */
interface VideoPlayerPlugin {
	init(
		policyKey: string,
		accountId: string,
		ready: () => void,
		failed: (reason: unknown) => void,
	): void;
	play(video: unknown, options: unknown, done: Done): void;
	getPoster(video: unknown, options: unknown, done: Done): void;
}

declare module "./bridge" {
	interface Plugins {
		videoPlayer: VideoPlayerPlugin;
	}
}

/** A browser plays the films that lie beside the app, and needs no leave for it. */
const browserPlayer: VideoPlayerPlugin = {
	init: (_policyKey, _accountId, ready) => ready(),
	play: (video, _options, done) => playInBrowser(String(video), done),
	getPoster: (_video, _options, done) => done(new Error("There is no poster")),
};

export function getVideoPlayer(): VideoPlayerPlugin {
	return plugin("videoPlayer") ?? browserPlayer;
}

/** The film goes when it has ended, or when somebody leaves the full screen. */
function playInBrowser(name: string, done: Done): void {
	const film = document.createElement("video");
	const end = (error?: unknown) => {
		if (!film.isConnected) return;
		film.remove();
		done(error);
	};
	film.src = `films/${encodeURIComponent(name)}.webm`;
	film.controls = true;
	film.onerror = () => end(new Error("The film can't be played"));
	film.onended = () => end();
	film.onfullscreenchange = () => {
		if (document.fullscreenElement !== film) end();
	};
	// An iPhone fills the screen by itself, and says so in its own way.
	film.addEventListener("webkitendfullscreen", () => end());
	document.body.append(film);
	Promise.all([film.requestFullscreen?.(), film.play()]).catch(end);
}
