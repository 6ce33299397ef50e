import type { ViewStack } from "layerdeck";
import type { View } from "modelbase";
import listenToTouchEnd from "../utils/listenToTouchEnd";
import { transition, translate3d } from "../utils/style";
import MovablePage, { type PageViewOptions } from "./MovablePage";

/** The speed of a touch that ended at once, in pixels a millisecond. */
const MIN_SPEED = 0.1;
/** A finger that doesn't move still trembles by this distance. */
const TREMBLE_PX = 4;

type Axis = "horizontal" | "vertical";

interface Point {
	x: number;
	y: number;
}

/** A page that a finger can swipe away from the left edge. */
export default class SwipeablePage<
	Options extends PageViewOptions = PageViewOptions,
> extends MovablePage<Options> {
	viewstack: ViewStack | undefined;
	navigation: View | undefined;

	_swipeBackDeltaScreenX = 0;
	_swipeBackDeltaScreenY = 0;
	_swipeBackStartTime = 0;
	/** The direction of the gesture, after it was decided. */
	_swipeBackMoveDirection: Axis | undefined;
	/**
	 * True from the start of a swipe until the page is still again. No other swipe can begin
	 * meanwhile.
	 */
	_swipeBackStop = false;
	/**
	 * Where the finger caught the page, and where the page is now: the distance to the right of
	 * its place.
	 */
	#startX = 0;
	#x = 0;
	#edgeListeners: AbortController | undefined;
	#swipeListeners: AbortController | undefined;

	override onBeforePush(): void {
		super.onBeforePush();
		this._swipeBackStop = false;
		if (this.options.swipeBack !== true) return;
		this.#edgeListeners?.abort();
		this.#edgeListeners = new AbortController();
		const { signal } = this.#edgeListeners;
		// While the page moves in, a finger at the edge touches the stack beside it.
		const ground = this.viewstack?.el ?? this.el;
		ground.addEventListener(
			"touchstart",
			(event) => this.onSwipeBackTouchStart(event),
			{ signal, passive: true },
		);
		// In WebKit only a listener that existed before the touch can prevent scrolling.
		this.el.addEventListener("touchmove", () => {}, { signal, passive: false });
	}

	onSwipeBackTouchStart(event: TouchEvent): void {
		// A second finger doesn't change the swipe of the first.
		if (!event.timeStamp || this._swipeBackStop || !this.#isInFront()) return;
		const { x, y } = positionOf(event);
		this._swipeBackDeltaScreenX = x;
		this._swipeBackDeltaScreenY = y;
		this._swipeBackMoveDirection = undefined;
		if (!this.#isInZone(x, y) || this.viewport.width <= 0) return;
		this.pageStatus = "moving";
		this._swipeBackStop = true;
		this._swipeBackStartTime = event.timeStamp;
		this.#followFinger(event.target ?? this.el);
		this.#startX = this.#x = this.hold();
		this.el.classList.add(...this.#swipeClasses());
	}

	onSwipeBackTouchMove(event: TouchEvent): void {
		const way = this.#measure(event);
		const isSwipe = this.#decideDirection(way);
		if (isSwipe === undefined) return;
		if (!isSwipe) {
			this.#slideBack();
			return;
		}
		// Neither a list nor a row nor the browser's history gets the movement.
		event.stopPropagation();
		if (event.cancelable) event.preventDefault();
		if (!this.#isInFront()) return;
		const { width } = this.viewport;
		this.#x = Math.min(Math.max(this.#startX + way.x, 0), width);
		const gone = Math.round((100 * this.#x * 10) / width) / 10;
		this.#moveFollowers(100 - gone, false);
		translate3d(this.el, this.#x, 0, 0);
	}

	/**
	 * Closes the page when it was released fast enough or beyond the middle. Otherwise it slides
	 * back.
	 */
	onSwipeBackTouchEnd(event: TouchEvent): void {
		if (!event.timeStamp) return;
		const { swipeBackVelocityLimit = 0 } = this.options;
		const way = this.#measure(event);
		const speed =
			way.x / (event.timeStamp - this._swipeBackStartTime) || MIN_SPEED;
		const isPastMiddle = positionOf(event).x > this.viewport.width / 2;
		const isFast = speed >= swipeBackVelocityLimit;
		if (this.#decideDirection(way) && (isPastMiddle || isFast)) this.#leave();
		else this.#slideBack();
	}

	override onDestroy(): void {
		this.#edgeListeners?.abort();
		this.#swipeListeners?.abort();
		super.onDestroy();
	}

	#followFinger(target: EventTarget): void {
		this.#swipeListeners?.abort();
		this.#swipeListeners = new AbortController();
		const { signal } = this.#swipeListeners;
		document.addEventListener(
			"touchmove",
			(event) => this.onSwipeBackTouchMove(event),
			{ signal, passive: false, capture: true },
		);
		listenToTouchEnd(
			target,
			(event) => this.onSwipeBackTouchEnd(event),
			signal,
		);
	}

	#measure(event: TouchEvent): Point {
		const { x, y } = positionOf(event);
		return {
			x: x - this._swipeBackDeltaScreenX,
			y: y - this._swipeBackDeltaScreenY,
		};
	}

	/**
	 * Whether the gesture moves the page. The larger part of the first movement decides. A
	 * movement to the left, or up, counts as the other direction.
	 */
	#decideDirection({ x, y }: Point): boolean | undefined {
		const wanted = this.options.swipeBackDirection ?? "horizontal";
		const other = wanted === "horizontal" ? "vertical" : "horizontal";
		const [along, across] = wanted === "horizontal" ? [x, y] : [y, x];
		if (!this._swipeBackMoveDirection) {
			if (Math.hypot(x, y) < TREMBLE_PX) return undefined;
			this._swipeBackMoveDirection = along > Math.abs(across) ? wanted : other;
		}
		return this._swipeBackMoveDirection === wanted;
	}

	/** Closes the top page. It can be another one that came above this one during the swipe. */
	#leave(): void {
		const top = this.viewstack?.getViewActive();
		if (this.#isInFront()) this.#moveFollowers(0, true);
		this.#endSwipe(this.options.duration);
		if (top instanceof SwipeablePage && top.options.swipeBack === true) {
			this.viewstack?.popView(top, { animated: true, delay: true });
		}
		// A stack doesn't close its last page.
		if (this.#isInFront()) this.#slideBack();
	}

	#slideBack(): void {
		const { duration = 0 } = this.options;
		if (this.#x === 0 || !this.#isInFront()) {
			this.#endSwipe();
			return;
		}
		this.#moveFollowers(100, true);
		transition(this.el, `transform ${duration}ms`);
		translate3d(this.el, 0, 0, 0);
		this.#endSwipe(duration, () => transition(this.el, ""));
	}

	/** Ends the swipe. The next one can begin when the page is still again. */
	#endSwipe(durationMs = 0, done = () => {}): void {
		this.#swipeListeners?.abort();
		this.pageStatus = "normal";
		this._swipeBackMoveDirection = undefined;
		const finish = () => {
			done();
			this._swipeBackStop = false;
			this.el.classList.remove(...this.#swipeClasses());
		};
		if (durationMs > 0) setTimeout(finish, durationMs);
		else finish();
	}

	#isInFront(): boolean {
		return !this.viewstack || this.viewstack.getViewActive() === this;
	}

	/** Moves the bars and the page below together with this page. */
	#moveFollowers(percentage: number, animated: boolean): void {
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

function positionOf(event: TouchEvent): Point {
	const touch = event.changedTouches?.[0];
	return { x: touch?.pageX ?? 0, y: touch?.pageY ?? 0 };
}
