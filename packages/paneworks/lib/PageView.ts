import { Move } from "layerdeck";
import { View } from "modelbase";
import type { PageViewOptions } from "./pages/MovablePage";
import {
	focusNewPage,
	isBehindDialog,
	isTitleLate,
	recoverFocus,
	restoreFocus,
} from "./pages/placeFocus";
import SwipeablePage from "./pages/SwipeablePage";
import { bringsKeyboard, findUsedControl } from "./utils/focus";
import { DOUBLE_TAP_MS } from "./utils/press";
import { requestNextAnimationFrame } from "./utils/requestAnimationFrame";
import "./PageView.css";

/**
 * The wait before a page gets the focus. By then a new page has its title, and nothing moves any
 * more.
 */
const FOCUS_AFTER_MS = 200;

interface DeactivateOptions {
	closeKeyboard?: boolean;
}

/**
 * A page of the app. It lies on a view stack, and builds its content when it has arrived.
 * While a finger moves it, it doesn't render.
 */
export default class PageView<
	Options extends PageViewOptions = PageViewOptions,
> extends SwipeablePage<Options> {
	/**
	 * Whether the page has something to show at once, at least grey places for what will come. It
	 * then slides in with its content, which must be quick to build.
	 */
	readonly isReady: boolean = false;
	/** Whether the page is on top of its stack. */
	isActive = false;
	renderingTimeoutHandler: ReturnType<typeof setTimeout> | undefined;
	/** Whether the page has begun to slide in. */
	moved = false;
	#tapTimer: ReturnType<typeof setTimeout> | undefined;
	#focusTimer: ReturnType<typeof setTimeout> | undefined;
	/** False until a new page has got the focus. */
	#isEntered = true;
	/**
	 * The control that the customer used before another page came. Undefined while no page covers
	 * this one.
	 */
	#opener: Element | null | undefined;

	constructor(options?: Options) {
		super(options);
		this.viewstack = this.options.viewstack;
		delete this.options.viewstack;
		this.setNavigationView(this.options.navigation);
	}

	override className(): string {
		return `ui-page ${this.addClass()}`;
	}

	/**
	 * The first render of an animated page lets it slide in, and builds the content afterwards,
	 * unless the page is ready. While the page moves, a render is put off.
	 */
	override render(): this {
		const { animated, duration = 0, deltaPageRender = 0 } = this.options;
		if (this.pageStatus === "moving") {
			this.#renderAfter(duration, () => this.render());
		} else if (animated && !this.rendered) {
			if (!this.moved) this.move(100, Move.PUSH, true);
			this.moved = true;
			if (this.isReady) super.render();
			else
				requestNextAnimationFrame(() =>
					this.#renderAfter(duration + deltaPageRender, () => super.render()),
				);
		} else {
			super.render();
		}
		return this;
	}

	setNavigationView(navigation: unknown): this {
		this.navigation = navigation instanceof View ? navigation : undefined;
		return this;
	}

	getNavigationView(): View | undefined {
		return this.navigation;
	}

	/** The bar of a page that has no `getBarView`. */
	getNavigationBar(): View | null | undefined {
		return undefined;
	}

	getBarView(): View | null | undefined {
		return undefined;
	}

	/**
	 * Takes the focus from a field, which closes the keyboard. A field in a dialog above the page
	 * keeps it.
	 */
	closeKeyboard(): void {
		const { activeElement } = document;
		const isAbove =
			activeElement?.closest(".ui-modal")?.contains(this.el) === false;
		const isField =
			activeElement instanceof HTMLElement && bringsKeyboard(activeElement);
		if (isField && !isAbove) activeElement.blur();
	}

	onBeforeActivate(firstTime?: boolean, animated?: boolean): void {
		this.closeKeyboard();
		if (firstTime !== undefined) this.#ignoreSecondTap();
		const comesBack = firstTime === false && animated === true;
		if (comesBack && this.options.animated === true) {
			this.move(100, Move.RESTORE, true);
		}
	}

	onActivate(firstTime: boolean): void {
		this.closeKeyboard();
		this.el.classList.remove("deactivate");
		this.isActive = true;
		this.placeFocus(firstTime);
		this.getState()?.trigger("activated");
	}

	onBeforeDeactivate({ closeKeyboard = true }: DeactivateOptions = {}): void {
		clearTimeout(this.#focusTimer);
		this.#isEntered = true;
		this.#opener = findUsedControl();
		if (closeKeyboard) this.closeKeyboard();
	}

	onDeactivate({ closeKeyboard = true }: DeactivateOptions = {}): void {
		if (closeKeyboard) this.closeKeyboard();
		this.el.classList.add("deactivate");
		this.isActive = false;
		this.getState()?.trigger("deactivated");
	}

	onBeforePop(): void {
		this.pageStatus = "moving";
		if (this.options.animated !== true) return;
		this.requestAnimationFrame(() => this.move(0, Move.POP, true));
	}

	override onDestroy(): void {
		clearTimeout(this.renderingTimeoutHandler);
		clearTimeout(this.#focusTimer);
		super.onDestroy();
	}

	/** Shows the page above the one in front, in its tab or dialog. Calls back when it has moved in. */
	open(done?: () => void): this {
		this.getState()?.get("viewstack")?.pushView(this, { animated: true });
		if (done) setTimeout(done, this.getAnimationPushDuration());
		return this;
	}

	/** Takes the page away again, also from below other pages. */
	close(): void {
		this.getState()?.get("viewstack")?.popView(this, { animated: true });
	}

	/**
	 * Puts the focus into a new page, or back on the control that had opened the page above this one.
	 * The focus doesn't move when this page covers no other one and wasn't covered itself, unless the
	 * focus was lost.
	 */
	protected placeFocus(isNew: boolean): void {
		const opener = this.#opener;
		this.#opener = undefined;
		const isAlone = !this.viewstack || this.viewstack.size() < 2;
		// A page that came below a dialog is activated a second time when the dialog has gone.
		if (isNew) this.#isEntered = false;
		const staysPut = this.#isEntered ? opener === undefined : isAlone;
		clearTimeout(this.#focusTimer);
		const place = () => {
			// On a slow phone or line, the page can still be without its title.
			const isEarly = !this.rendered || isTitleLate(this);
			if (isEarly || isBehindDialog(this.el)) {
				this.#focusTimer = setTimeout(place, FOCUS_AFTER_MS);
				return;
			}
			this.#isEntered = true;
			if (staysPut) recoverFocus(this);
			else if (opener === undefined) focusNewPage(this);
			else restoreFocus(this, opener);
		};
		this.#focusTimer = setTimeout(place, FOCUS_AFTER_MS);
	}

	/** Otherwise the second tap of a double tap would press a button of the new page. */
	#ignoreSecondTap(): void {
		this.el.classList.add("just-shown");
		clearTimeout(this.#tapTimer);
		this.#tapTimer = setTimeout(
			() => this.el.classList.remove("just-shown"),
			DOUBLE_TAP_MS,
		);
	}

	/** Renders after a wait. A later call replaces an earlier one that still waits. */
	#renderAfter(wait: number, render: () => void): void {
		clearTimeout(this.renderingTimeoutHandler);
		if (this.isDestroyed()) return;
		this.renderingTimeoutHandler = setTimeout(render, wait);
	}
}

export type { PageAnimation, PageViewOptions } from "./pages/MovablePage";
