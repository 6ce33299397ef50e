import { Move } from "layerdeck";
import { View } from "modelbase";
import type { PageViewOptions } from "./pages/MovablePage";
import {
	catchFocus,
	enterPage,
	isBehindClosingDialog,
	returnToPage,
} from "./pages/placeFocus";
import SwipeablePage from "./pages/SwipeablePage";
import { bringsKeyboard, findPlace } from "./utils/focus";
import { requestNextAnimationFrame } from "./utils/requestAnimationFrame";
import "./PageView.css";

/** So late the second tap of a double tap can end, from the end of the first. */
const DOUBLE_TAP_MS = 400;
/** By then the title of a page that has arrived is there, and nothing moves any more. */
const FOCUS_AFTER_MS = 200;

interface DeactivateOptions {
	closeKeyboard?: boolean;
}

/**
 * A screen, which lives in a view stack. Its content is built once it has
 * arrived, and waits while a finger has the page.
 */
export default class PageView<
	Options extends PageViewOptions = PageViewOptions,
> extends SwipeablePage<Options> {
	/** Whether the page is the one in front of its stack. */
	isActive = false;
	renderingTimeoutHandler: ReturnType<typeof setTimeout> | undefined;
	/** Whether the push move has begun. */
	moved = false;
	#secondTap: ReturnType<typeof setTimeout> | undefined;
	#focusing: ReturnType<typeof setTimeout> | undefined;
	/** Not while the focus has yet to come to a new page. */
	#isEntered = true;
	/** What the customer used last before another page came; none while none is there. */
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
	 * The first render of an animated page starts its push move and builds the
	 * content after it. A render asked while the page moves is tried again later.
	 */
	override render(): this {
		const { animated, duration = 0, deltaPageRender = 0 } = this.options;
		if (this.pageStatus === "moving") {
			this.#renderAfter(duration, () => this.render());
		} else if (animated && !this.rendered) {
			if (!this.moved) this.move(100, Move.PUSH, true);
			this.moved = true;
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

	/** The page's bar, asked after `getBarView`. */
	getNavigationBar(): View | null | undefined {
		return undefined;
	}

	getBarView(): View | null | undefined {
		return undefined;
	}

	/** The soft keyboard goes with the focus of its field. A dialog above the page keeps its own. */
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
		if (firstTime !== undefined) this.#passOverSecondTap();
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
		clearTimeout(this.#focusing);
		this.#isEntered = true;
		this.#opener = findPlace();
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
		clearTimeout(this.#focusing);
		super.onDestroy();
	}

	/**
	 * Gives a new page the focus, and one that comes back what had led away from it. One
	 * that covers no other, or wasn't covered itself, leaves the focus where it is, unless
	 * that is nowhere.
	 */
	protected placeFocus(isNew: boolean): void {
		const opener = this.#opener;
		this.#opener = undefined;
		const isAlone = !this.viewstack || this.viewstack.size() < 2;
		// A page that came beneath a dialog is activated once more when that has gone.
		if (isNew) this.#isEntered = false;
		const staysPut = this.#isEntered ? opener === undefined : isAlone;
		clearTimeout(this.#focusing);
		const place = () => {
			if (isBehindClosingDialog(this.el)) {
				this.#focusing = setTimeout(place, FOCUS_AFTER_MS);
				return;
			}
			this.#isEntered = true;
			if (staysPut) catchFocus(this);
			else if (opener === undefined) enterPage(this);
			else returnToPage(this, opener);
		};
		this.#focusing = setTimeout(place, FOCUS_AFTER_MS);
	}

	/** It was meant for what the first tap pressed, on the page before. */
	#passOverSecondTap(): void {
		this.el.classList.add("just-shown");
		clearTimeout(this.#secondTap);
		this.#secondTap = setTimeout(
			() => this.el.classList.remove("just-shown"),
			DOUBLE_TAP_MS,
		);
	}

	/** One render waits at a time: the last one asked. */
	#renderAfter(wait: number, render: () => void): void {
		clearTimeout(this.renderingTimeoutHandler);
		if (this.isDestroyed()) return;
		this.renderingTimeoutHandler = setTimeout(render, wait);
	}
}

export type { PageAnimation, PageViewOptions } from "./pages/MovablePage";
