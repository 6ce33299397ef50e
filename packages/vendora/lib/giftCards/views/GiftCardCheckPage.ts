/*
 * Lets the customer type a code and shows the balance of that gift card below the form. The form
 * raises "check", checkBalance loads the card into the shared model, and only then are the amounts
 * and dates written from that model. The result element is made once and kept, while its content
 * changes with each check.
 */
import context from "ambientbox";
import { setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import { formatMoney } from "../../core/helpers/currency";
import { newDiv } from "../../core/helpers/dom";
import type { Money } from "../../core/helpers/money";
import { writeDay } from "../../core/helpers/writeDay";
import MenuBarView from "../../core/views/bars/MenuBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import { checkBalance } from "../checkBalance";
import type GiftCard from "../GiftCard";
import FormGiftCardCheckView from "./FormGiftCardCheckView";
import { giftcard_check_result } from "./giftcard_check";
import "./GiftCardCheckPage.css";

interface GiftCardCheckPageOptions extends CorePageOptions {
	model: GiftCard;
}

/** Shows the amount that is left on a gift card, and its expiry date. */
export default class GiftCardCheckPage extends CorePage<GiftCardCheckPageOptions> {
	declare model: GiftCard;
	override readonly visitEvent = "giftcard_check";
	override bar = new MenuBarView({
		addClass: "form-bar back-bar",
		title: l("GIFTCARD->GIFTCARD_CHECK_TITLE"),
		hideMenuButton: this.getState()?.get("main") === true,
	});
	#form = new FormGiftCardCheckView({ model: this.options.model });
	/**
	 * The role makes screen readers announce new content. For that the element has to be on the
	 * page before the result is written into it.
	 */
	#result = newDiv({ className: "giftcard-check-result", role: "status" });

	constructor(options: GiftCardCheckPageOptions) {
		super(options);
		this.listenTo(this.#form, "check", this.onCheck);
	}

	override getName(): string {
		return "giftcard_check";
	}

	override addClass(): string {
		return "giftcard-check-page";
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (rendered) return this;
		this.showSubView("form", this.#form, this.cache.content);
		this.cache.content.append(this.#result);
		return this;
	}

	renderCheckResults(): void {
		const { amount, amountLeft, issueDate, expireDate } = this.model.attributes;
		// Object() makes a missing amount an empty object, so reading from it doesn't throw, but
		// its value becomes NaN. A plain number has no `value` either and ends the same way. An
		// amount of 12.5 with "EUR" is passed on as those two.
		const money = (amount?: Money | number) => {
			const { value, currencyIso } = Object(amount) as Partial<Money>;
			return formatMoney(Number(value), currencyIso);
		};
		setContent(
			this.#result,
			giftcard_check_result({
				left: money(amountLeft),
				total: money(amount),
				issued: writeDay(issueDate),
				expires: writeDay(expireDate),
			}),
		);
	}

	/** Removes the result of the check before, because the new check may fail. */
	onCheck(): void {
		this.closeKeyboard();
		setContent(this.#result, "");
		// The callback runs only after a successful answer. With a missing code checkBalance
		// returns early, so the result stays empty and no analytics event is raised. The model is
		// cleared at the start of each check, so amounts of an earlier card don't remain in it.
		checkBalance(this.model, this.#form.getFieldsValue(), () => {
			this.renderCheckResults();
			context.pubsub.trigger("analytics", "giftcard_check_ok");
		});
	}
}
