import context from "ambientbox";
import { Move, type ViewStack } from "layerdeck";
import type { View } from "modelbase";
import BaseView, { type BaseViewOptions } from "../BaseView";
import BarEntry, { type Bar } from "./bars/BarEntry";
import "./NavigationView.css";

export interface NavigationViewOptions extends BaseViewOptions {
	/** The stack of the pages whose bars are shown. */
	viewstack?: ViewStack;
	/** Keeps the first bar in the document, for layouts that show two pages. */
	masterDetail?: boolean;
}

/** The members of a page that a navigation view uses. A view without a bar is ignored. */
interface BarPage extends View {
	options?: { animated?: boolean };
	getBarView?(): Bar | null | undefined;
	getNavigationBar?(): Bar | null | undefined;
}

const IN_FRONT = 10;
const BENEATH = 0;
const FADE_MS = 150;
/** For bars without a duration of their own. */
const DURATION_MS = 300;

/**
 * The place above a view stack that shows the bar of the top page. Bars move together with
 * their pages. They belong to the pages and are never destroyed here.
 */
export default class NavigationView<
	Options extends NavigationViewOptions = NavigationViewOptions,
> extends BaseView<Options> {
	viewstack: ViewStack | undefined;
	/** The bar in front, and that of the page below. */
	_stack: BarEntry[] = [];
	masterView: Bar | null | undefined;
	visible = true;

	constructor(options?: Options) {
		super(options);
		this.viewstack = this.options.viewstack;
		delete this.options.viewstack;
		if (!this.viewstack) return;
		this.listenTo(this.viewstack, "pushed", this.onPushedView);
		this.listenTo(this.viewstack, "popped", this.onPoppedView);
		this.listenTo(this.viewstack, "clear", this.onClearViewstack);
	}

	override defaults(): NavigationViewOptions {
		return {
			...super.defaults(),
			viewstack: this.getState()?.get("viewstack") ?? context.viewstack,
			masterDetail: false,
		};
	}

	override className(): string {
		return `ui-navigation ${this.addClass()}`;
	}

	getActiveBar(): BarEntry {
		return this._stack[0] ?? new BarEntry();
	}

	getOldBar(): BarEntry {
		return this._stack[1] ?? new BarEntry();
	}

	/** Moves a new bar in. Null stands for a page without a bar. */
	push(bar: Bar | null, animated = true): this {
		if (this.getActiveBar().view === bar) return this;
		if (this.options.masterDetail) {
			if (this._stack.length === 0) this.masterView = bar;
			if (this._stack.length <= 1) bar?.hideBackButton?.();
		}
		const entry = new BarEntry(bar);
		this._stack.unshift(entry);
		for (const dropped of this._stack.splice(2)) this.#removeBar(dropped);
		if (bar) {
			const state = this.getState();
			if (state && !bar.getState?.()) bar.setState?.(state);
			bar.setZindex?.(IN_FRONT);
			if (!bar.rendered && animated) bar.el.inert = true;
			this.el.append(bar.el);
			bar.render();
			entry.moveLater(100, Move.PUSH, animated);
		}
		const old = this.getOldBar();
		old.view?.setZindex?.(BENEATH);
		old.moveLater(0, Move.DETACH, true);
		return this;
	}

	/** Moves the bar in front out, and the one below back to its place. */
	pop(bar: Bar | null): void {
		const [active, old] = this._stack;
		if (old?.view === bar) return;
		if (active) this.#moveBarOut(active);
		if (old) {
			old.view?.setZindex?.(IN_FRONT);
			old.move(100, Move.RESTORE, true);
		}
		this._stack.shift();
		this.#layBeneath();
	}

	onPushedView(page: BarPage): void {
		if (hasBar(page)) this.push(barOf(page), page.options?.animated);
	}

	/** When a covered page is removed, only its own bar goes. */
	onPoppedView(page: BarPage): void {
		if (!hasBar(page)) return;
		const [front] = this.#getBarsOfPages();
		if (front === this.getActiveBar().view) this.#layBeneath();
		else this.pop(barOf(page));
	}

	/** Shows the bars of the two top pages that are left. */
	onClearViewstack(viewstack: ViewStack): void {
		this.requestAnimationFrame(() => {
			for (const entry of this._stack.splice(0)) {
				entry.cancelMove();
				entry.view?.el.remove();
			}
			for (const index of [viewstack.size() - 2, viewstack.size() - 1]) {
				const page = viewstack.getViewAtIndex(index);
				if (page) this.onPushedView(page);
			}
		});
	}

	/** Moves the bars with a page that a finger swipes away. 100 is in its place, 0 is outside. */
	onSwipeBack(percentage: number, animated: boolean): void {
		this.getActiveBar().move(percentage, Move.POP, animated);
		this.getOldBar().move(100 - percentage, Move.RESTORE, animated);
	}

	isVisible(): boolean {
		return this.visible;
	}

	show(): void {
		if (this.visible) return;
		this.requestAnimationFrame(() => {
			this.el.style.display = "block";
			this.el.style.opacity = "1";
			this.visible = true;
		});
	}

	hide(): void {
		if (!this.visible) return;
		this.requestAnimationFrame(() => {
			this.el.style.opacity = "0";
			setTimeout(() => {
				this.requestAnimationFrame(() => {
					this.el.style.display = "none";
					this.visible = false;
				});
			}, FADE_MS);
		});
	}

	toggle(): void {
		if (this.visible) this.hide();
		else this.show();
	}

	/** The bars of the top pages of the stack, at most two. */
	#getBarsOfPages(): (Bar | null)[] {
		const bars = [];
		for (let index = (this.viewstack?.size() ?? 0) - 1; index >= 0; index--) {
			const page = this.viewstack?.getViewAtIndex(index);
			if (page && hasBar(page)) bars.push(barOf(page));
			if (bars.length === 2) break;
		}
		return bars;
	}

	/** Puts the bar of the covered page below the bar in front. */
	#layBeneath(): void {
		const [, beneath] = this.#getBarsOfPages();
		const [active, old] = this._stack;
		if (!active || (old && old.view === beneath)) return;
		if (old) this.#removeBar(old);
		this._stack = [active];
		if (beneath !== undefined) this._stack.push(new BarEntry(beneath));
		if (!beneath) return;
		beneath.setZindex?.(BENEATH);
		beneath.el.inert = true;
		this.el.append(beneath.el);
	}

	/**
	 * Removes a bar. If its movement hasn't begun, the bar is first put outside, where it begins when
	 * it comes back.
	 */
	#removeBar(entry: BarEntry): void {
		const { view } = entry;
		if (entry.cancelMove()) view?.move?.(0, Move.DETACH, false);
		if (view !== this.masterView) view?.el.remove();
	}

	/**
	 * Moves a bar out. A bar that hasn't begun to move in was never visible, and is removed. Until
	 * a bar has gone, the style of "pop" ignores the second tap of a double tap.
	 */
	#moveBarOut(entry: BarEntry): void {
		const { view } = entry;
		if (!view) return;
		if (entry.cancelMove()) {
			view.el.remove();
			return;
		}
		view.setZindex?.(BENEATH);
		view.el.classList.add("pop");
		entry.move(0, Move.POP, true);
		setTimeout(() => {
			this.requestAnimationFrame(() => {
				const isBack = this._stack.some((other) => other.view === view);
				view.el.classList.remove("pop");
				if (!isBack) view.el.remove();
			});
		}, view.options?.duration ?? DURATION_MS);
	}
}

function hasBar(page: BarPage): boolean {
	return Boolean(page.getBarView ?? page.getNavigationBar);
}

function barOf(page: BarPage): Bar | null {
	return page.getBarView?.() ?? page.getNavigationBar?.() ?? null;
}
