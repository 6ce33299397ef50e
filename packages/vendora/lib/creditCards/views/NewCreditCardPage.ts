/*
 * Takes the details of a new card and has them saved. The form and the page share one model: a
 * submit copies the typed fields into it, checks it, and sends it behind a cover. The page closes
 * after a successful save, and the model is emptied when the page is destroyed.
 */
import { create } from "classbin";
import type { FieldValues } from "paneworks";
import { l } from "../../core/country/localizations";
import { sendCovered } from "../../core/requests/sendCovered";
import CoreBarView from "../../core/views/bars/CoreBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import { saveCard } from "../saveCard";
import CreditCardFormView from "./CreditCardFormView";
import { leaveWithoutFastCheckout } from "./leaveWithoutFastCheckout";

/** The form for a card that the shop saves for later purchases. */
export default class NewCreditCardPage extends CorePage {
	override model = create("CreditCard");
	override bar = new CoreBarView({
		title: l("CREDIT_CARD->TITLE"),
	});
	/**
	 * Fields are set up in the order they are written, so the model must stand above the form.
	 */
	#form = new CreditCardFormView({ model: this.model });

	constructor(options?: CorePageOptions) {
		super(options);
		this.listenTo(this.#form, "submit", this.onSubmit);
		leaveWithoutFastCheckout(this);
	}

	override addClass(): string {
		return "new-credit-card-page";
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered) this.showSubView("form", this.#form, this.cache.content);
		return this;
	}

	onSubmit(entry: FieldValues): void {
		// The date is split at its dash: "09-2028" gives the month "09" and the year "2028".
		// Without a dash the year is undefined.
		const [expiryMonth, expiryYear] = String(entry.card_expiry_date).split("-");
		this.model.set({
			nameOnCard: String(entry.bill_to_forename),
			surnameOnCard: String(entry.bill_to_surname),
			cardNumber: String(entry.card_number),
			cardTypeCode: entry.card_type as string | null,
			issueNumber: String(entry.card_cvn),
			expiryMonth,
			expiryYear,
		});
		// An invalid card ends here, before any request, and the page stays open.
		if (!this.model.isValid()) return;
		sendCovered(
			(_handlers, done) => saveCard(this.model, done),
			() => this.close(),
		);
	}

	/** Forgets the number and the security code. */
	override onDestroy(): void {
		// Silent, so that no change event reaches listeners while the page is being taken down.
		this.model.clear({ silent: true });
		super.onDestroy();
	}
}
