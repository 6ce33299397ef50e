import context from "ambientbox";
import { requireClass } from "classbin";
import { l } from "../../core/country/localizations";
import CoreBarView from "../../core/views/bars/CoreBarView";
import type { EditPageOptions } from "../../core/views/EditPage";
import RowMenuPage, { type MenuRow } from "../../core/views/RowMenuPage";
import type User from "../User";
import "./accountMenu.css";

/** What a customer pays with: her saved cards, where they can be used. */
export default class PaymentOptionsPage extends RowMenuPage<
	EditPageOptions<User>
> {
	override readonly visitEvent = "myaccount_payment_options";
	override bar = new CoreBarView({
		addClass: "form-bar back-bar",
		title: l("USER_PAYMENT_OPTIONS->TITLE"),
	});

	constructor(options: EditPageOptions<User>) {
		super(options);
		const { countrySettings } = context;
		this.listenTo(countrySettings, "change:fastCheckout", this.render);
	}

	override getName(): string {
		return "payment_options";
	}

	override addClass(): string {
		return "payment-options-page";
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		const hasCards = context.countrySettings.isFastCheckoutEnabled();
		this.$(".js-credit-card").prop("hidden", !hasCards);
		return this;
	}

	protected override getRows(): MenuRow[] {
		const text = l("USER_PAYMENT_OPTIONS->CREDIT_CARD");
		return [["credit-card", text, "icon-credit-card"]];
	}

	protected override openRow(): void {
		const { loadingScreen } = context;
		loadingScreen?.show();
		requireClass("CreditCardsController").openCreditCardsPage(
			{ state: this.getState(), animated: true, userMenu: true },
			() => loadingScreen?.hide(),
		);
	}
}
