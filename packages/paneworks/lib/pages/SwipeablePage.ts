import type { ViewStack } from "layerdeck";
import type { View } from "modelbase";
import { transition, translate3d } from "../utils/style";
import MovablePage, { type PageViewOptions } from "./MovablePage";

/** The speed of a touch that ended as soon as it began, in pixels a millisecond. */
const STILL_SPEED = 0.1;

type Axis = "horizontal" | "vertical";

/** A page that a finger can take away from the left edge. */
export default class SwipeablePage<
	Options extends PageViewOptions = PageViewOptions,
> extends MovablePage<Options> {
	viewstack: ViewStack | undefined;
	navigation: View | undefined;

	_swipeBackDeltaScreenX = 0;
	_swipeBackDeltaScreenY = 0;
	_swipeBackStartTime = 0;
	/** The axis that the gesture was judged to follow. */
	_swipeBackMoveDirection: Axis | undefined;
	/** From the start of a swipe until it has settled: no other may begin. */
	_swipeBackStop = false;
	#edge: AbortController | undefined;
	#swipe: AbortController | undefined;

	override onBeforePush(): void {
		super.onBeforePush();
		this._swipeBackStop = false;
		if (this.options.swipeBack !== true) return;
		this.#edge?.abort();
		this.#edge = new AbortController();
		this.el.addEventListener(
			"touchstart",
			(event) => this.onSwipeBackTouchStart(event),
			{ signal: this.#edge.signal, passive: true },
		);
	}

	onSwipeBackTouchStart(event: TouchEvent): void {
		// A second finger changes nothing about the swipe of the first.
		if (!event.timeStamp || this._swipeBackStop) return;
		const { x, y } = positionOf(event);
		this._swipeBackDeltaScreenX = x;
		this._swipeBackDeltaScreenY = y;
		this._swipeBackMoveDirection = undefined;
		if (!this.#isInZone(x, y) || this.viewport.width <= 0) return;
		this.pageStatus = "moving";
		this._swipeBackStop = true;
		this._swipeBackStartTime = event.timeStamp;
		this.#followFinger();
		transition(this.el, "");
		this.el.classList.add(...this.#swipeClasses());
	}

	onSwipeBackTouchMove(event: TouchEvent): void {
		const { x, y } = positionOf(event);
		const { width, height } = this.viewport;
		const dx = clamp(x - this._swipeBackDeltaScreenX, width);
		const dy = clamp(y - this._swipeBackDeltaScreenY, height);
		const wanted = this.options.swipeBackDirection ?? "horizontal";
		const other = wanted === "horizontal" ? "vertical" : "horizontal";
		const distance = wanted === "horizontal" ? dx : dy;
		if (distance === 0 || this._swipeBackMoveDirection === other) {
			this._swipeBackMoveDirection = other;
			return;
		}
		event.stopPropagation();
		const gone = Math.round((100 * dx * 10) / width) / 10;
		this.#tellFollowers(100 - gone, false);
		translate3d(this.el, dx, 0, 0);
	}

	/** Pops the page when it was thrown or let go beyond the middle; else it slides back. */
	onSwipeBackTouchEnd(event: TouchEvent): void {
		if (!event.timeStamp) return;
		const { duration = 0, swipeBackVelocityLimit = 0 } = this.options;
		const { x } = positionOf(event);
		const distance = Math.abs(x - this._swipeBackDeltaScreenX);
		const time = event.timeStamp - this._swipeBackStartTime;
		const speed = distance / time || STILL_SPEED;
		const leaves =
			speed >= swipeBackVelocityLimit || x > this.viewport.width / 2;
		this.pageStatus = "normal";
		this._swipeBackMoveDirection = undefined;
		this.#tellFollowers(leaves ? 0 : 100, true);
		if (!leaves) {
			transition(this.el, `transform ${duration}ms`);
			translate3d(this.el, 0, 0, 0);
		}
		this.#swipe?.abort();
		if (leaves) this.viewstack?.popView(this, { animated: true, delay: true });
		setTimeout(() => {
			if (!leaves) transition(this.el, "");
			this._swipeBackStop = false;
			this.el.classList.remove(...this.#swipeClasses());
		}, duration);
	}

	override onDestroy(): void {
		this.#edge?.abort();
		this.#swipe?.abort();
		super.onDestroy();
	}

	#followFinger(): void {
		this.#swipe?.abort();
		this.#swipe = new AbortController();
		const { signal } = this.#swipe;
		const end = (event: TouchEvent) => this.onSwipeBackTouchEnd(event);
		document.addEventListener(
			"touchmove",
			(event) => this.onSwipeBackTouchMove(event),
			{ signal },
		);
		document.addEventListener("touchend", end, { signal });
		document.addEventListener("touchcancel", end, { signal });
	}

	/** The bars above the stack and the page beneath move along. */
	#tellFollowers(percentage: number, animated: boolean): void {
		const navigation = this.navigation as Partial<ViewStack> | undefined;
		navigation?.onSwipeBack?.(percentage, animated);
		this.viewstack?.onSwipeBack(percentage, animated);
	}

	#isInZone(x: number, y: number): boolean {
		const {
			swipeBackBoundaryLeft: left = 0,
			swipeBackBoundaryTop: top = 0,
			swipeBackBoundaryWidth: width = 0,
			swipeBackBoundaryHeight: height = 0,
		} = this.options;
		return x >= left && x <= left + width && y >= top && y <= top + height;
	}

	#swipeClasses(): string[] {
		return this.options.swipeBackClassName?.split(" ").filter(Boolean) ?? [];
	}
}

function positionOf(event: TouchEvent): { x: number; y: number } {
	const touch = event.changedTouches?.[0];
	return { x: touch?.pageX ?? 0, y: touch?.pageY ?? 0 };
}

function clamp(distance: number, limit: number): number {
	return Math.min(Math.max(distance, 0), limit);
}
