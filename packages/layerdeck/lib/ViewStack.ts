import type { Context } from "ambientbox";
import { View } from "modelbase";
import { Move } from "./moves";
import type { StackEntry, StackOptions, StackView } from "./StackView";
import { updateInert } from "./updateInert";
import "./ViewStack.css";

declare module "ambientbox" {
	interface Context {
		/** The root view stack: fixed views, the tab bar, and dialogs above them. */
		viewstack: ViewStack;
	}
}

/** How far a covered page moves aside. It moves back as far when it is uncovered. */
const COVERED_PERCENT = 100 / 6;

/** For views without `getAnimationPopDuration`. */
const POP_DURATION_MS = 300;
/**
 * The wait after a move before the views beneath become inert. The browser then computes all
 * their styles again, which would hold up a move or the answer to a tap.
 */
const INERT_AFTER_MS = 700;

/** A move that hasn't ended. `finish` makes the calls that belong to its end. */
interface RunningMove {
	finish: () => void;
	timer: number;
}

/**
 * An ordered pile of views, of which the top one is active. Its views are called
 * in this order:
 *
 * - Pushing B over A: A `onBeforeDeactivate`, B `onBeforePush`, B `render`,
 *   B `onBeforeActivate(true)`, "pushed", A `move(DETACH)`; when B has arrived,
 *   A `onDeactivate`, B `onActivate(true)`.
 * - Popping B off A: B `onBeforeDeactivate`, B `onBeforePop`, A
 *   `onBeforeActivate(false)`, "popped", B raises "pop", B `onPop`; when B has
 *   left, B `onDeactivate`, A `onActivate(false)`, B `destroy`.
 * - Clearing: B `onBeforeDeactivate`, B `onDeactivate`, then for every view from
 *   the top `onBeforePop`, "pop", `onPop` and `destroy`; A
 *   `onBeforeActivate(false)`, "clear", A `onActivate(false)`.
 *
 * When the stack changes while a view is still moving, it first makes the remaining calls of that
 * move. So every view gets all its calls, in order. A covered view that is popped gets only
 * `onBeforePop`, "pop", `onPop` and `destroy`.
 *
 * Covered views are inert: neither keys nor screen readers reach them.
 *
 * Raises "pushed" (view), "popped" (view) and "clear" (stack).
 */
export class ViewStack extends View {
	/** From the bottom up. */
	_stack: StackEntry[] = [];
	/** How many views at the bottom are the base. Dialogs and pages come and go above it. */
	_length = 0;
	#runningMove: RunningMove | undefined;
	#inertTimer: number | undefined;

