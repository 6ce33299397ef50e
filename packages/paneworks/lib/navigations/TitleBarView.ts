/*
 * Renders a title into the bar's element and lets page movements set its opacity. The bar begins
 * transparent and is seen only after `move` has faded it in.
 */
import type { MoveKind } from "layerdeck";
import bar_view from "../../templates/navigations/bar_view";
import { type Content, setContent } from "../utils/html";
import BarView, { type BarViewOptions } from "./BarView";
import "./TitleBarView.css";

export interface TitleBarViewOptions extends BarViewOptions {
	title?: Content;
}

/** A bar with a title that fades in and out. */
export default class TitleBarView<
	Options extends TitleBarViewOptions = TitleBarViewOptions,
> extends BarView<Options> {
	template = bar_view;

	constructor(options?: Options) {
		super(options);
		this.el.style.opacity = "0";
	}

	override defaults(): TitleBarViewOptions {
		return { ...super.defaults(), title: "" };
	}

	override className(): string {
		return `ui-navigation-bar ui-title-navigation-bar ${this.addClass()}`;
	}

	override onRender(rendered: boolean): unknown {
		// A second rendering keeps the content, so a changed title isn't picked up here.
		if (!rendered) {
			const { title = "" } = this.options;
			setContent(this.el, this.template({ title }));
		}
		return this;
	}

	override move(percentage: number, kind: MoveKind): this {
		// Passes the bar's own element, so the whole bar fades and not just the title.
		this.fade(this.el, percentage, kind);
		return this;
	}
}
