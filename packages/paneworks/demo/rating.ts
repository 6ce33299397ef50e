import RateView from "../lib/RateView";
import YoutubePlayerView from "../lib/YoutubePlayerView";

export const title = "Rating and video";

/**
 * The character of the second star is drawn as text, so that the style can colour a half of
 * it.
 */
const chars = { empty: "☆", half: "★\uFE0E", full: "★" };

export function show(stage: HTMLElement): void {
	for (const options of [{ rate: 0 }, { rate: 3.4 }, { rate: 4, edit: true }]) {
		const row = document.createElement("p");
		row.append(new RateView({ chars, ...options }).render().el);
		stage.append(row);
	}
	stage.append(new YoutubePlayerView().render().el);
}
