/*
 * Builds the page of saved cards from three sub-views: a header, a list inside a form, and a
 * footer. The first render sets up the form, then the cards, then the footer. Header and list are
 * built again whenever "creditcards:silentupdate" is published, while the form and the footer
 * stay. Both parts work on the same collection, and the list also gets the header view itself.
 */
import context from "ambientbox";
import type { EventTable } from "modelbase";
import { html, setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import CoreBarView from "../../core/views/bars/CoreBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import type CreditCards from "../CreditCards";
import CreditCardsListFooterView from "./CreditCardsListFooterView";
import CreditCardsListHeaderView from "./CreditCardsListHeaderView";
import CreditCardsListView from "./CreditCardsListView";
import { leaveWithoutFastCheckout } from "./leaveWithoutFastCheckout";
import "./CreditCardsPage.css";

interface CreditCardsPageOptions extends CorePageOptions {
	/** Whether the page was opened from the account, where cards can be removed. */
	userMenu?: boolean;
	collection: CreditCards;
}

/** The customer's saved cards. One of them is the favourite. */
export default class CreditCardsPage extends CorePage<CreditCardsPageOptions> {
	declare collection: CreditCards;
	override bar = new CoreBarView({
		title: l("USERS_CREDIT_CARDS->TITLE"),
		addClass: "back-bar",
	});

	constructor(options: CreditCardsPageOptions) {
		super(options);
		leaveWithoutFastCheckout(this);
		// Before the first render there is nothing to replace: onRender will build the list from
		// the collection as it is then.
		this.listenTo(context.pubsub, "creditcards:silentupdate", () => {
			if (this.rendered) this.#showCards();
		});
	}

	override defaults(): CorePageOptions {
		return { ...super.defaults(), autoScroll: false };
	}

	override addClass(): string {
		return "credit-cards-page";
	}

	override events(): EventTable {
		return { "submit form": "onFormSubmit" };
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (rendered) return this;
		// The form makes the radios of the rows one group.
		setContent(this.cache.content, html`<form class="js-list"></form>`);
		// The list is placed in ".js-list", so the form must already be in the content.
		this.#showCards();
		this.createSubView("footer", CreditCardsListFooterView);
		return this;
	}

	onFormSubmit(event: JQuery.SubmitEvent): void {
		// Without this the browser would send the form and load a new document.
		event.preventDefault();
	}

	#showCards(): void {
		const { collection } = this;
		const { userMenu = false } = this.options;
		const state = this.getState();
		const headerView = new CreditCardsListHeaderView({
			state,
			collection,
			userMenu,
		});
		// The old header goes first, because this method runs again on each silent update. On the
		// first call there is no header to remove.
		this.removeSubView("header").addSubView("header", headerView);
		const list = { collection, userMenu, headerView };
		this.createSubView("list", CreditCardsListView, list, ".js-list");
	}
}
