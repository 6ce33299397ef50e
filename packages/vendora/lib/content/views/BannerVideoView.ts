/*
 * Shows a still with a play icon and an optional heading, all inside one button, and hands the
 * film's id to the player in the context on a tap. The still is made in the constructor, so it
 * starts to load before the first render puts it in its frame. Without a player, a tap does
 * nothing.
 */
import context from "ambientbox";
import type { EventTable } from "modelbase";
import { l } from "../../core/country/localizations";
import { newDiv, newElement } from "../../core/helpers/dom";
import BannerView, { type BannerViewOptions } from "./BannerView";
import "./BannerVideoView.css";

/**
 * The error comes first; a call without one means success.
 */
type Done = (error?: unknown, answer?: unknown) => void;

export interface VideoPlayer {
	/** Whether it is ready to play. */
	ready: boolean;
	play(video: unknown, options?: unknown, done?: Done): void;
	getPoster(video: unknown, options?: unknown, done?: Done): void;
}

declare module "ambientbox" {
	// Adds the player to the type of the shared context. It is optional, so callers have to allow
	// for its absence.
	interface Context {
		brightcove?: VideoPlayer;
	}
}

/** A picture of a film. A tap plays the film. */
export default class BannerVideoView extends BannerView {
	constructor(options: BannerViewOptions) {
		super(options);
		this.debounce("onClick");
		const size = "normal";
		const still = this.createImageViewFromAttribute("imageUrl", { size });
		this.addImageView("imageView", still);
	}

	/**
	 * A getter, because the element is made during super(), when a field of this class would not
	 * be set yet.
	 */
	override get tagName(): string {
		return "button";
	}

	override events(): EventTable {
		return { click: "onClick" };
	}

	override onRender(rendered: boolean): void {
		const still = this.getSubView("imageView");
		// Rendering again would add a second frame.
		if (rendered || !still) return;
		const frame = newDiv({ className: "banner-video-still" }, this.el);
		this.showSubView("imageView", still, frame);
		newElement("i", { className: "banner-video-play" }, frame);
		const textContent = this.model.getText("text");
		if (textContent)
			newElement("h2", { className: "heading", textContent }, this.el);
	}

	/** The player's own words are for developers. */
	onClick(): void {
		const { brightcove, pubsub } = context;
		brightcove?.play(this.model.getText("videoId"), undefined, (error) => {
			if (error)
				pubsub.trigger("error", new Error(l("SERVER_ERROR->UNKNOWN_ERROR")));
		});
	}
}
