import { $ } from "modelbase";
import type { Given } from "../BaseView";
import { debounceTrailing } from "../utils/debounce";
import hearTouchEnd from "../utils/hearTouchEnd";
import { type ElementSource, elementOf } from "./bars/contents";
import FoldingBar, { type FoldingBarOptions } from "./bars/FoldingBar";
import { steer, stopSteering } from "./bars/steer";
import "./ScrollBarView.css";

/** Folded, unfolded, or in between while a scroll settles. */
export type ScrollStatus = "scroll_up" | "scroll_down" | "scroll_incomplete";

export interface ScrollBarViewOptions extends FoldingBarOptions {
	/** Whether the bar follows a scroller. */
	scroll?: boolean;
	scrollElement?: ElementSource | null;
	/** The scroll position under which a bar at rest may be folded, in pixels. */
	scrollBounceRange?: number;
	initialStatus?: ScrollStatus;
	bounce?: "auto" | "on" | "off";
}

interface StatusOptions {
	silent?: boolean;
	/** Whether the content scrolls to where the status belongs. */
	execute?: boolean;
}

const SCROLL_END_MS = 50;

/**
 * A bar whose bottom row folds up into it while the page's content scrolls up, and
 * unfolds when the content comes back to its top. Raises "change:status" (status).
 */
export default class ScrollBarView<
	Options extends ScrollBarViewOptions = ScrollBarViewOptions,
