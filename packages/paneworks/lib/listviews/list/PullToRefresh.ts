import BaseView from "../../BaseView";
import { setContent } from "../../utils/html";
import { transition, translate3d } from "../../utils/style";
import type ListView from "../ListView";
import createBox from "./createBox";

/** A view in the indicator can show the beginning and the end of a refresh. */
type RefreshContent = BaseView & {
	onRefreshStart?(): void;
	onRefreshComplete?(ok: boolean): void;
};

const RETURN_MS = 300;
const RETURN = `transform ${RETURN_MS}ms ease-out`;
/** After this distance the indicator moves less than the finger. */
const FREE_PULL_PX = 100;
/** After this distance the finger pulls the indicator, and doesn't scroll. */
const OVERSCROLL_PX = 10;

/** Handles the pull at the top of a list, and its indicator. */
export default class PullToRefresh {
	readonly #list: ListView;
	#indicator: HTMLElement | undefined;
	#progress = 0;
	#isShown = false;
	#isTouched = false;
	#hideTimer: ReturnType<typeof setTimeout> | undefined;

	constructor(list: ListView) {
		this.#list = list;
	}

	/** Creates the indicator just above the content. */
	createIndicator(): HTMLElement {
		const {
			pullToRefreshClass,
			pullToRefreshSize: size,
			pullToRefreshContent,
			pullToRefreshWithOverscroll,
		} = this.#list.options;
		const indicator = createBox(pullToRefreshClass);
		indicator.style.cssText = `position: absolute; top: 0; left: 0; height: ${size}px; margin-top: -${size}px`;
		indicator.classList.toggle("floating", pullToRefreshWithOverscroll);
		indicator.ariaHidden = "true";
		if (pullToRefreshContent instanceof BaseView) {
			indicator.append(pullToRefreshContent.el);
			pullToRefreshContent.render();
		} else {
			setContent(indicator, pullToRefreshContent);
		}
		// A text is shown as a ring. Other content replaces the ring.
		indicator.classList.toggle("ring", indicator.childElementCount === 0);
		this.#indicator = indicator;
		return indicator;
	}

	/** Called when a touch begins. */
	start(): void {
		const list = this.#list;
		list.overscrollX = 0;
		list.overscrollY = 0;
		list.isOverscrolling = false;
		this.#isTouched = true;
	}

	/**
	 * Called for each movement. The first one decides whether the browser scrolls during this
	 * touch.
	 */
	follow(event: MouseEvent | TouchEvent): void {
		this.#measure(event);
		if (!this.#list.isOverscrolling && !this.#list.isRefreshing) return;
		if (event.cancelable) event.preventDefault();
		event.stopPropagation();
	}

	/** Called when the touch ends. Refreshes the list when it was pulled far enough. */
	end(): void {
		const list = this.#list;
		list.isOverscrolling = false;
		this.#isTouched = false;
		if (!list.options.pullToRefresh || list.isRefreshing) return;
		if (this.#getProgress() > 1) list.pullToRefresh();
		else list.hidePullToRefresh();
	}

	/** Shows the indicator while the collection refreshes. */
	refresh(onRefresh: (done: (ok?: boolean) => void) => void): void {
		const list = this.#list;
		const content = list.options.pullToRefreshContent;
		const view =
			content instanceof BaseView ? (content as RefreshContent) : null;
		list.isRefreshing = true;
		list.el.ariaBusy = "true";
		list.showPullToRefresh();
		list.pause();
		view?.onRefreshStart?.();
		onRefresh((ok = true) => {
			view?.onRefreshComplete?.(Boolean(ok));
			list.isRefreshing = false;
			list.el.ariaBusy = null;
			list.resume();
			list.hidePullToRefresh();
		});
	}

	/** Moves the indicator to its place during a refresh. */
	show(): void {
		const { pullToRefreshWithOverscroll, pullToRefreshSize } =
			this.#list.options;
		this.#move(pullToRefreshSize, pullToRefreshWithOverscroll ? RETURN : "");
	}

	hide(): void {
		if (!this.#isShown) return;
		clearTimeout(this.#hideTimer);
		this.#hideTimer = setTimeout(() => this.#move(0, RETURN), RETURN_MS);
	}

	/** Moves the indicator with the finger. */
	place(): void {
		const pull = Math.max(0, this.#list.overscrollY);
		const isFree = pull <= FREE_PULL_PX;
		this.#move(isFree ? pull : Math.sqrt(FREE_PULL_PX * pull), "");
	}

	/** Shows how much of the necessary distance was pulled. */
	showProgress(): void {
		const progress = Math.min(1, Math.max(0, this.#getProgress()));
		if (progress === this.#progress) return;
		this.#progress = progress;
		this.#indicator?.style.setProperty("--pulled", String(progress));
	}

	destroy(): void {
		clearTimeout(this.#hideTimer);
	}

	/** Measures the pull. A list that scrolls again isn't pulled any more. */
	#measure(event: MouseEvent | TouchEvent): void {
		const list = this.#list;
		const { pullToRefresh, pullToRefreshWithOverscroll } = list.options;
		const measures = pullToRefresh && pullToRefreshWithOverscroll;
		if (!measures || !this.#isTouched || list.isRefreshing) return;
		if (list.y && !list.overscrollY) return;
		const { y } = list.normalizeEvent(event);
		const pull = y - list.touchY + list.touchStartedAtScrollY;
		list.overscrollY = list.y ? 0 : pull;
		list.updatePullToRefreshOverscrollPosition();
		this.showProgress();
		if (list.overscrollY >= OVERSCROLL_PX) list.isOverscrolling = true;
	}

	/**
	 * The pulled part of the necessary distance. Above 1 the list refreshes when the finger lets
	 * go.
	 */
	#getProgress(): number {
		const { overscrollY, y, options } = this.#list;
		const { pullToRefreshWithOverscroll, pullToRefreshSize } = options;
		const pull = pullToRefreshWithOverscroll ? overscrollY : y;
		return pull / (2 * pullToRefreshSize);
	}

	/** Moves the indicator. The content moves with it when the web view pulls the content, too. */
	#move(distance: number, timing: string): void {
		if (!this.#indicator) return;
		clearTimeout(this.#hideTimer);
		this.#isShown = distance > 0;
		this.#indicator.classList.toggle("shown", this.#isShown);
		this.#indicator.ariaHidden = String(!this.#isShown);
		const moved = this.#list.options.pullToRefreshWithOverscroll
			? [this.#indicator]
			: [this.#indicator, this.#list.contentBox];
		for (const element of moved) {
			transition(element, timing);
			translate3d(element, 0, distance, 0);
		}
	}
}
