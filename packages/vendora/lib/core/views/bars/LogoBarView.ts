import { html } from "paneworks";
import MenuBarView, { type MenuBarViewOptions } from "./MenuBarView";
import "./LogoBarView.css";

/** A bar with the brand's logo in place of a title. */
export default class LogoBarView<
	Options extends MenuBarViewOptions = MenuBarViewOptions,
> extends MenuBarView<Options> {
	override defaults(): MenuBarViewOptions {
		const center = html`<div class="logo" role="img" aria-label="Calvory"></div>`;
		return { ...super.defaults(), center };
	}

	override addClass(): string {
		return `${super.addClass()} logo-navigation-bar`;
	}

	/** The sign-in uses these bars, and has no menu. */
	protected override isWithoutMenu(): boolean {
		return true;
	}
}
