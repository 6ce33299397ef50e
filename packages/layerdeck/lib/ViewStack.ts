import type { Context } from "ambientbox";
import { View } from "modelbase";
import { Move } from "./moves";
import type { StackEntry, StackOptions, StackView } from "./StackView";
import "./ViewStack.css";

declare module "ambientbox" {
	interface Context {
		/** The root view stack: fixed views, the tab bar, and dialogs above them. */
		viewstack: ViewStack;
	}
}

/** How far a covered page gives way, as far as an uncovered one has to come back. */
const COVERED_PERCENT = 100 / 6;

/** For views that don't tell how long they take to leave. */
const POP_DURATION_MS = 300;

/**
 * An ordered pile of views, of which the top one is active. Its views are called
 * in this order:
 *
 * - Pushing B over A: A `onBeforeDeactivate`, B `onBeforePush`, B `render`,
 *   B `onBeforeActivate(true)`, "pushed", A `move(DETACH)`; when B has arrived,
 *   A `onDeactivate`, B `onActivate(true)`.
 * - Popping B off A: B `onBeforeDeactivate`, B `onBeforePop`, A
 *   `onBeforeActivate(false)`, "popped", B raises "pop", B `onPop`; when B has
 *   left, B `onDeactivate`, B `destroy`, A `onActivate(false)`.
 *
 * A change that comes while a view is still moving first ends that move's calls,
 * so that every view sees them whole and in order. A view that is popped from
 * beneath the top gets `onBeforePop`, "pop", `onPop` and `destroy` alone.
 *
 * Raises "pushed" (view), "popped" (view) and "clear" (stack).
 */
export class ViewStack extends View {
	/** From the bottom up. */
	_stack: StackEntry[] = [];
	/** How many views are the base, above which dialogs and pages come and go. */
	_length = 0;
	#unsettled: { finish: () => void; timer: number } | undefined;

