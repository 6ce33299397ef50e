/*
 * Draws the block anew at each sign-in and sign-out, because the button to sign in depends on the
 * session. Two of the buttons lead to their pages from here, while the sign-in is only raised as
 * an event and left to the listener.
 */
import context from "ambientbox";
import { requireClass } from "classbin";
import type { EventTable } from "modelbase";
import { type BaseViewOptions, setContent } from "paneworks";
import { getCustomerServicePhoneNumber } from "../../core/country/countryRecord";
import { sanitizeTel } from "../../core/helpers/sanitizeTel";
import CoreView from "../../core/views/CoreView";
import cart_empty from "./cart_empty";
import "./CartEmptyView.css";

/**
 * Shown in place of an empty cart: buttons that lead to the shop, to the sign-in and to customer
 * service. Raises "login".
 */
export default class CartEmptyView extends CoreView {
	constructor(options?: BaseViewOptions) {
		super(options);
		// Several quick taps count as one, so "login" isn't raised for each of them.
		this.debounce("onSignInClick");
		this.listenTo(context.pubsub, "auth:login auth:logout", this.render);
	}

	override addClass(): string {
		return "cart-empty empty-state";
	}

	override events(): EventTable {
		return {
			"click .js-go-to": "onClickGoTo",
			"click .js-help": "onHelpClick",
			"click .js-sign-in": "onSignInClick",
		};
	}

	override onRender(): void {
		const phone = getCustomerServicePhoneNumber();
		setContent(this.el, cart_empty(phone, sanitizeTel(phone)));
		// Every render writes a new button, so its visibility has to be set again after the
		// content.
		const [signIn] = this.$(".js-sign-in");
		if (signIn) signIn.hidden = context.auth.isLoggedIn();
	}

	onSignInClick(): void {
		this.trigger("login");
	}

	onClickGoTo(event: JQuery.TriggeredEvent): void {
		// Keeps the browser from following a link itself, as the app's router changes the page.
		event.preventDefault();
		context.page.navigate(env.SHOPPING_ROUTE, { trigger: true });
	}

	onHelpClick(): void {
		const question = { type: "product" } as const;
		requireClass("ContactUsController").openContactUsPage(
			this.getState(),
			question,
		);
	}
}
