import { type Classes, create } from "classbin";
import {
	$,
	type EventHandler,
	type EventTable,
	View,
	type ViewOptions,
} from "modelbase";
import { debounceLeading } from "./utils/debounce";
import { joinRender, leaveRender, renderWithNew } from "./utils/firstRenders";
import getContextOptions, { type KitOptions } from "./utils/getContextOptions";
import {
	cancelAnimationFrame,
	requestAnimationFrame,
} from "./utils/requestAnimationFrame";
import type State from "./utils/State";
import { scrollBox } from "./utils/scrollBox";
import { overflowScrolling } from "./utils/style";

export interface BaseViewOptions extends ViewOptions {
	state?: State;
	/** Whether `destroy` takes the element out of the document. */
	removeOnDestroy?: boolean;
}

/** Options that are always there because the class has defaults for them. */
export type Given<Options, Names extends keyof Options> = Required<
	Pick<Options, Names>
>;

type ViewClass = new (options: never) => View;
type ClassOf<T> = Extract<T extends keyof Classes ? Classes[T] : T, ViewClass>;
/** The options of a child. They can be left out for a class that needs none. */
type ChildArguments<C extends ViewClass> = C extends new (
	options: infer O,
) => View
	? undefined extends O
		? [options?: O, place?: Place]
		: [options: O, place?: Place]
	: never;
/**
 * The place of a child: an element, or the first element in the view that matches a selector.
 * By default it is the view's own element. The child is added as the last one there.
 */
type Place = string | HTMLElement;

type ScrollTarget = number | HTMLElement | ArrayLike<HTMLElement>;

/** An iPhone shows pressed buttons (`:active`) only on a page that listens to touches. */
document.addEventListener("touchstart", () => {}, { passive: true });

const DEBOUNCE_MS = 500;

/**
 * The base of every view. The view keeps the caller's own object of options, not a copy. Options
 * that are undefined in it get the app's default for the class, or else that of `defaults`.
 *
 * The base calls `defaults`, `className`, `addClass` and `events` while it constructs:
 * they find the options and the state, but no field and no `#private` member of a
 * subclass.
 */
export default class BaseView<
	Options extends BaseViewOptions = BaseViewOptions,