	pushView(view: StackView, options: StackOptions = {}): this {
		this.#settle();
		const previous = this.getViewActive();
		const animated = options.animated === true;
		previous?.onBeforeDeactivate?.();
		view.onBeforePush?.();
		this._stack.push({ view, options });
		this.el.append(view.el);
		view.render();
		view.onBeforeActivate?.(true, animated);
		this.trigger("pushed", view);
		if (animated && options.animatePreviousView !== false) {
			previous?.move?.(COVERED_PERCENT, Move.DETACH, true);
		}
		const duration = animated ? view.getAnimationPushDuration?.() : 0;
		this.#settleAfter(duration ?? 0, () => {
			previous?.onDeactivate?.();
			view.onActivate?.(true);
		});
		return this;
	}

	/** Takes a view off, by default the top one; a view that isn't here is left alone. */
	popView(view = this.getViewActive(), options: StackOptions = {}): this {
		const index = this._stack.findIndex((entry) => entry.view === view);
		if (index < 0) return this;
		if (index === this.size() - 1) return this.#popAbove(index, options);
		const [covered] = this._stack.splice(index, 1);
		if (covered) {
			covered.view.onBeforePop?.();
			this.trigger("popped", covered.view);
			dismiss(covered.view, 0);
		}
		return this;
	}

	/** Pops every view above the given one, and with `popInstance` that one too. */
	popViewToInstance(
		view: StackView,
		{
			popInstance = true,
			...options
		}: StackOptions & { popInstance?: boolean } = {},
	): this {
		const index = this._stack.findIndex((entry) => entry.view === view);
		if (index < 0) return this;
		return this.#popAbove(popInstance ? index : index + 1, options);
	}

	/** Pops every view above the position; 0 returns to the first view. */
	popViewToIndex(index: number, options: StackOptions = {}): this {
		return this.#popAbove(index + 1, options);
	}

	/** Removes every view above the first `count` at once, by default all but the base. */
	clearStack(count = this._length): this {
		this.#settle();
		const removed = this._stack.splice(count).reverse();
		const wasActive = removed[0]?.view;
		wasActive?.onBeforeDeactivate?.();
		for (const { view } of removed) dismiss(view, 0);
		const top = this.getViewActive();
		if (wasActive) top?.onBeforeActivate?.(false, false);
		this.trigger("clear", this);
		if (wasActive) top?.onActivate?.(false);
		return this;
	}

	/** Marks the views that are here as the base. */
	initStack(count = this.size()): this {
		this._length = count;
		return this;
	}

	getViewActive(): StackView | undefined {
		return this._stack.at(-1)?.view;
	}

	getActiveViewWithOptions(): StackEntry | undefined {
		return this._stack.at(-1);
	}

	getViewAtIndex(index: number): StackView | undefined {
		return this._stack[index]?.view;
	}

	size(): number {
		return this._stack.length;
	}

	getFirstInstanceFromClassType<V extends StackView>(
		type: abstract new (...args: never[]) => V,
	): V | undefined {
		const entry = this._stack.find(({ view }) => view instanceof type);
		return entry?.view as V | undefined;
	}

	/**
	 * The top page follows a finger: 100 is its place, 0 is gone. The page beneath
	 * comes back as far as the top one has left.
	 */
	onSwipeBack(percentage: number, animated: boolean): void {
		const beneath = this.getViewAtIndex(this.size() - 2);
		beneath?.move?.(100 - percentage, Move.RESTORE, animated);
	}

	/** Ends the stack with all its views. */
	destroy(): void {
		clearTimeout(this.#unsettled?.timer);
		this.#unsettled = undefined;
		for (const { view } of this._stack.splice(0).reverse()) dismiss(view, 0);
		this.off();
		this.remove();
	}

	/** Pops the views from the position up: the top one visibly, the others at once. */
	#popAbove(position: number, options: StackOptions): this {
		const covering = this._stack[position];
		if (!covering) return this;
		this.#settle();
		const top = this.getViewActive();
		const uncovered = this.getViewAtIndex(position - 1);
		const animated = options.animated === true;
		const moves = animated && covering.options.animatePreviousView !== false;
		const duration = animated ? popDuration(top) : 0;
		top?.onBeforeDeactivate?.();
		while (this.size() > position) {
			const view = this.getViewActive();
			if (!view) break;
			view.onBeforePop?.();
			this._stack.pop();
			if (this.size() === position) uncovered?.onBeforeActivate?.(false, moves);
			this.trigger("popped", view);
			if (view !== top) dismiss(view, 0);
		}
		this.#settleAfter(duration, () => {
			top?.onDeactivate?.();
			uncovered?.onActivate?.(false);
		});
		if (top) dismiss(top, duration);
		return this;
	}

	/** Keeps the last calls of a move until its time is over. */
	#settleAfter(duration: number, finish: () => void): void {
		if (duration <= 0) {
			finish();
			return;
		}
		const timer = window.setTimeout(() => this.#settle(), duration);
		this.#unsettled = { finish, timer };
	}

	/** Makes the last calls of the move under way, if there is one. */
	#settle(): void {
		const unsettled = this.#unsettled;
		if (!unsettled) return;
		this.#unsettled = undefined;
		clearTimeout(unsettled.timer);
		unsettled.finish();
	}
}

function popDuration(view: StackView | undefined): number {
	if (!view?.getAnimationPopDuration) return POP_DURATION_MS;
	return view.getAnimationPopDuration() ?? 0;
}

/** Tells a view that it was popped, and ends it when it has left the screen. */
function dismiss(view: StackView, duration: number): void {
	view.el.classList.add("pop");
	view.trigger("pop");
	view.onPop?.();
	if (duration > 0) setTimeout(() => end(view), duration);
	else end(view);
}

function end(view: StackView): void {
	if (view.destroy) view.destroy();
	else view.remove();
}

/** The boot step that makes the root view stack on the application element. */
export function middleware({ el }: { el: string | HTMLElement }) {
	return (context: Context, next: () => void) => {
		context.viewstack = new ViewStack({ el });
		next();
	};
}

export { Move, type MoveKind } from "./moves";
export type { StackEntry, StackOptions, StackView } from "./StackView";
