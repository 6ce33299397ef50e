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
 * A row whose content slides sideways under the finger and uncovers actions on its
 * left or right. A subclass puts its own into `drawer.content`, `drawer.left` and
 * `drawer.right` at the first render. Where a side doesn't stay open, the row needs
 * another control for the same action: keys and screen readers don't swipe.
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
	hasActiveClass = false;
	/** The listeners of the touch that holds the row. */
	#touch: AbortController | undefined;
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
		this.letGo();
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
		this.letGo();
		this.status = "normal";
		this.removeActiveClass();
		this.#moveDrawer(0, animated);
	}

	/**
	 * Another record finds the drawer closed and no mark of the last one. The same
	 * record, which a list binds again when others come or go, closes it too, unless
	 * a finger or the focus is on it.
	 */
	override setModel(model?: TModel | null): this {
		const isSame = this.isNewModel(model);
		const { focused } = this.drawer;
		if (isSame && (this.#touch || focused)) return this;
		this.letGo();
		this.closeDrawer(false);
		if (isSame) return this;
		this.drawer.arrive();
		this.removeActiveClass();
		// The next key would act on a record that nobody chose.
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
		this.letGo();
		this.#touch = new AbortController();
		followFinger(this, event.target ?? this.el, this.#touch.signal);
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
		this.#toggleActiveClass(isArmed);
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

	/** Stops following the finger, wherever it is. */
	letGo(): void {
		if (!this.#touch) return;
		this.#touch.abort();
		this.#touch = undefined;
		if (this.status === "dragging") this.parent.resume();
	}

	override onDestroy(): void {
		this.letGo();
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

export type { SwipeListItemViewOptions };