> extends FoldingBar<Options> {
	static readonly STATUS_SCROLL_UP = "scroll_up";
	static readonly STATUS_SCROLL_DOWN = "scroll_down";
	static readonly STATUS_SCROLL_INCOMPLETE = "scroll_incomplete";

	declare options: FoldingBar<Options>["options"] &
		Given<ScrollBarViewOptions, "scrollBounceRange">;
	declare status: ScrollStatus;
	$scroller: JQuery | null = null;
	touchActive = false;
	scrollActive = false;
	#scroller: AbortController | undefined;
	#touch: AbortController | undefined;
	/** The scroll that the bar itself has under way. */
	#steering: symbol | undefined;
	/** Where it has left the content, which rests there however far the row is folded. */
	#leftAt: number | undefined;

	constructor(options?: Options) {
		super(options);
		const startsFolded = this.options.initialStatus === "scroll_up";
		this.status = startsFolded ? "scroll_up" : "scroll_down";
		this.onScrollStop = debounceTrailing(
			this.onScrollStop.bind(this),
			SCROLL_END_MS,
		);
		this.setScroller(this.options.scrollElement);
	}

	override defaults(): ScrollBarViewOptions {
		return {
			...super.defaults(),
			scroll: true,
			scrollElement: null,
			scrollBounceRange: 120,
			initialStatus: ScrollBarView.STATUS_SCROLL_DOWN,
			bounce: "auto",
		};
	}

	override className(): string {
		return `ui-navigation-bar ui-scroll-navigation-bar ${this.addClass()}`;
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (rendered) return this;
		const { scroll, initialStatus, scrollDownHeight } = this.options;
		if (scroll && initialStatus === "scroll_up") {
			this.$scroller?.scrollTop(scrollDownHeight);
			this.previousUpdatePercent = 1;
		}
		if (this.previousUpdatePercent) this.fold(this.previousUpdatePercent);
		return this;
	}

	/** Follows another scroller, or none. */
	setScroller(element?: ElementSource | null): void {
		if (!this.options.scroll) return;
		this.#scroller?.abort();
		const old = this.$scroller?.[0];
		if (old) stopSteering(old);
		const scroller = elementOf(element);
		this.$scroller = scroller ? $(scroller) : null;
		if (!scroller) return;
		this.#scroller = new AbortController();
		const options = { signal: this.#scroller.signal, passive: true };
		scroller.addEventListener("scroll", () => this.onScroll(), options);
		scroller.addEventListener("scroll", () => this.onScrollStop(), options);
		scroller.addEventListener(
			"touchstart",
			({ target }) => this.onTouchStart(target ?? scroller),
			options,
		);
	}

	override changeStatus(
		status: ScrollStatus,
		{ silent = false, execute = true }: StatusOptions = {},
	): void {
		if (status === this.status) return;
		this.status = status;
		if (status !== "scroll_incomplete") {
			const folded = status === "scroll_up";
			this.el.classList.toggle("scrolled-up", folded);
			this.el.classList.toggle("scrolled-down", !folded);
			const { scrollDownHeight } = this.options;
			if (execute) this.update(folded ? scrollDownHeight : 0, true);
		}
		if (!silent) this.trigger("change:status", status);
	}

	/**
	 * Folds the row as far as the content has moved: an offset is negative when it
	 * has gone up. With `force` the content itself scrolls to the offset, and the row
	 * follows it.
	 */
	update(offset: number, force = false): void {
		const scroller = this.$scroller?.[0];
		if (!scroller) return;
		const { scrollDownHeight } = this.options;
		const distance = Math.abs(force ? offset : Math.min(offset, 0));
		const fraction = Math.min(distance / scrollDownHeight, 1);
		if (fraction === this.previousUpdatePercent && !force) return;
		if (force) this.#steer(scroller, offset, fraction);
		else this.fold(fraction);
		this.previousUpdatePercent = fraction;
		const isPassing = this.#steering && !force;
		if (isPassing) return;
		if (distance === 0) {
			this.changeStatus("scroll_down", { execute: false });
		} else if (distance >= scrollDownHeight) {
			this.changeStatus("scroll_up", { execute: false });
		}
	}

	/** Leaves neither the row half folded nor, near the top, a gap above the content. */
	adjustPostition(): void {
		const position = this.#getPosition();
		const { bounce, scrollDownHeight, scrollBounceRange } = this.options;
		const rests = [0, scrollDownHeight, this.#leftAt].includes(position);
		if (this.#steering || rests) return;
		const fraction = this.previousUpdatePercent ?? 0;
		if (fraction > 0 && fraction < 1) {
			this.changeStatus("scroll_incomplete", { silent: true });
		}
		const isNearTop = position < scrollBounceRange;
		const unfoldedNearTop = this.status === "scroll_down" && isNearTop;
		if (Math.abs(position) < scrollDownHeight / 2) {
			this.changeStatus("scroll_down");
		} else if (
			this.status === "scroll_incomplete" ||
			(bounce !== "off" && unfoldedNearTop)
		) {
			this.changeStatus("scroll_up");
		} else if (bounce === "on" && this.status === "scroll_up" && isNearTop) {
			this.update(scrollDownHeight, true);
		}
	}

	/** The last step of a scroll by the bar itself can be heard after its end. */
	onScroll(): void {
		this.scrollActive = true;
		const position = this.#getPosition();
		if (position === this.#leftAt) return;
		this.#leftAt = undefined;
		this.update(-position);
	}

	onScrollStop(): void {
		this.scrollActive = false;
		if (!this.touchActive) this.adjustPostition();
	}

	onTouchStart(target: EventTarget = document): void {
		this.touchActive = true;
		this.#touch?.abort();
		this.#touch = new AbortController();
		hearTouchEnd(target, () => this.onTouchEnd(), this.#touch.signal);
	}

	onTouchEnd(): void {
		this.#touch?.abort();
		this.touchActive = false;
		if (!this.scrollActive) this.adjustPostition();
	}

	override onDestroy(): void {
		this.setScroller(null);
		this.#touch?.abort();
		super.onDestroy();
	}

	/** The position of the content; a screen can't reach every pixel exactly. */
	#getPosition(): number {
		const position = this.$scroller?.[0]?.scrollTop ?? 0;
		const { scrollDownHeight } = this.options;
		const isFolded = Math.abs(position - scrollDownHeight) < 1;
		return isFolded ? scrollDownHeight : position;
	}

	/**
	 * Scrolls the content, whose scroll events fold the row. Content too short to get
	 * there raises none, so the row takes its place at the end.
	 */
	#steer(scroller: HTMLElement, offset: number, fraction: number): void {
		const steering = Symbol("steering");
		this.#steering = steering;
		this.#leftAt = undefined;
		this.requestAnimationFrame(() => {
			steer(scroller, offset, (arrived) => {
				if (this.#steering === steering) this.#steering = undefined;
				if (!arrived) return;
				this.#leftAt = this.#getPosition();
				this.previousUpdatePercent = fraction;
				this.fold(fraction);
			});
		});
	}
}
