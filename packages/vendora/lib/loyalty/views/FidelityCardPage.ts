import context from "ambientbox";
import { create, requireClass } from "classbin";
import type { EventTable } from "modelbase";
import { html, setContent } from "paneworks";
import type Banners from "../../content/Banners";
import { l } from "../../core/country/localizations";
import { type Failure, isCalledOff } from "../../core/requests/failures";
import MenuBarView from "../../core/views/bars/MenuBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import load_failure from "../../core/views/waiting/load_failure";
import type FidelityCard from "../FidelityCard";
import FidelityCardController from "../FidelityCardController";
import { renewCard } from "../renewCard";
import CreateFidelityModal from "./CreateFidelityModal";
import type BaseFidelityPageWidgetView from "./widgets/BaseFidelityPageWidgetView";
import { PageActions } from "./widgets/BaseFidelityPageWidgetView";
import { FidelityPageWidgetTypes, findWidgetView } from "./widgets/widgetTypes";
import "./FidelityCardPage.css";

const outline = html`
<div class="outline">
	<div class="skeleton card"></div>
	<div class="skeleton line"></div><div class="skeleton line"></div>
	<div class="skeleton line"></div><div class="skeleton line"></div>
</div>`;

/** What somebody at a till needs, even when the editors' page can't be had. */
const { Card, PointsRecap } = FidelityPageWidgetTypes;
const OWN_CARD = [{ type: Card }, { type: PointsRecap }];

/**
 * The loyalty card, and what editors have to tell of the programme: to holders, to customers
 * without a card, and to guests. It follows who is signed in, and what becomes of her card.
 */
export default class FidelityCardPage extends CorePage {
	/** Missing for a guest. */
	declare model: FidelityCard | undefined;
	declare collection: Banners;
	/** In the order of the page. */
	widgetViews: BaseFidelityPageWidgetView[] = [];
	/** What the widgets were made from. */
	#shown = "";
	/** Answers that belong to an earlier customer, or an earlier try, count no more. */
	#turn = 0;
	#isRenewing = false;

	constructor(options?: CorePageOptions) {
		super(options);
		const state = this.getState();
		const bar = new MenuBarView({
			state,
			title: l("FIDELITY->TITLE"),
			hideMenuButton: state?.get("main") === true,
		});
		this.addSubView("navigationBar", bar);
		setContent(this.cache.content, outline);
		this.collection = create("Banners", [], { path: "fidelity" });
		this.listenTo(this.collection, "sync", this.renderWidgets);
		this.listenTo(this.collection, "error", this.onContentError);
		const { countrySettings, pubsub } = context;
		this.listenTo(countrySettings, "change:fidelity", this.fetchContent);
		this.listenTo(pubsub, "auth:login auth:logout", this.checkForFidelityCard);
		this.checkForFidelityCard();
	}

	/** What the analysts call it. */
	getName(): string {
		return "fidelity_page";
	}

	override addClass(): string {
		return "fidelity-card-page";
	}

	override events(): EventTable {
		return { "click .js-retry": "checkForFidelityCard" };
	}

	override getNavigationBar(): MenuBarView | undefined {
		return this.getSubView<MenuBarView>("navigationBar");
	}

	onPop(): void {
		context.network?.close(this.collection.getNetwork());
	}

