import context from "ambientbox";
import { requireClass } from "classbin";
import type { EventTable } from "modelbase";
import { setContent } from "paneworks";
import { getCustomerServicePhoneNumber } from "../../core/country/countryRecord";
import { sanitizeTel } from "../../core/helpers/sanitizeTel";
import CoreView from "../../core/views/CoreView";
import cart_empty from "./cart_empty";
import { areThere } from "./neighbours";
import "./CartEmptyView.css";

/** What stands in a cart with nothing in it: the way to the shop, and whom to ask. */
export default class CartEmptyView extends CoreView {
	override addClass(): string {
		return "cart-empty empty-state";
	}

	override events(): EventTable {
		return {
			"click .js-go-to": "onClickGoTo",
			"click .js-help": "onHelpClick",
		};
	}

	override onRender(): void {
		const phone = getCustomerServicePhoneNumber();
		setContent(this.el, cart_empty(phone, sanitizeTel(phone)));
		this.$(".js-help").prop("hidden", !areThere("ContactUsPage"));
	}

	onClickGoTo(event: JQuery.TriggeredEvent): void {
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
