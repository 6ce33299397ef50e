import { $ } from "modelbase";
import type { Given } from "../BaseView";
import { debounceTrailing } from "../utils/debounce";
import listenToTouchEnd from "../utils/listenToTouchEnd";
import { type ElementSource, elementOf } from "./bars/contents";
import FoldingBar, { type FoldingBarOptions } from "./bars/FoldingBar";
import { scrollAnimated, stopScrollAnimation } from "./bars/scrollAnimated";
import "./ScrollBarView.css";

/** "scroll_up" is folded, "scroll_down" is unfolded, and "scroll_incomplete" is in between. */
export type ScrollStatus = "scroll_up" | "scroll_down" | "scroll_incomplete";

export interface ScrollBarViewOptions extends FoldingBarOptions {
	/** Whether the bar reacts to scrolling. */
	scroll?: boolean;
	scrollElement?: ElementSource | null;
	/** When the content stops nearer to its top than this, the bar can fold by itself. In pixels. */
	scrollBounceRange?: number;
	initialStatus?: ScrollStatus;
	bounce?: "auto" | "on" | "off";
}

interface StatusOptions {
	silent?: boolean;
	/** Whether the content scrolls to the position of the status. */
	execute?: boolean;
}

const SCROLL_END_MS = 50;

/**
 * A bar with a second row. The row folds into the bar when the content scrolls up, and unfolds
 * when the content is back at its top. Raises "change:status" (status).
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
	#scrollListeners: AbortController | undefined;
	#touchListeners: AbortController | undefined;
	/** Identifies the scroll that the bar has started. */
	#ownScroll: symbol | undefined;
	/**
	 * The position to which the bar itself has scrolled the content. The content stays there, even if
	 * the row is half folded.
	 */
	#ownPosition: number | undefined;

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

	/** Makes the bar follow another scroller, or none. */
	setScroller(element?: ElementSource | null): void {
		if (!this.options.scroll) return;
		this.#scrollListeners?.abort();
		const old = this.$scroller?.[0];
		if (old) stopScrollAnimation(old);
		const scroller = elementOf(element);
		this.$scroller = scroller ? $(scroller) : null;
		if (!scroller) return;
		this.#scrollListeners = new AbortController();
		const options = { signal: this.#scrollListeners.signal, passive: true };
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
	 * Folds the row as far as the content has scrolled. The offset is negative when the content
	 * has moved up. With `force` the content scrolls to the offset first, and the row follows.
	 */
	update(offset: number, force = false): void {
		const scroller = this.$scroller?.[0];
		if (!scroller) return;
		const { scrollDownHeight } = this.options;
		const distance = Math.abs(force ? offset : Math.min(offset, 0));
		const fraction = Math.min(distance / scrollDownHeight, 1);
		if (fraction === this.previousUpdatePercent && !force) return;
		if (force) this.#scrollAnimated(scroller, offset, fraction);
		else this.fold(fraction);
		this.previousUpdatePercent = fraction;
		const isPassing = this.#ownScroll && !force;
		if (isPassing) return;
		if (distance === 0) {
			this.changeStatus("scroll_down", { execute: false });
		} else if (distance >= scrollDownHeight) {
			this.changeStatus("scroll_up", { execute: false });
		}
	}

	/** Completes a half folded row, and closes a gap above the content near its top. */
	adjustPostition(): void {
		const position = this.#getPosition();
		const { bounce, scrollDownHeight, scrollBounceRange } = this.options;
		const rests = [0, scrollDownHeight, this.#ownPosition].includes(position);
		if (this.#ownScroll || rests) return;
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

	/** The last event of the bar's own scroll can come after its end. */
	onScroll(): void {
		this.scrollActive = true;
		const position = this.#getPosition();
		if (position === this.#ownPosition) return;
		this.#ownPosition = undefined;
		this.update(-position);
	}

	onScrollStop(): void {
		this.scrollActive = false;
		if (!this.touchActive) this.adjustPostition();
	}

	onTouchStart(target: EventTarget = document): void {
		this.touchActive = true;
		this.#touchListeners?.abort();
		this.#touchListeners = new AbortController();
		listenToTouchEnd(
			target,
			() => this.onTouchEnd(),
			this.#touchListeners.signal,
		);
	}

	onTouchEnd(): void {
		this.#touchListeners?.abort();
		this.touchActive = false;
		if (!this.scrollActive) this.adjustPostition();
	}

	override onDestroy(): void {
		this.setScroller(null);
		this.#touchListeners?.abort();
		super.onDestroy();
	}

	/**
	 * The scroll position. The browser rounds it to the pixels of the screen, so a difference of less
	 * than one pixel from `scrollDownHeight` is ignored.
	 */
	#getPosition(): number {
		const position = this.$scroller?.[0]?.scrollTop ?? 0;
		const { scrollDownHeight } = this.options;
		const isFolded = Math.abs(position - scrollDownHeight) < 1;
		return isFolded ? scrollDownHeight : position;
	}

	/**
	 * Scrolls the content, and the row follows its events. Short content can't scroll that far and
	 * raises no event, so the row is folded at the end in any case.
	 */
	#scrollAnimated(
		scroller: HTMLElement,
		offset: number,
		fraction: number,
	): void {
		const ownScroll = Symbol("ownScroll");
		this.#ownScroll = ownScroll;
		this.#ownPosition = undefined;
		this.requestAnimationFrame(() => {
			scrollAnimated(scroller, offset, (arrived) => {
				if (this.#ownScroll === ownScroll) this.#ownScroll = undefined;
				if (!arrived) return;
				this.#ownPosition = this.#getPosition();
				this.previousUpdatePercent = fraction;
				this.fold(fraction);
			});
		});
	}
}
