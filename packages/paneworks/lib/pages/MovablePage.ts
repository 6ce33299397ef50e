import context from "ambientbox";
import type { MoveKind, ViewStack } from "layerdeck";
import type { View } from "modelbase";
import BaseView, { type BaseViewOptions } from "../BaseView";
import animate from "../utils/animate";
import { toMoveTime } from "../utils/moveTime";
import {
	scaleAndTranslate3d,
	styleOf,
	transition,
	translate3d,
	write,
} from "../utils/style";
import { fadeUp, pushLeft, type Transition, zoomIn } from "./transitions";

export type PageAnimation = "push_left" | "zoom_in" | "fade_up";

export interface PageViewOptions extends BaseViewOptions {
	swipeBack?: boolean;
	/** Whether the page moves in and out. */
	animated?: boolean;
	/** The time of each movement, in milliseconds. */
	duration?: number;
	/** The wait between the end of the movement and the first render, in milliseconds. */
	deltaPageRender?: number;
	viewstack?: ViewStack;
	navigation?: View | null;
	swipeBackDirection?: "horizontal" | "vertical";
	swipeBackClassName?: string;
	/** The area in which a swipe can start, in pixels. */
	swipeBackBoundaryLeft?: number;
	swipeBackBoundaryTop?: number;
	swipeBackBoundaryWidth?: number;
	swipeBackBoundaryHeight?: number;
	/** The least speed at which a released swipe closes the page, in pixels a millisecond. */
	swipeBackVelocityLimit?: number;
	pageAnimation?: PageAnimation;
}

declare module "../utils/getContextOptions" {
	interface KitOptions {
		PageView: PageViewOptions;
	}
}

declare module "ambientbox" {
	interface Context {
		/** The navigation view of pages without a state. */
		navigation?: View;
	}
}

/** A page that moves in and out, by itself or with a finger. */
export default class MovablePage<
	Options extends PageViewOptions = PageViewOptions,
> extends BaseView<Options> {
	static readonly ANIMATION_PUSH_LEFT = "push_left";
	static readonly ANIMATION_ZOOM_IN = "zoom_in";
	static readonly ANIMATION_FADE_UP = "fade_up";

	/** Where the page was last put without an animation, in percent. -1 before that. */
	_oldPercent = -1;
	viewport = getViewport();
	pageStatus: "normal" | "moving" = "normal";
	#cancelAnimation = () => {};

	override preinitialize(options: PageViewOptions): void {
		super.preinitialize(options);
		this.options.duration = toMoveTime(this.options.duration);
	}

	override defaults(): PageViewOptions {
		return {
			...super.defaults(),
			swipeBack: true,
			animated: true,
			duration: 300,
			deltaPageRender: 100,
			viewstack: this.getState()?.get("viewstack") ?? context.viewstack,
			navigation: this.getState()?.get("navigation") ?? context.navigation,
			swipeBackDirection: "horizontal",
			swipeBackClassName: "swipe-back",
			swipeBackBoundaryLeft: 0,
			swipeBackBoundaryTop: 0,
			swipeBackBoundaryWidth: 40,
			swipeBackBoundaryHeight: getViewport().height,
			swipeBackVelocityLimit: 0.4,
			pageAnimation: MovablePage.ANIMATION_PUSH_LEFT,
		};
	}

	override kitName() {
		return "PageView" as const;
	}

	/** Undefined when the page doesn't move. */
	getAnimationPushDuration(): number | undefined {
		return this.options.animated ? this.options.duration : undefined;
	}

	getAnimationPopDuration(): number | undefined {
		return this.options.duration || undefined;
	}

	/** Moves the page with an animation, or puts it at once where a finger holds it. */
	move(percentage: number, kind: MoveKind, animated: boolean): this {
		if (!this.options.animated) return this;
		switch (this.options.pageAnimation) {
			case "push_left":
				this.movePushLeft(percentage, kind, animated);
				break;
			case "zoom_in":
				this.moveZoomIn(percentage, kind, animated);
				break;
			case "fade_up":
				this.moveFadeUp(percentage, kind, animated);
				break;
		}
		return this;
	}

	movePushLeft(percentage: number, kind: MoveKind, animated: boolean): void {
		this.#startTransition(pushLeft, percentage, kind, animated);
	}

	moveZoomIn(percentage: number, kind: MoveKind, animated: boolean): void {
		this.#startTransition(zoomIn, percentage, kind, animated);
	}

	moveFadeUp(percentage: number, kind: MoveKind, animated: boolean): void {
		this.#startTransition(fadeUp, percentage, kind, animated);
	}

	/** Puts the page where it begins to move in. Only a page that slides can be swiped back. */
	onBeforePush(): void {
		const { animated, pageAnimation } = this.options;
		const slides = pageAnimation === "push_left";
		const isKnown =
			slides || pageAnimation === "zoom_in" || pageAnimation === "fade_up";
		if (isKnown && !slides) this.options.swipeBack = false;
		if (!animated || !isKnown) return;
		write(styleOf(this.el), "backfaceVisibility", "hidden");
		if (slides) {
			translate3d(this.el, "100%", 0, 0, true);
			return;
		}
		const factor = pageAnimation === "zoom_in" ? 0.8 : "40%";
		scaleAndTranslate3d(this.el, factor, 0, 0, 0, true);
		this.el.style.opacity = "0";
	}

	/**
	 * Stops the movement where the page is now, and returns its distance to the right of its
	 * place.
	 */
	protected hold(): number {
		this.#cancelAnimation();
		const { transform } = getComputedStyle(this.el);
		const { m41: x } = new DOMMatrixReadOnly(transform);
		transition(this.el, "");
		translate3d(this.el, x, 0, 0, true);
		return x;
	}

	#startTransition(
		step: Transition,
		percentage: number,
		kind: MoveKind,
		animated: boolean,
	): void {
		const { start, end, timing, easing } = step(percentage, kind);
		this.#cancelAnimation();
		if (animated) {
			const followed = this._oldPercent !== -1;
			this.#cancelAnimation = animate(this.el, {
				start: followed ? { ...start, transform: undefined } : start,
				end: { ...end },
				duration: `${this.options.duration}ms`,
				timing,
			});
			return;
		}
		transition(this.el, "");
		this._oldPercent = percentage;
		if (easing) this.el.style.opacity = String(easing(percentage / 100));
		write(styleOf(this.el), "transform", end.transform);
	}
}

function getViewport(): { width: number; height: number } {
	return context.device?.getViewport() ?? { width: 0, height: 0 };
}