	pushView(view: StackView, options: StackOptions = {}): this {
		this.#finishMove();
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
		const duration = (animated && view.getAnimationPushDuration?.()) || 0;
		this.#finishMoveAfter(duration, () => {
			previous?.onDeactivate?.();
			view.onActivate?.(true);
		});
		if (duration <= 0) this.#finishMove();
		return this;
	}

	/**
	 * Removes a view, wherever it lies in the stack. Without a view it removes the top one, but
	 * never the base or the last view. Does nothing for a view that isn't in the stack.
	 */
	popView(view?: StackView, options: StackOptions = {}): this {
		if (!view) {
			const top = this.getViewActive();
			return top && this.canGoBack() ? this.popView(top, options) : this;
		}
		const entry = this._stack.find((entry) => entry.view === view);
		if (!entry) return this;
		this.#finishMove();
		const index = this._stack.indexOf(entry);
		if (index === this.size() - 1) return this.#popAbove(index, options);
		if (index < 0) return this;
		this._stack.splice(index, 1);
		if (index < this._length) this._length -= 1;
		entry.view.onBeforePop?.();
		this.trigger("popped", entry.view);
		dismiss(entry.view);
		this.#updateInertLater();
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
		this.#finishMove();
		const removed = this._stack.splice(count).reverse();
		const wasActive = removed[0]?.view;
		wasActive?.onBeforeDeactivate?.();
		wasActive?.onDeactivate?.();
		for (const { view } of removed) {
			view.onBeforePop?.();
			dismiss(view);
		}
		const top = this.getViewActive();
		if (wasActive) {
			release(top);
			uncover(top, false);
		}
		this.trigger("clear", this);
		if (wasActive) top?.onActivate?.(false);
		this.#updateInertLater();
		return this;
	}

	/** Makes the last calls of a move at once, before the stack is hidden. */
	endMove(): void {
		this.#finishMove();
	}

	/** Makes the views that are in the stack now its base. */
	initStack(count = this.size()): this {
		this._length = count;
		return this;
	}

	/** Whether there is a view above the base, or above the first view. */
	canGoBack(): boolean {
		return this.size() > Math.max(this._length, 1);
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
	 * Called while a finger moves the top page: at 100 percent the page is in its place, at 0 it is
	 * gone. Moves the page below it back by as much as the top page has left.
	 */
	onSwipeBack(percentage: number, animated: boolean): void {
		const beneath = this.getViewAtIndex(this.size() - 2);
		beneath?.move?.(100 - percentage, Move.RESTORE, animated);
	}

	/** Ends the stack with all its views. */
	destroy(): void {
		clearTimeout(this.#runningMove?.timer);
		clearTimeout(this.#inertTimer);
		this.#runningMove = undefined;
		for (const { view } of this._stack.splice(0).reverse()) dismiss(view);
		this.off();
		this.remove();
	}

	/** Pops all views from the position up. Only the top one moves out, the others disappear at once. */
	#popAbove(position: number, options: StackOptions): this {
		this.#finishMove();
		const covering = this._stack[position];
		const top = this.getViewActive();
		if (!covering || !top) return this;
		const uncovered = this.getViewAtIndex(position - 1);
		const animated = options.animated === true;
		const { animatePreviousView } = { ...covering.options, ...options };
		const duration = animated ? popDuration(top) : 0;
		top.onBeforeDeactivate?.();
		while (this.size() > position) {
			const view = this.getViewActive();
			if (!view) break;
			view.onBeforePop?.();
			this._stack.pop();
			if (this.size() === position)
				uncover(uncovered, animated && animatePreviousView !== false);
			this.trigger("popped", view);
			if (view !== top) dismiss(view);
		}
		const departure = this.#finishMoveAfter(duration, () => {
			top.onDeactivate?.();
			release(uncovered);
			uncovered?.onActivate?.(false);
		});
		raisePop(top);
		if (duration <= 0) this.#finishMove(departure);
		end(top, duration);
		return this;
	}

	/** Makes the last calls of a move when its time is over. */
	#finishMoveAfter(duration: number, finish: () => void): RunningMove {
		clearTimeout(this.#inertTimer);
		const timer = window.setTimeout(() => this.#finishMove(), duration);
		this.#runningMove = { finish, timer };
		return this.#runningMove;
	}

	/** Makes the last calls of a move now, unless they were made already. */
	#finishMove(move = this.#runningMove): void {
		if (!move || move !== this.#runningMove) return;
		this.#runningMove = undefined;
		clearTimeout(move.timer);
		move.finish();
		this.#updateInertLater();
	}

	#updateInertLater(): void {
		clearTimeout(this.#inertTimer);
		this.#inertTimer = window.setTimeout(
			() => updateInert(this._stack, this._length),
			INERT_AFTER_MS,
		);
	}
}

/** Makes an uncovered view usable at once. The stack checks only later which views are covered. */
function release(view: StackView | undefined): void {
	if (view?.el.inert) view.el.inert = false;
}

/** Brings the uncovered view back to its place, with its transition or at once. */
function uncover(view: StackView | undefined, animated: boolean): void {
	view?.onBeforeActivate?.(false, animated);
	if (!animated) view?.move?.(100, Move.RESTORE, false);
}

function popDuration(view: StackView): number {
	if (!view.getAnimationPopDuration) return POP_DURATION_MS;
	return view.getAnimationPopDuration() ?? 0;
}

function dismiss(view: StackView): void {
	raisePop(view);
	end(view);
}

function raisePop(view: StackView): void {
	view.el.classList.add("pop");
	view.trigger("pop");
	view.onPop?.();
}

/** Ends a view when it has left the screen. */
function end(view: StackView, duration = 0): void {
	if (duration > 0) setTimeout(() => end(view), duration);
	else if (view.destroy) view.destroy();
	else view.remove();
}

/** A step of the start: makes the root view stack on the element of the app. */
export function middleware({ el }: { el: string | HTMLElement }) {
	return (context: Context, next: () => void) => {
		context.viewstack = new ViewStack({ el });
		next();
	};
}

export { Move, type MoveKind } from "./moves";
export type { StackEntry, StackOptions, StackView } from "./StackView";
