import BaseView from "../../BaseView";
import { setContent } from "../../utils/html";
import { transition, translate3d } from "../../utils/style";
import type { default as ListItemView, ModelOf } from "../ListItemView";
import { createBox } from "./ListRows";
import ListTouch from "./ListTouch";
import type { ListViewOptions } from "./options";

/** A view in the indicator may show how the refresh goes. */
type RefreshContent = BaseView & {
	onRefreshStart?(): void;
	onRefreshComplete?(ok: boolean): void;
};

const SETTLE_MS = 300;
const SETTLE = `transform ${SETTLE_MS}ms ease-out`;
/** From here on the indicator follows the finger ever more slowly. */
const FREE_PULL_PX = 100;
/** From here on a pull belongs to the indicator, and nothing else scrolls. */
const OVERSCROLL_PX = 10;

/** Refreshes the collection when the list is pulled beyond its top. */
export default class ListRefresh<
	Row extends ListItemView = ListItemView,
	Options extends ListViewOptions<ModelOf<Row>> = ListViewOptions<ModelOf<Row>>,
> extends ListTouch<Row, Options> {
	/** How far the finger has pulled. */
	overscrollX = 0;
	overscrollY = 0;
	isOverscrolling = false;
	#indicator: HTMLElement | undefined;
	#isShown = false;
	#isTouched = false;
	#hiding: ReturnType<typeof setTimeout> | undefined;

	/** Refreshes the collection, then calls `done`, with false when it failed. */
	onRefresh?(done: (ok?: boolean) => void): void;

	pullToRefresh(): void {
		if (this.isRefreshing || !this.onRefresh) return;
		this.isRefreshing = true;
		this.el.ariaBusy = "true";
		this.showPullToRefresh();
		this.pause();
		const content = this.options.pullToRefreshContent;
		const view =
			content instanceof BaseView ? (content as RefreshContent) : null;
		view?.onRefreshStart?.();
		this.onRefresh((ok = true) => {
			view?.onRefreshComplete?.(Boolean(ok));
			this.isRefreshing = false;
			this.el.ariaBusy = null;
			this.resume();
			this.hidePullToRefresh();
		});
	}

	showPullToRefresh(): void {
		const { pullToRefreshWithOverscroll, pullToRefreshSize = 0 } = this.options;
		this.#moveIndicator(
			pullToRefreshSize,
			pullToRefreshWithOverscroll ? SETTLE : "",
		);
	}

	hidePullToRefresh(): void {
		if (!this.#isShown) return;
		clearTimeout(this.#hiding);
		this.#hiding = setTimeout(() => {
			this.#moveIndicator(0, SETTLE);
			this.#isShown = false;
		}, SETTLE_MS);
	}

	updatePullToRefreshOverscrollPosition(): void {
		const pull = Math.max(0, this.overscrollY);
		const isFree = pull <= FREE_PULL_PX;
		this.#moveIndicator(isFree ? pull : Math.sqrt(FREE_PULL_PX * pull), "");
	}

	override onTouchStart(event: MouseEvent | TouchEvent): void {
		this.overscrollX = 0;
		this.overscrollY = 0;
		this.isOverscrolling = false;
		this.#isTouched = true;
		super.onTouchStart(event);
	}

	override onTouchMove(event: MouseEvent | TouchEvent): void {
		// The first move decides whether the browser scrolls for the rest of the touch.
		this.#measurePull(event);
		if (this.isOverscrolling || this.isRefreshing) {
			if (event.cancelable) event.preventDefault();
			event.stopPropagation();
		}
		super.onTouchMove(event);
	}

	override onTouchEnd(event: MouseEvent | TouchEvent): void {
		this.isOverscrolling = false;
		this.#isTouched = false;
		if (this.options.pullToRefresh && !this.isRefreshing) this.#decide();
		super.onTouchEnd(event);
	}

	override onTouchCancel(event: TouchEvent): void {
		this.overscrollY = 0;
		super.onTouchCancel(event);
	}

	/** The indicator waits just above the content. */
	protected createIndicator(): HTMLElement {
		const {
			pullToRefreshClass = "",
			pullToRefreshSize: size,
			pullToRefreshContent = "",
		} = this.options;
		const indicator = createBox(pullToRefreshClass);
		indicator.style.cssText = `position: absolute; top: 0; left: 0; height: ${size}px; margin-top: -${size}px`;
		if (pullToRefreshContent instanceof BaseView) {
			indicator.append(pullToRefreshContent.el);
			pullToRefreshContent.render();
		} else {
			setContent(indicator, pullToRefreshContent);
		}
		this.#indicator = indicator;
		return indicator;
	}

	override onDestroy(): void {
		clearTimeout(this.#hiding);
		super.onDestroy();
	}

	/** A list that scrolls again isn't pulled any more. */
	#measurePull(event: MouseEvent | TouchEvent): void {
		const { pullToRefresh, pullToRefreshWithOverscroll } = this.options;
		const measures = pullToRefresh && pullToRefreshWithOverscroll;
		if (!measures || !this.#isTouched || this.isRefreshing) return;
		if (this.y && !this.overscrollY) return;
		const { y } = this.normalizeEvent(event);
		const pull = y - this.touchY + this.touchStartedAtScrollY;
		this.overscrollY = this.y ? 0 : pull;
		this.updatePullToRefreshOverscrollPosition();
		if (this.overscrollY >= OVERSCROLL_PX) this.isOverscrolling = true;
	}

	#decide(): void {
		const { pullToRefreshWithOverscroll, pullToRefreshSize = 0 } = this.options;
		const pull = pullToRefreshWithOverscroll ? this.overscrollY : this.y;
		if (pull > 2 * pullToRefreshSize) this.pullToRefresh();
		else this.hidePullToRefresh();
	}

	/** Where the web view pulls the content itself, the content makes room. */
	#moveIndicator(distance: number, settle: string): void {
		if (!this.#indicator) return;
		clearTimeout(this.#hiding);
		this.#isShown = true;
		const moved = this.options.pullToRefreshWithOverscroll
			? [this.#indicator]
			: [this.#indicator, this.contentBox];
		for (const element of moved) {
			transition(element, settle);
			translate3d(element, 0, distance, 0);
		}
	}
}
