import context from "ambientbox";
import type { ViewStack } from "layerdeck";
import type { EventTable } from "modelbase";
import os_bar_view from "../../templates/navigations/os_bar_view";
import { dropFocus } from "../utils/focus";
import { addContent, type Content } from "../utils/html";
import { type ElementSource, fill } from "./bars/contents";
import MovableBar, { type MovableBarOptions, SIDES } from "./bars/MovableBar";
import "./OsBarView.css";

/** A text is shown as it is written. Markup has a type of its own. */
type SideContent = ElementSource | Content | null;

export interface OsBarViewOptions extends MovableBarOptions {
	addClass?: string | (() => string);
	/** The stack whose top page the back button closes. By default it is that of the page. */
	viewstack?: ViewStack;
	left?: SideContent;
	center?: SideContent;
	right?: SideContent;
	hideBackButton?: boolean;
	/** Whether a tap on the left side goes back. */
	popViewOnBackButton?: boolean;
	/** The name of the back button for screen readers. */
	backLabel?: string;
}

declare module "../utils/getContextOptions" {
	interface KitOptions {
		OsBarView: OsBarViewOptions;
	}
}

/**
 * A bar with three parts, of which the left one is the back button. Raises "leftClick",
 * "centerClick" and "rightClick" (event).
 */
export default class OsBarView<
	Options extends OsBarViewOptions = OsBarViewOptions,
> extends MovableBar<Options> {
	#viewstack: ViewStack | undefined;
	template = os_bar_view;

	constructor(options?: Options) {
		super(options);
		this.#viewstack = this.options.viewstack;
		delete this.options.viewstack;
		const { addClass = "" } = this.options;
		this.$el.addClass(typeof addClass === "function" ? addClass() : addClass);
		this.debounce("onLeftSideClick");
		this.debounce("onCenterSideClick");
		this.debounce("onRightSideClick");
	}

	override defaults(): OsBarViewOptions {
		return {
			...super.defaults(),
			addClass: "",
			left: null,
			center: null,
			right: null,
			hideBackButton: false,
			popViewOnBackButton: true,
			backLabel: "Back",
			pageAnimation: "push_left",
			animateLeft: true,
			animateCenter: true,
			animateRight: true,
		};
	}

	override kitName() {
		return "OsBarView" as const;
	}

	override className(): string {
		return `ui-navigation-bar ui-ios-navigation-bar ui-os-navigation-bar ${this.addClass()}`;
	}

	override events(): EventTable {
		return {
			"click .left-side": "onLeftSideClick",
			"click .center-side": "onCenterSideClick",
			"click .right-side": "onRightSideClick",
		};
	}

	/** The stack comes from the state, which a bar can get later from its page. */
	get viewstack(): ViewStack | undefined {
		const own = this.#viewstack ?? this.getState()?.get("viewstack");
		return own ?? context.viewstack;
	}

	set viewstack(viewstack: ViewStack | undefined) {
		this.#viewstack = viewstack;
	}

	/** The parts are transparent until a movement or a subclass shows them. */
	override onRender(rendered: boolean): unknown {
		if (rendered) return this;
		addContent(this.el, this.template());
		for (const name of SIDES) {
			const side = this.el.querySelector<HTMLElement>(`.${name}-side`);
			if (!side) continue;
			this.cache[name] = side;
			side.style.opacity = "0";
			const content = this.options[name];
			if (content) fill(this, side, content);
		}
		const { left } = this.cache;
		const { hideBackButton, popViewOnBackButton, backLabel } = this.options;
		if (left && hideBackButton) left.style.display = "none";
		if (left && popViewOnBackButton) left.ariaLabel = backLabel ?? null;
		return this;
	}

	showBackButton(): void {
		this.#displayBackButton(true);
	}

	hideBackButton(): void {
		this.#displayBackButton(false);
	}

	onLeftSideClick(event: JQuery.TriggeredEvent): void {
		if (this.options.popViewOnBackButton) {
			event.preventDefault();
			event.stopPropagation();
			dropFocus();
			this.viewstack?.popView(undefined, { animated: true, delay: true });
		}
		this.trigger("leftClick", event);
	}

	onCenterSideClick(event: JQuery.TriggeredEvent): void {
		this.trigger("centerClick", event);
	}

	onRightSideClick(event: JQuery.TriggeredEvent): void {
		this.trigger("rightClick", event);
	}

	#displayBackButton(shown: boolean): void {
		this.options.hideBackButton = !shown;
		if (!this.rendered) return;
		this.requestAnimationFrame(() => {
			if (this.cache.left) this.cache.left.style.display = shown ? "" : "none";
		});
	}
}