> extends View {
	declare options: Options;
	declare state: State | undefined;
	/** Elements and values that a view keeps for its own use. */
	cache: Record<string, unknown> = {};
	/** The children by name. */
	views: Record<string, View> = {};
	/** Whether the view has rendered once. */
	rendered = false;
	status: unknown;
	rafId: number | undefined;
	_zIndex: number | undefined;
	#destroyed = false;

	constructor(options: Options = {} as Options) {
		super(options);
	}

	override preinitialize(options: BaseViewOptions): void {
		this.options = options as Options;
		this.state = options.state;
		delete options.state;
		const name = this.kitName();
		this.setDefaultsOptions(name && getContextOptions(name), this.defaults());
	}

	/**
	 * The defaults of options that callers can leave out. A class can declare that such
	 * options are always there:
	 *
	 *     declare options: Options & Given<PageViewOptions, "duration">;
	 *
	 *     override defaults(): PageViewOptions {
	 *       return { ...super.defaults(), duration: 300 };
	 *     }
	 */
	defaults(): BaseViewOptions {
		return { removeOnDestroy: true };
	}

	/** The name under which the app sets its own defaults for the options of the class. */
	kitName(): keyof KitOptions | undefined {
		return undefined;
	}

	override className(): string {
		return `ui-base-view ${this.addClass()}`;
	}

	/** The CSS classes of this kind of view. */
	addClass(): string {
		return "";
	}

	override events(): EventTable {
		return {};
	}

	/** Fills missing options from the first record, then from the second. */
	setDefaultOptions(...defaults: (object | undefined)[]): this {
		const options = this.options as Record<string, unknown>;
		for (const record of defaults) {
			for (const [name, value] of Object.entries(record ?? {})) {
				if (options[name] === undefined) options[name] = value;
			}
		}
		return this;
	}

	setDefaultsOptions(...defaults: (object | undefined)[]): this {
		return this.setDefaultOptions(...defaults);
	}

	setState(state: State): this {
		this.state = state;
		return this;
	}

	getState(): State | undefined {
		return this.state;
	}

	/** Adds entries to the event table. An entry for the same event and selector is replaced. */
	addEvents(events: EventTable): this {
		const table = { ...this.events(), ...events };
		this.events = () => table;
		this.delegateEvents();
		return this;
	}

	/**
	 * Throws for a handler that the view doesn't have. The handler is looked up for each event,
	 * since `debounce` can replace it.
	 */
	override delegateEvents(events = this.events()): this {
		const methods = this as unknown as Record<string, EventHandler | undefined>;
		const handlers: EventTable = {};
		for (const [event, handler] of Object.entries(events)) {
			if (typeof handler !== "string") {
				handlers[event] = handler;
				continue;
			}
			if (!methods[handler]) {
				throw new Error(
					`${this.constructor.name} has no method ${handler} for "${event}"`,
				);
			}
			handlers[event] = (...args) => methods[handler]?.(...args);
		}
		return super.delegateEvents(handlers);
	}

	/**
	 * Creates a child from a class, or from the name of a registered class, and shows it.
	 * It gets the view's state, and replaces an earlier child of the same name.
	 *
	 *     this.createSubView("size", SizeView, { model }, ".js-size");
	 */
	createSubView<T extends ViewClass | keyof Classes>(
		name: string,
		type: T,
		...[options, place]: ChildArguments<ClassOf<T>>
	): InstanceType<ClassOf<T>> {
		const given = { state: this.getState(), ...(options as object) };
		const view =
			typeof type === "function"
				? new type(given as never)
				: createByName(type, given);
		return this.showSubView(name, view as InstanceType<ClassOf<T>>, place);
	}

	/** Shows a view that exists already as a child with this name. */
	showSubView<V extends View>(name: string, view: V, place?: Place): V {
		const parent = typeof place === "string" ? this.$(place)[0] : place;
		if (place && !parent) {
			throw new Error(`${this.constructor.name} has no ${place} for "${name}"`);
		}
		if (this.getSubView<View>(name) !== view) this.removeSubView(name);
		this.addSubView(name, view);
		(parent ?? this.el).append(view.el);
		view.render();
		return view;
	}

	/** Adds a child with this name. It gets the view's state unless it has its own. */
	addSubView(name: string, view: View, state?: State): this {
		if (view instanceof BaseView && !view.getState()) {
			const joined = state ?? this.getState();
			if (joined) view.setState(joined);
		}
		this.views[name] = view;
		return this;
	}

	getSubView<V extends View = BaseView>(name: string): V | undefined {
		return Object.hasOwn(this.views, name)
			? (this.views[name] as V)
			: undefined;
	}

	removeSubView(name: string): this {
		const view = this.getSubView(name);
		if (view instanceof BaseView) {
			this.stopListening(view);
			view.destroy();
		}
		delete this.views[name];
		return this;
	}

	requestAnimationFrame(callback: (time: number) => void): number {
		return requestAnimationFrame(callback);
	}

	cancelAnimationFrame(id: number): void {
		cancelAnimationFrame(id);
	}

	/** Sets the z-index of the element in the next frame. */
	setZindex(zIndex: number): this {
		if (typeof zIndex !== "number") return this;
		this.requestAnimationFrame(() => {
			this._zIndex = zIndex;
			this.el.style.zIndex = String(zIndex);
		});
		return this;
	}

	getZindex(): number | undefined {
		return this._zIndex;
	}

	/**
	 * Lets a method run at once, and then not again until it hasn't been called for the given
	 * time.
	 */
	debounce(method: string, wait?: number): void {
		const methods = this as unknown as Record<
			string,
			(...args: never[]) => unknown
		>;
		const run = methods[method];
		if (!run) throw new Error(`There is no method ${method} to debounce`);
		methods[method] = debounceLeading(run.bind(this), wait || DEBOUNCE_MS);
	}

	/**
	 * Calls `onRender` in the next frame, once for several calls. A new view that is shown within
	 * another view's `onRender` renders in the same frame.
	 */
	override render(): this {
		this.#dropRender();
		const render = () => this.renderNow();
		if (this.rendered || !joinRender(this, render))
			this.rafId = this.requestAnimationFrame(render);
		return this;
	}

	/** Renders at once, for callers that are in an animation frame already. */
	protected renderNow(): void {
		this.#dropRender();
		if (this.#destroyed) return;
		renderWithNew(() => {
			if (this.rendersLater()) {
				this.onRender(this.rendered, () => this.#completeRender());
			} else {
				this.onRender(this.rendered);
				this.#completeRender();
			}
		});
	}

	/**
	 * Builds the content when `rendered` is false and updates it afterwards. A class
	 * whose `rendersLater` is true calls `done` once its content is in place.
	 */
	onRender(_rendered: boolean, _done?: () => void): unknown {
		return undefined;
	}

	rendersLater(): boolean {
		return false;
	}

	onAfterRender(): void {}

	/** Scrolls to an element or an offset. The container is the view's element by default. */
	scrollToElement(target: ScrollTarget): void;
	scrollToElement(
		container: HTMLElement | ArrayLike<HTMLElement> | null | undefined,
		target: ScrollTarget,
		animated?: boolean,
	): void;
	scrollToElement(...args: unknown[]): void {
		const [container, target, animated = true] =
			args.length === 1 ? [undefined, args[0]] : args;
		const box = unwrap(container) ?? this.el;
		const element = unwrap(target);
		const position =
			typeof target === "number"
				? target
				: box.scrollTop + (element ? $(element).position().top : 0);
		this.requestAnimationFrame(() => {
			overflowScrolling(box, false);
			scrollBox(box, position, Boolean(animated));
		});
	}

	/**
	 * Destroys the view and its children. A second call does nothing. There is one when a page is a
	 * child of a dialog and also lies on the dialog's stack.
	 */
	destroy(): void {
		if (this.#destroyed) return;
		this.#destroyed = true;
		this.off();
		if (this.options.removeOnDestroy) {
			this.requestAnimationFrame(() => this.remove());
		} else {
			this.undelegateEvents();
			this.stopListening();
		}
		this.onDestroy();
	}

	isDestroyed(): boolean {
		return this.#destroyed;
	}

	onDestroy(): void {
		for (const view of Object.values(this.views)) {
			if (view instanceof BaseView) view.destroy();
		}
	}

	changeStatus(status: unknown): void {
		const old = this.status;
		if (status === old || this.onExitStatus(old, status) === false) return;
		this.status = status;
		this.onEnterStatus(old, status);
	}

	onEnterStatus(_old: unknown, _status: unknown): void {}

	/** Returning false keeps the old status. */
	onExitStatus(_old: unknown, _status: unknown): unknown {
		return undefined;
	}

	#dropRender(): void {
		leaveRender(this);
		if (this.rafId !== undefined) this.cancelAnimationFrame(this.rafId);
		this.rafId = undefined;
	}

	#completeRender(): void {
		if (this.#destroyed) return;
		this.rendered = true;
		this.onAfterRender();
	}
}

/** `createSubView` has checked that the name is that of a view. */
const createByName = create as (name: string, options: object) => View;

function unwrap(target: unknown): HTMLElement | undefined {
	if (target instanceof HTMLElement) return target;
	const first = (target as ArrayLike<unknown> | null | undefined)?.[0];
	return first instanceof HTMLElement ? first : undefined;
}
