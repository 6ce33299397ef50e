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

/** In a browser: plays the films that come with the app, without an account. */
const browserPlayer: VideoPlayerPlugin = {
	init: (_policyKey, _accountId, ready) => ready(),
	play: (video, _options, done) => playInBrowser(String(video), done),
	getPoster: (_video, _options, done) => done(new Error("There is no poster")),
};

export function getVideoPlayer(): VideoPlayerPlugin {
	return plugin("videoPlayer") ?? browserPlayer;
}

/** The film closes when it ends, and when the customer leaves the full screen. */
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
	// An iPhone has a full screen of its own for films, with an event of its own.
	film.addEventListener("webkitendfullscreen", () => end());
	document.body.append(film);
	Promise.all([film.requestFullscreen?.(), film.play()]).catch(end);
}
