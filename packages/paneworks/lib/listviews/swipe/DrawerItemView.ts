import type { Model } from "modelbase";
import ListItemView from "../ListItemView";
import type { ParentList } from "../list/ListedView";
import Drawer from "./Drawer";
import {
	getSide,
	type SideName,
	SWIPE_DEFAULTS,
	type SwipeListItemViewOptions,
	type SwipeStatus,
} from "./options";

/** A row with a drawer, which opens by name and for the focus. */
export default class DrawerItemView<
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
	hasActiveClass = false;
	readonly drawer: Drawer;
	/** The listeners of the touch that holds the row. */
	protected touch: AbortController | undefined;
	readonly #title = document.createElement("span");

	constructor(options: Options) {
		if (!options?.parentList) {
			throw new Error("Parent list view is required for SwipeListItemView");
		}
		super(options);
		this.drawer = new Drawer(this.options);
		this.drawer.content.append(this.#title);
		this.#openForFocus("left");
		this.#openForFocus("right");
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
		this.toggleActiveClass(side?.staysOpen === true);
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
		if (isSame && (this.touch || focused)) return this;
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
		this.toggleActiveClass(true);
	}

	removeActiveClass(): void {
		this.toggleActiveClass(false);
	}

	override onDestroy(): void {
		this.letGo();
		super.onDestroy();
	}

	protected toggleActiveClass(isActive: boolean): void {
		if (isActive === this.hasActiveClass) return;
		this.hasActiveClass = isActive;
		const { activeClassName } = this.options;
		if (activeClassName) this.el.classList.toggle(activeClassName, isActive);
	}

	/** Stops following the finger, wherever it is. */
	protected letGo(): void {
		if (!this.touch) return;
		this.touch.abort();
		this.touch = undefined;
		if (this.status === "dragging") this.parent.resume();
	}

	#moveDrawer(x: number, animated: boolean): void {
		if (animated) this.drawer.glideTo(x);
		else this.drawer.moveTo(x);
	}

	/** Whoever comes to the actions by key sees them as long as they have the focus. */
	#openForFocus(name: SideName): void {
		const area = this.drawer[name];
		const status = `${name}_active` as const;
		area.addEventListener("focusin", ({ target }) => {
			const isByKey = (target as Element).matches(":focus-visible");
			if (isByKey && this.status !== status) this.openDrawer(status);
		});
		area.addEventListener("focusout", ({ relatedTarget }) => {
			if (!area.contains(relatedTarget as Node | null)) this.closeDrawer();
		});
	}
}
