import context from "ambientbox";
import { create, requireClass } from "classbin";
import type { EventTable } from "modelbase";
import { setContent } from "paneworks";
import type Banners from "../../content/Banners";
import { l } from "../../core/country/localizations";
import { CatchUp } from "../../core/requests/CatchUp";
import { isCancelled, isUnclear } from "../../core/requests/failures";
import { once } from "../../core/requests/once";
import MenuBarView from "../../core/views/bars/MenuBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import type FidelityCard from "../FidelityCard";
import FidelityCardController from "../FidelityCardController";
import { renewCard } from "../renewCard";
import CreateFidelityModal from "./CreateFidelityModal";
import fidelity_card_page_placeholder from "./fidelity_card_page_placeholder";
import { PageActions } from "./widgets/BaseFidelityPageWidgetView";
import WidgetList from "./widgets/WidgetList";
import { FidelityPageWidgetTypes } from "./widgets/widgetTypes";
import "./FidelityCardPage.css";

/**
 * Shows the loyalty card, and the parts that editors have written for holders, for customers
 * without a card, or for guests. The page changes when a customer signs in or out, and when the
 * card changes.
 */
export default class FidelityCardPage extends CorePage {
	override readonly isPrivate = false;
	/** Undefined for a guest. */
	declare model: FidelityCard | undefined;
	declare collection: Banners;
	override bar = new MenuBarView({
		title: l("FIDELITY->TITLE"),
		hideMenuButton: this.getState()?.get("main") === true,
	});
	readonly #widgets = new WidgetList(this, this.cache.content, (action) =>
		this.onWidgetAction(action),
	);
	/** The parts with the card itself. They show also when the editors' page is late, lost or empty. */
	readonly #ownCard = [
		FidelityPageWidgetTypes.Card,
		FidelityPageWidgetTypes.PointsRecap,
	].map((type) => create("Banner", { type }));
	/** Counts the checks of the card. An answer to an earlier one may belong to another customer. */
	#turn = 0;
	readonly #renewOnce = once();
	/** Reads the card and the editors' page again until the page is complete. */
	readonly #catchUp = new CatchUp(() =>
		FidelityCardController.fetchFidelityCard(context, (error) => {
			if (this.isDestroyed()) return;
			if (error) this.#tryAgainLater(error);
			else this.fetchContent();
		}),
	);

	constructor(options?: CorePageOptions) {
		super(options);
		setContent(this.cache.content, fidelity_card_page_placeholder());
		this.collection = create("Banners", [], { path: "fidelity" });
		this.listenTo(this.collection, "sync", this.renderWidgets);
		this.listenTo(this.collection, "error", this.onContentError);
		const { countrySettings, pubsub } = context;
		this.listenTo(countrySettings, "change:fidelity", this.fetchContent);
		this.listenTo(pubsub, "auth:login auth:logout", this.checkForFidelityCard);
		this.checkForFidelityCard();
	}

	override getName(): string {
		return "fidelity_page";
	}

	override addClass(): string {
		return "fidelity-card-page";
	}

	override events(): EventTable {
		return { "click .js-retry": "checkForFidelityCard" };
	}

	/** Reads the points again when the customer comes back, for example after a purchase. */
	override onActivate(firstTime: boolean): void {
		super.onActivate(firstTime);
		if (!firstTime && this.model?.fetched)
			FidelityCardController.fetchFidelityCard(context, () => {});
	}

	onPop(): void {
		const { collection } = this;
		this.#catchUp.end();
		context.network?.close(collection.getNetwork(), collection);
	}

	/** Finds out who is signed in and has which card, and shows the parts for this customer. */
	checkForFidelityCard(): void {
		this.#turn += 1;
		const turn = this.#turn;
		this.hideLoadFailure();
		this.#catchUp.end();
		this.#follow(undefined);
		this.fetchContent();
		this.renderWidgets();
		if (!context.auth.isLoggedIn()) return;
		requireClass("UsersController").fetchUserMiddleware(context, () => {
			if (turn !== this.#turn) return;
			this.#follow(context.user?.fidelityCard);
			if (this.model) this.#loadCard(this.model, turn);
			else this.showLoadFailure();
		});
	}

	fetchContent(): void {
		this.collection.fetch();
	}

	/** Does nothing as long as it is unknown whether the customer has a card. */
	renderWidgets(): void {
		const { collection, model } = this;
		const isKnown =
			!context.auth.isLoggedIn() ||
			model?.isAssociatedToUser() ||
			model?.fetched;
		if (!isKnown) return;
		const hasContent = collection.length > 0;
		this.#widgets.show(hasContent ? collection.models : this.#ownCard, model);
		if (this.#widgets.views.length > 0) this.hideLoadFailure();
		else if (collection.fetched && !collection.fetching) this.showLoadFailure();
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
		if (model?.isAssociatedToUser())
			this.#renewOnce((release) => renewCard(model, release));
	}

	/** Scrolls the steps of the programme to the middle of the page. */
	goToThresholds(): void {
		const target = this.#widgets.find(FidelityPageWidgetTypes.Thresholds);
		if (!target) return;
		const { content } = this.cache;
		const space = (content.clientHeight - target.offsetHeight) / 2;
		const distance =
			target.getBoundingClientRect().top - content.getBoundingClientRect().top;
		this.scrollToElement(content, content.scrollTop + distance - space);
	}

	/** Shows the failure only while the page is empty. Parts that it already shows stay. */
	onContentError(_page: Banners, failure: unknown): void {
		if (isCancelled(failure)) return;
		if (this.#widgets.views.length === 0) this.showLoadFailure();
		this.#tryAgainLater(failure);
	}

	/** Called when the card was created, replaced or read again. */
	onCardSync(): void {
		this.fetchContent();
		this.triggerAnalytics();
	}

	/** After a refusal of the shop, another try would change nothing. */
	#tryAgainLater(failure: unknown): void {
		if (isUnclear(failure)) this.#catchUp.begin();
	}

	#follow(card: FidelityCard | undefined): void {
		if (this.model) this.stopListening(this.model);
		this.model = card;
		if (card) this.listenTo(card, "change:code", this.renderWidgets);
	}

	/** Shows the card's number at once when it is known. The points follow. */
	#loadCard(card: FidelityCard, turn: number): void {
		this.renderWidgets();
		FidelityCardController.fetchFidelityCard(context, (error) => {
			if (turn !== this.#turn || this.isDestroyed()) return;
			this.listenTo(card, "sync", this.onCardSync);
			if (error) {
				context.pubsub.trigger("error", error);
				this.#tryAgainLater(error);
			}
			if (!card.fetched) {
				this.showLoadFailure();
				return;
			}
			this.renderWidgets();
			if (!error) this.triggerAnalytics();
		});
	}
}
