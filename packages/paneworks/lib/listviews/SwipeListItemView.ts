import type { Model } from "modelbase";
import DrawerItemView from "./swipe/DrawerItemView";
import {
	getSide,
	type Side,
	type SwipeListItemViewOptions,
} from "./swipe/options";
import "./SwipeListItemView.css";

/**
 * A row whose content slides sideways under the finger and uncovers actions on its
 * left or right. A subclass puts its own into `drawer.content`, `drawer.left` and
 * `drawer.right` at the first render. Where a side doesn't stay open, the row needs
 * another control for the same action: keys and screen readers don't swipe.
 */
export default class SwipeListItemView<
	TModel extends Model = Model,
	Options extends
		SwipeListItemViewOptions<TModel> = SwipeListItemViewOptions<TModel>,
> extends DrawerItemView<TModel, Options> {
	/** Where the finger would be if the drawer were closed. */
	startX = 0;
	startY = 0;
	/** Where the touch began. Subclasses know these names by their spelling. */
	origianlStartX = 0;
	origianlStartY = 0;
	/** How far the finger has gone from `startX`. */
	deltaX = 0;
	/** The row's width when the touch began. */
	width = 0;
	readonly #listeners = new AbortController();

	constructor(options: Options) {
		super(options);
		const { signal } = this.#listeners;
		this.el.addEventListener(
			"touchstart",
			(event) => this.onTouchStart(event),
			{ signal, passive: true },
		);
		this.listenTo(this.parent, "dragging:start", this.onListItemDraggingStart);
	}

	vibrate(): void {
		this.options.vibrateCallback?.();
	}

	/** Begins what may become a swipe, a scroll or a tap. */
	onTouchStart(event: TouchEvent): void {
		if (this.status === "dragging" || hasMoreFingers(event)) return;
		const { x, y } = pointOf(event);
		this.origianlStartX = x;
		this.origianlStartY = y;
		this.startX = x - this.drawer.x;
		this.startY = y;
		this.deltaX = 0;
		this.width = this.el.offsetWidth;
		this.#follow(event.target ?? this.el);
		this.trigger("dragging:start", this);
	}

	/** The first move tells a swipe from a scroll. */
	onCheckDirectionTouchMove(event: TouchEvent): void {
		const { x, y } = pointOf(event);
		const dx = Math.abs(x - this.origianlStartX);
		const dy = Math.abs(y - this.origianlStartY);
		if (dx > dy) {
			holdPage(event);
			this.status = "dragging";
			this.parent.pause();
		} else {
			this.letGo();
			this.closeDrawer();
			this.parent.resume();
		}
	}

	onTouchMove(event: TouchEvent): void {
		holdPage(event);
		// A second finger could trigger what nobody wants.
		if (hasMoreFingers(event)) return;
		const { x } = pointOf(event);
		this.deltaX = x - this.startX;
		const side = this.#getSwipedSide();
		if (!side) this.startX = x;
		const distance = side ? this.#damp(this.deltaX) : 0;
		this.drawer.uncover(this.deltaX > 0 ? "left" : "right");
		this.drawer.moveTo(distance);
		const isArmed = side !== undefined && Math.abs(distance) >= side.width;
		if (isArmed === this.hasActiveClass) return;
		this.toggleActiveClass(isArmed);
		this.vibrate();
	}

	/** Whoever hears of the swipe finds the row settled, and may close it again. */
	onTouchEnd(_event?: TouchEvent): void {
		this.letGo();
		const side = this.#getSwipedSide();
		const swiped =
			side && Math.abs(this.deltaX) >= side.width ? side : undefined;
		this.status = swiped?.staysOpen ? `${swiped.name}_active` : "normal";
		if (swiped?.staysOpen) this.addActiveClass();
		// A row whose action was triggered stays marked, though it closes.
		else if (!swiped) this.removeActiveClass();
		this.drawer.glideTo(swiped?.restsAt ?? 0, this.options.transition);
		if (swiped) this.trigger(`swipe:${swiped.name}`, this);
		this.trigger("dragging:end", this);
	}

	/** Only one row of a list is open. */
	onListItemDraggingStart(row: unknown): void {
		if (row !== this) this.closeDrawer();
	}

	override onDestroy(): void {
		this.#listeners.abort();
		super.onDestroy();
	}

	/**
	 * The listener that can hold the page is there before the first move, as Chromium
	 * drops the taps after a quick swipe whose moves weren't cancelled, and goes as
	 * soon as the touch is a scroll. The touched element hears the end as well: once
	 * it is taken out of the page, nobody else does.
	 */
	#follow(target: EventTarget): void {
		this.letGo();
		this.touch = new AbortController();
		const { signal } = this.touch;
		const move = (event: TouchEvent) => {
			if (this.status === "dragging") this.onTouchMove(event);
			else this.onCheckDirectionTouchMove(event);
		};
		const end = () => {
			if (this.status === "dragging") this.onTouchEnd();
			else this.letGo();
		};
		document.addEventListener("touchmove", move, { signal, passive: false });
		for (const place of [document, target]) {
			place.addEventListener("touchend", end, { signal });
			place.addEventListener("touchcancel", end, { signal });
		}
	}

	/** The side that the finger uncovers, unless it is off. */
	#getSwipedSide(): Side | undefined {
		if (this.deltaX === 0) return undefined;
		return getSide(this.options, this.deltaX > 0 ? "left" : "right");
	}

	/** With both sides on, the drawer goes no further than half the row. */
	#damp(travel: number): number {
		const { left, right, friction, frictionStartAt = 0 } = this.options;
		let distance = Math.abs(travel);
		if (friction && distance > frictionStartAt) {
			distance = Math.sqrt(frictionStartAt * distance);
		}
		if (left && right)
			distance = Math.min(distance, Math.floor(this.width / 2));
		return Math.sign(travel) * distance;
	}
}

/** What isn't a number counts as 0. */
function pointOf(event: TouchEvent): { x: number; y: number } {
	const touch = event.changedTouches?.[0];
	return { x: Number(touch?.pageX) || 0, y: Number(touch?.pageY) || 0 };
}

function hasMoreFingers(event: TouchEvent): boolean {
	return event.touches?.length > 1;
}

/** Keeps the browser from making a scroll of it. */
function holdPage(event: TouchEvent): void {
	if (event.cancelable) event.preventDefault();
}

export type { SwipeListItemViewOptions };
