import context from "ambientbox";
import { html } from "paneworks";
import { l } from "../../country/localizations";
import CoreBarView, { type CoreBarViewOptions } from "./CoreBarView";

export interface MenuBarViewOptions extends CoreBarViewOptions {
	hideMenuButton?: boolean;
}

/** A bar with a button to the menu on its right side, unless `right` is given. */
export default class MenuBarView<
	Options extends MenuBarViewOptions = MenuBarViewOptions,
> extends CoreBarView<Options> {
	#leadsToMenu: boolean;

	constructor(options?: Options) {
		super(options);
		const { hideMenuButton, right } = this.options;
		this.el.classList.toggle("hide-menu-button", hideMenuButton === true);
		this.#leadsToMenu = !right && !(hideMenuButton ?? this.isWithoutMenu());
		if (!this.#leadsToMenu) return;
		const label = l("NAVIGATION_BAR->MENU");
		this.options.right = html`<i class="icon-menu" role="img" aria-label="${label}"></i>`;
	}

	override addClass(): string {
		return `${super.addClass()} menu-navigation-bar`;
	}

	override onRightSideClick(event: JQuery.TriggeredEvent): void {
		super.onRightSideClick(event);
		if (!this.#leadsToMenu) return;
		context.pubsub.trigger("analytics", "hamburger_menu");
		context.page.navigate("menu", { trigger: true });
	}

	/**
	 * The default of `hideMenuButton`: the first page of a tab needs no menu button, because the
	 * menu is in the tab bar below it.
	 */
	protected isWithoutMenu(): boolean {
		return this.options.back === false;
	}
}