	/** Finds out for whom the page is now, and what it has to tell her. */
	checkForFidelityCard(): void {
		this.#turn += 1;
		const turn = this.#turn;
		this.$(".load-failure").remove();
		this.#follow(undefined);
		this.fetchContent();
		this.renderWidgets();
		if (!context.auth.isLoggedIn()) return;
		requireClass("UsersController").fetchUserMiddleware(context, () => {
			if (turn !== this.#turn) return;
			this.#follow(context.user?.fidelityCard);
			if (this.model) this.#loadCard(this.model, turn);
			else this.#showFailure();
		});
	}

	fetchContent(): void {
		this.collection.fetch();
	}

	/** Widgets that would be the same again stay: she may just be showing her card. */
	renderWidgets(): void {
		const { collection, model } = this;
		const isKnown = !context.auth.isLoggedIn() || model?.fetched;
		if (!isKnown || collection.length === 0) return;
		const userType = FidelityCardController.getCurrentUserType();
		const shown = JSON.stringify([userType, model?.cid, collection]);
		if (shown === this.#shown) return;
		this.#shown = shown;
		this.removeWidgets();
		for (const component of collection.models) this.#addWidget(component);
		if (this.widgetViews.length === 0 && !collection.fetched)
			this.#showFailure();
	}

	removeWidgets(): void {
		for (const { id } of this.widgetViews) this.removeSubView(id);
		this.widgetViews = [];
		this.cache.content.replaceChildren();
	}

	onWidgetAction(action: string): void {
		const state = this.getState();
		const guestSignIn = false;
		const users = requireClass("UsersController");
		switch (action) {
			case PageActions.Login:
				users.openLoginModal({ guestSignIn });
				break;
			case PageActions.Signup:
				users.openRegisterModal({ guestSignIn });
				break;
			case PageActions.StoreLocator:
				requireClass("StoresController").openStoreLocatorPage(state);
				break;
			case PageActions.Rules:
				FidelityCardController.openRulesPage({ state });
				break;
			case PageActions.Faq:
				FidelityCardController.openFAQPage({ state });
				break;
			case PageActions.Renew:
				this.onFidelityRenewClick();
				break;
			case PageActions.Activate:
				if (!this.model) users.openLoginModal({ guestSignIn });
				else if (this.model.isNew())
					CreateFidelityModal.showModal({ model: this.model });
				break;
			case PageActions.GoToThresholds:
				this.goToThresholds();
		}
	}

	triggerAnalytics(): void {
		const hasCard = this.model?.isAssociatedToUser();
		const event = hasCard ? "fidelity_page" : "fidelity_request_page";
		context.pubsub.trigger("analytics", event);
	}

	onFidelityRenewClick(): void {
		const { model } = this;
		if (!model?.isAssociatedToUser() || this.#isRenewing) return;
		this.#isRenewing = true;
		renewCard(model, () => {
			this.#isRenewing = false;
		});
	}

	/** To the middle of the page. */
	goToThresholds(): void {
		const type = FidelityPageWidgetTypes.Thresholds;
		const target = this.widgetViews.find((view) => view.type === type)?.el;
		if (!target) return;
		const { content } = this.cache;
		const space = (content.clientHeight - target.offsetHeight) / 2;
		const distance =
			target.getBoundingClientRect().top - content.getBoundingClientRect().top;
		this.scrollToElement(content, content.scrollTop + distance - space);
	}

	/** What stands already stays. */
	onContentError(_page: Banners, failure: Failure): void {
		if (isCalledOff(failure) || this.collection.fetched) return;
		this.collection.reset(OWN_CARD);
		this.renderWidgets();
	}

	/** It was replaced, or has only just been made. */
	onCardSync(): void {
		this.fetchContent();
		this.triggerAnalytics();
	}

	#follow(card: FidelityCard | undefined): void {
		if (this.model) this.stopListening(this.model);
		this.model = card;
		if (card) this.listenTo(card, "change:code", this.renderWidgets);
	}

	/** A number that is known already shows at once, and the points follow. */
	#loadCard(card: FidelityCard, turn: number): void {
		const { loadingScreen, pubsub } = context;
		const isCovered = !card.fetched;
		if (isCovered) loadingScreen?.show();
		this.renderWidgets();
		FidelityCardController.fetchFidelityCard(context, (error) => {
			if (isCovered) loadingScreen?.hide();
			if (turn !== this.#turn || this.isDestroyed()) return;
			this.listenTo(card, "sync", this.onCardSync);
			if (error) pubsub.trigger("error", error);
			if (!card.fetched) {
				this.#showFailure();
				return;
			}
			this.renderWidgets();
			if (!error) this.triggerAnalytics();
		});
	}

	#addWidget(model: Banners["models"][number]): void {
		const { model: fidelityCard } = this;
		const Widget = findWidgetView(model.getText("type"));
		const view = new Widget({ model, fidelityCard, state: this.getState() });
		if (!view.isVisibleByCurrentUser()) {
			view.destroy();
			return;
		}
		this.widgetViews.push(view);
		this.listenTo(view, "action", this.onWidgetAction);
		this.showSubView(view.id, view, this.cache.content);
	}

	#showFailure(): void {
		this.$(".load-failure").remove();
		this.cache.$content.append(String(load_failure()));
	}
}
