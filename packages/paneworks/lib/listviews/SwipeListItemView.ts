import type { Model } from "modelbase";
import ListItemView from "./ListItemView";
import type { ParentList } from "./list/ListedView";
import Drawer from "./swipe/Drawer";
import {
	followFinger,
	hasMoreFingers,
	holdPage,
	pointOf,
} from "./swipe/finger";
import openForFocus from "./swipe/openForFocus";
import {
	getSide,
	type Side,
	SWIPE_DEFAULTS,
	type SwipeListItemViewOptions,
	type SwipeStatus,
} from "./swipe/options";
import "./SwipeListItemView.css";

/**
 * A row whose content slides sideways under a finger and shows actions on its left or right. A
 * subclass adds its elements to `drawer.content`, `drawer.left` and `drawer.right` in the
 * first render. When a side doesn't stay open, the row needs another control for its action,
 * because keys and screen readers don't swipe.
 */
export default class SwipeListItemView<
	TModel extends Model = Model,
	Options extends
		SwipeListItemViewOptions<TModel> = SwipeListItemViewOptions<TModel>,
> extends ListItemView<TModel, Options> {
	static readonly STATUS_NORMAL = "normal";
	static readonly STATUS_LEFT_ACTIVE = "left_active";
	static readonly STATUS_RIGHT_ACTIVE = "right_active";
	static readonly STATUS_DRAGGING = "dragging";

	declare parent: ParentList;
	override status: SwipeStatus = "normal";
	readonly drawer: Drawer;
	/** The position of the finger at which the drawer is closed. */
	startX = 0;
	startY = 0;
	/** Where the touch began. Misspelt on purpose: subclasses use these names. */
	origianlStartX = 0;
	origianlStartY = 0;
	/** The distance of the finger from `startX`. */
	deltaX = 0;
	/** The width of the row when the touch began. */
	width = 0;
	hasActiveClass = false;
	/** Ends the listeners of the current touch. */
	#touchListeners: AbortController | undefined;
	readonly #listeners = new AbortController();
	readonly #title = document.createElement("span");

	constructor(options: Options) {
		if (!options?.parentList) {
			throw new Error("Parent list view is required for SwipeListItemView");
		}
		super(options);
		const { signal } = this.#listeners;
		this.el.style.overflow = "clip";
		this.drawer = new Drawer(this.options);
		this.drawer.content.append(this.#title);
		openForFocus(this, "left");
		openForFocus(this, "right");
		this.el.addEventListener(
			"touchstart",
			(event) => this.onTouchStart(event),
			{ signal, passive: true },
		);
		this.listenTo(this.parent, "dragging:start", this.onListItemDraggingStart);
	}

	override defaults(): Partial<SwipeListItemViewOptions> {
		return { ...super.defaults(), ...SWIPE_DEFAULTS };
	}

	override kitName() {
		return "SwipeListItemView" as const;
	}

	override onRender(rendered: boolean): unknown {
		const { left, right, content } = this.drawer;
		if (!rendered) this.el.append(left, right, content);
		this.#title.textContent = this.model ? String(this.model) : "";
		return this;
	}

	getStatus(): SwipeStatus {
		return this.status;
	}

	openDrawer(status: SwipeStatus, animated = true): void {
		if (status !== "left_active" && status !== "right_active") return;
		this.stopFollowing();
		const name = status === "left_active" ? "left" : "right";
		const side = getSide(this.options, name);
		this.status = status;
		this.#toggleActiveClass(side?.staysOpen === true);
		this.drawer.uncover(name);
		this.#moveDrawer(side?.restsAt ?? 0, animated);
		if (side) this.trigger(`open:${name}`, this);
	}

	closeDrawer(animated = true): void {
		if (this.status === "normal") return;
		this.stopFollowing();
		this.status = "normal";
		this.removeActiveClass();
		this.#moveDrawer(0, animated);
	}

	/**
	 * When the row gets another record, this closes the drawer and removes the mark. A list can also
	 * set the same record again. Then the drawer closes unless a finger or the focus is on it.
	 */
	override setModel(model?: TModel | null): this {
		const isSame = this.isNewModel(model);
		const { focused } = this.drawer;
		if (isSame && (this.#touchListeners || focused)) return this;
		this.stopFollowing();
		this.closeDrawer(false);
		if (isSame) return this;
		this.drawer.arrive();
		this.removeActiveClass();
		// Otherwise the next key would act on another record than the customer chose.
		focused?.blur();
		return super.setModel(model);
	}

	addActiveClass(): void {
		this.#toggleActiveClass(true);
	}

	removeActiveClass(): void {
		this.#toggleActiveClass(false);
	}

	vibrate(): void {
		this.options.vibrateCallback?.();
	}

	/** Begins a touch that can become a swipe, a scroll or a tap. */
	onTouchStart(event: TouchEvent): void {
		if (this.status === "dragging" || hasMoreFingers(event)) return;
		const { x, y } = pointOf(event);
		this.origianlStartX = x;
		this.origianlStartY = y;
		this.startX = x - this.drawer.x;
		this.startY = y;
		this.deltaX = 0;
		this.width = this.el.offsetWidth;
		this.stopFollowing();
		this.#touchListeners = new AbortController();
		followFinger(this, event.target ?? this.el, this.#touchListeners.signal);
		this.trigger("dragging:start", this);
	}

	/** The first movement decides whether it is a swipe or a scroll. */
	onCheckDirectionTouchMove(event: TouchEvent): void {
		const { x, y } = pointOf(event);
		const dx = Math.abs(x - this.origianlStartX);
		const dy = Math.abs(y - this.origianlStartY);
		if (dx > dy) {
			holdPage(event);
			this.status = "dragging";
			this.parent.pause();
		} else {
			this.stopFollowing();
			this.closeDrawer();
			this.parent.resume();
		}
	}

	onTouchMove(event: TouchEvent): void {
		holdPage(event);
		// With a second finger the customer doesn't mean to swipe.
		if (hasMoreFingers(event)) return;
		const { x } = pointOf(event);
		this.deltaX = x - this.startX;
		const side = this.#getSwipedSide();
		if (!side) this.startX = x;
		const distance = side ? this.#addFriction(this.deltaX) : 0;
		this.drawer.uncover(this.deltaX > 0 ? "left" : "right");
		this.drawer.moveTo(distance);
		const isArmed = side !== undefined && Math.abs(distance) >= side.width;
		if (isArmed === this.hasActiveClass) return;
		this.#toggleActiveClass(isArmed);
		this.vibrate();
	}

	/**
	 * Raises "swipe:left" or "swipe:right" only after it has opened the row, so that a listener can
	 * close it again.
	 */
	onTouchEnd(_event?: TouchEvent): void {
		this.stopFollowing();
		const side = this.#getSwipedSide();
		const swiped =
			side && Math.abs(this.deltaX) >= side.width ? side : undefined;
		this.status = swiped?.staysOpen ? `${swiped.name}_active` : "normal";
		if (swiped?.staysOpen) this.addActiveClass();
		// After an action the row stays marked while it closes.
		else if (!swiped) this.removeActiveClass();
		this.drawer.glideTo(swiped?.restsAt ?? 0, this.options.transition);
		if (swiped) this.trigger(`swipe:${swiped.name}`, this);
		this.trigger("dragging:end", this);
	}

	/** Closes this row when another one is touched. */
	onListItemDraggingStart(row: unknown): void {
		if (row !== this) this.closeDrawer();
	}

	/** Stops following the finger. */
	stopFollowing(): void {
		if (!this.#touchListeners) return;
		this.#touchListeners.abort();
		this.#touchListeners = undefined;
		if (this.status === "dragging") this.parent.resume();
	}

	override onDestroy(): void {
		this.stopFollowing();
		this.#listeners.abort();
		super.onDestroy();
	}

	#toggleActiveClass(isActive: boolean): void {
		if (isActive === this.hasActiveClass) return;
		this.hasActiveClass = isActive;
		const { activeClassName } = this.options;
		if (activeClassName) this.el.classList.toggle(activeClassName, isActive);
	}

	#moveDrawer(x: number, animated: boolean): void {
		if (animated) this.drawer.glideTo(x);
		else this.drawer.moveTo(x);
	}

	/** The side that the finger opens, if it is switched on. */
	#getSwipedSide(): Side | undefined {
		if (this.deltaX === 0) return undefined;
		return getSide(this.options, this.deltaX > 0 ? "left" : "right");
	}

	/**
	 * Slows the drawer down when it is pulled far. When both sides are on, it opens at most half
	 * of the row.
	 */
	#addFriction(travel: number): number {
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

export type { SwipeListItemViewOptions };
