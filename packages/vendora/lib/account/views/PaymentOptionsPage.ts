/*
 * Shows a menu with a single row for credit cards, seen only while fast checkout is enabled for
 * the country. The row is always in the list from getRows, and onRender shows or hides it. A
 * change of the setting renders the page again, so an open page follows it.
 */
import context from "ambientbox";
import { requireClass } from "classbin";
import { l } from "../../core/country/localizations";
import { cover } from "../../core/requests/covered";
import CoreBarView from "../../core/views/bars/CoreBarView";
import type { EditPageOptions } from "../../core/views/EditPage";
import RowMenuPage, { type MenuRow } from "../../core/views/RowMenuPage";
import ViewParts from "../../core/views/ViewParts";
import type User from "../User";
import "./accountMenu.css";

/** A menu that opens the saved cards, in countries where the app can pay with them. */
export default class PaymentOptionsPage extends RowMenuPage<
	EditPageOptions<User>
> {
	override readonly visitEvent = "myaccount_payment_options";
	override bar = new CoreBarView({
		addClass: "form-bar back-bar",
		title: l("USER_PAYMENT_OPTIONS->TITLE"),
	});
	#parts = new ViewParts(this.el);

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
		// Read on every render, not just the first, because the setting may have changed since.
		const hasCards = context.countrySettings.isFastCheckoutEnabled();
		// Anything but true hides the row, also a setting that is undefined.
		this.#parts.show("credit-card", hasCards === true);
		return this;
	}

	protected override getRows(): MenuRow[] {
		const text = l("USER_PAYMENT_OPTIONS->CREDIT_CARD");
		return [["credit-card", text, "icon-credit-card"]];
	}

	/**
	 * Doesn't look at which row was chosen, which is right only while getRows returns one row.
	 */
	protected override openRow(): void {
		const options = { state: this.getState(), animated: true, userMenu: true };
		requireClass("CreditCardsController").openCreditCardsPage(options, cover());
	}
}
