/*
 * Shows banners above a form and puts the finished gift card into the cart. The form only raises
 * events; this page reads its values, sets them on the shared model, checks them and sends the
 * order. After success it shows a notice and closes, and after a failure the form gets the error
 * and the page stays open.
 */
import context from "ambientbox";
import { create, requireClass } from "classbin";
import type { EventTable } from "modelbase";
import { setContent } from "paneworks";
import type { GiftCardOrder } from "../../cart/CartEntryAttributes";
import { getGiftcardCode } from "../../core/country/countryRecord";
import { l } from "../../core/country/localizations";
import { sendCovered } from "../../core/requests/sendCovered";
import MenuBarView from "../../core/views/bars/MenuBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import GiftCard from "../GiftCard";
import FormGiftCardBuyView from "./FormGiftCardBuyView";
import { giftcard_buy, giftcard_placeholder } from "./giftcard_buy";
import "./GiftCardBuyPage.css";

interface GiftCardBuyPageOptions extends CorePageOptions {
	model: GiftCard;
}

/** The editors' banners about gift cards, and the form to buy one. */
export default class GiftCardBuyPage extends CorePage<GiftCardBuyPageOptions> {
	declare model: GiftCard;
	override readonly keepsDraft = true;
	override readonly visitEvent = "giftcard_buy";
	/**
	 * The menu button is hidden only if the state's "main" is exactly true. Without a state it
	 * stays.
	 */
	override bar = new MenuBarView({
		addClass: "form-bar back-bar",
		title: l("GIFTCARD->GIFTCARD_BUY_TITLE"),
		hideMenuButton: this.getState()?.get("main") === true,
	});
	#form = new FormGiftCardBuyView({ model: this.options.model });
	/**
	 * Must stand above the banners view, which takes this collection as it is set up.
	 */
	#content = create("Banners", [], { path: "giftcard-buy" });
	#banners = create("BannersView", {
		state: this.getState(),
		collection: this.#content,
		placeholder: giftcard_placeholder(),
	});

	constructor(options: GiftCardBuyPageOptions) {
		super(options);
		this.debounce("onFAQButtonClick");
		this.listenTo(this.#form, "add-to-cart", this.onAddToCart);
		this.listenTo(this.#form, "open-giftcard-faq", this.onFAQButtonClick);
	}

	override getName(): string {
		return "giftcard_buy";
	}

	override addClass(): string {
		return "giftcard-buy-page";
	}

	override events(): EventTable {
		return { "click .js-faq": "onFAQButtonClick" };
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (rendered) return this;
		setContent(this.cache.content, giftcard_buy());
		this.showSubView("banners", this.#banners, ".js-banners");
		// The keyboard moves the whole page up, and not the form alone.
		this.#form.setContainer(this.$(".js-container"));
		this.showSubView("form", this.#form, ".js-form");
		return this;
	}

	onAddToCart(): void {
		const { model } = this;
		this.closeKeyboard();
		const present = this.#form.getFieldsValue() as GiftCardOrder;
		// The values go into the model first, because isValid checks what the model holds. If a
		// field is wrong, nothing is sent.
		model.set(present);
		if (!model.isValid({ action: GiftCard.GIFTCARD_ACTION_BUY })) return;
		// The code is the country's one for gift cards and goes only into the order. The model
		// doesn't get it.
		const order = { ...present, code: getGiftcardCode() };
		// The cart reports through `done` alone, so the handlers are not used. On a failure,
		// Object() turns null or undefined into an empty object, so the form can always read
		// properties from it.
		sendCovered(
			(_handlers, done) => context.cart.addGiftCard(order, done),
			() => {
				const text = l("GIFTCARD->GIFTCARD_ADDED_TO_CART");
				context.pubsub.trigger("notify", text);
				this.close();
			},
			(failure) => this.#form.onServerError(undefined, Object(failure)),
		);
	}

	onFAQButtonClick(): void {
		const page = {
			state: this.getState(),
			path: "/info/faq-giftcard",
			title: l("GIFTCARD->GIFTCARD_TITLE"),
		};
		// The class is looked up by its name at the moment of the click, so this module needs no
		// import of it.
		requireClass("BannersController").openBannersPage(page);
	}

	onPop(): void {
		// Ends the network's work for the banners when the page is left. Where the context has no
		// network, nothing happens.
		context.network?.close(this.#content.getNetwork(), this.#content);
	}
}
