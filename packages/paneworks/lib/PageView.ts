import { Move } from "layerdeck";
import { View } from "modelbase";
import type { PageViewOptions } from "./pages/MovablePage";
import SwipeablePage from "./pages/SwipeablePage";
import { requestNextAnimationFrame } from "./utils/requestAnimationFrame";
import "./PageView.css";

/** So late the second tap of a double tap can end, from the end of the first. */
const DOUBLE_TAP_MS = 400;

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

	/** The soft keyboard goes when nothing has the focus. A dialog above the page keeps its own. */
	closeKeyboard(): void {
		const { activeElement } = document;
		const isAbove =
			activeElement?.closest(".ui-modal")?.contains(this.el) === false;
		if (activeElement instanceof HTMLElement && !isAbove) activeElement.blur();
	}

	onBeforeActivate(firstTime?: boolean, animated?: boolean): void {
		this.closeKeyboard();
		if (firstTime !== undefined) this.#passOverSecondTap();
		const comesBack = firstTime === false && animated === true;
		if (comesBack && this.options.animated === true) {
			this.move(100, Move.RESTORE, true);
		}
	}

	onActivate(_firstTime: boolean): void {
		this.closeKeyboard();
		this.el.classList.remove("deactivate");
		this.isActive = true;
		this.getState()?.trigger("activated");
	}

	onBeforeDeactivate({ closeKeyboard = true }: DeactivateOptions = {}): void {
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
		super.onDestroy();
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
