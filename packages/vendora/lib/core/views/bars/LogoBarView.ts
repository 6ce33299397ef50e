import { html } from "paneworks";
import { defaults } from "underscore";
import MenuBarView, { type MenuBarViewOptions } from "./MenuBarView";
import "./LogoBarView.css";

/** A bar with the brand's logo in place of a title. */
export default class LogoBarView<
	Options extends MenuBarViewOptions = MenuBarViewOptions,
> extends MenuBarView<Options> {
	constructor(options = {} as Options) {
		const logo = html`<div class="logo" role="img" aria-label="Calvory"></div>`;
		super(defaults(options, { center: logo }));
	}

	override addClass(): string {
		return `${super.addClass()} logo-navigation-bar`;
	}

	/** The bars of the sign-in have no menu to lead to. */
	protected override isWithoutMenu(): boolean {
		return true;
	}
}
