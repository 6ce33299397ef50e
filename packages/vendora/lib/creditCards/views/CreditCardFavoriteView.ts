/*
 * Shows the card that pays, with its name, number, expiry date and brand, and a field for the
 * security code where the checkout controller asks for one. The owner passes a card to `setModel`,
 * reads the typed code with `getCVV`, and calls `markCode` when it is missing. The template and
 * the code field are built in the first render; later renders rewrite the texts around them, so a
 * code that was typed survives. The code is held in the text field alone, and is emptied for
 * another card and on closing.
 */
import context from "ambientbox";
import { requireClass } from "classbin";
import type { EventTable } from "modelbase";
import { setContent, TextField } from "paneworks";
import { l } from "../../core/country/localizations";
import { toDigits } from "../../core/helpers/rewriteInput";
import { cover } from "../../core/requests/covered";
import CoreFormView, {
	type CoreFormViewOptions,
} from "../../core/views/CoreFormView";
import ViewParts from "../../core/views/ViewParts";
import TooltipView from "../../core/views/widgets/TooltipView";
import type CreditCard from "../CreditCard";
import CreditCardsController from "../CreditCardsController";
import { brandOf } from "./brands";
import credit_card_favorite from "./credit_card_favorite";
import "./brandMark.css";
import "./CreditCardFavoriteView.css";

interface CreditCardFavoriteViewOptions extends CoreFormViewOptions {
	model?: CreditCard;
}

const CODE = "fav_card_cvn";
const LONGEST_CODE = 4;

/** The saved card that pays. It asks for the security code where the shop must check it. */
export default class CreditCardFavoriteView extends CoreFormView<CreditCardFavoriteViewOptions> {
	declare model: CreditCard | undefined;
	readonly #parts = new ViewParts(this.el);
	#code = new TextField({
		field: CODE,
		id: "fav-cvc",
		label: "CVV",
		addClass: "cvv-input",
		type: "tel",
		inputmode: "numeric",
		autocomplete: "cc-csc",
		accessoryBar: false,
	});

	constructor(options: CreditCardFavoriteViewOptions) {
		super(options);
		// The attributes are set before the first render, which puts the field on the page. The
		// description id lets a screen reader read the message with that id along with the field.
		Object.assign(this.#code.textFieldAttributes, {
			maxlength: LONGEST_CODE,
			"aria-describedby": "fav-cvc-invalid",
		});
		this.debounce("showPaymentMethod");
		this.debounce("showTooltip");
		const { creditCards } = context.collections;
		// This redraws the card held in `model`. It does not pick the new favourite: the owner has
		// to pass that to `setModel`.
		if (creditCards) this.listenTo(creditCards, "change:favorite", this.render);
	}

	override defaults() {
		return { ...super.defaults(), fillsPage: false };
	}

	override addClass(): string {
		return "credit-card-favorite";
	}

	override events(): EventTable {
		return {
			"click .js-change-card": "showPaymentMethod",
			"click .js-help": "showTooltip",
		};
	}

	override onRender(rendered: boolean): void {
		if (!rendered) {
			setContent(this.el, credit_card_favorite());
			this.showSubView("cvvView", this.#code, ".js-code-field");
		}
		const { model } = this;
		const parts = this.#parts;
		const { serverMustValidateCVV } = requireClass("CheckoutController");
		// Without a card there is nothing to check, so the field stays hidden and the controller
		// is not asked.
		parts.show("code", model !== undefined && serverMustValidateCVV(model));
		parts.write("name", model?.get("nameOnCard") ?? "");
		parts.write("number", model?.get("cardNumber") ?? "");
		parts.writeIfAny("expiry", model && describeExpiry(model));
		parts.writeIfAny("brand", brandOf(model?.get("cardTypeCode")));
	}

	/** A code that was typed for another card is cleared. */
	setModel(card: CreditCard | undefined): void {
		// The ids must be compared before `model` is replaced, or they would always be equal.
		// Setting the same card again keeps the typed code.
		if (card?.id !== this.model?.id) this.#code.clear();
		this.model = card;
		this.render();
	}

	getCVV(): string {
		// The field accepts any character, so "737 " becomes "737" here. An empty field gives an
		// empty string.
		return toDigits(this.#code.getValue() ?? "");
	}

	/** Marks the field of the missing code, and scrolls to it. */
	markCode(): void {
		this.invalidateField(CODE, l("FAST_CHECKOUT->CVV_MISSING"));
		this.scrollToFirstInvalidField();
	}

	showPaymentMethod(): void {
		const state = this.getState();
		const options = { state, animated: true, userMenu: false };
		CreditCardsController.openCreditCardsPage(options, cover());
	}

	showTooltip({ currentTarget }: JQuery.ClickEvent): void {
		const tip = TooltipView.show({
			tooltipId: "tooltip",
			tooltipKey: "cvv-need",
			addClass: "cvv-tooltip",
			content: [{ label: l("FAST_CHECKOUT->CVV_REASON") }],
			arrowType: TooltipView.ARROW_BOTTOM_LEFT,
			closeOnOverlayTap: true,
		});
		// The tip covers the field, so a tap on that part of the tip moves the focus to the field.
		tip?.el.addEventListener("click", ({ clientX, clientY }) => {
			const { left, right, top, bottom } =
				this.#code.el.getBoundingClientRect();
			const isInside = clientX > left && clientX < right;
			// The edges themselves do not count as inside. A tap elsewhere on the tip leaves the
			// focus alone.
			if (isInside && clientY > top && clientY < bottom) this.#code.focus();
		});
		// Points at the text: the button also covers the line above it.
		const text = new Range();
		text.selectNodeContents(currentTarget);
		tip?.pointAt(() => {
			const { left, top, width } = text.getBoundingClientRect();
			// `top` counts from the upper edge of the window, but the tip wants the distance from
			// the lower one: with a window of 800 px and the text at 300, that is 500.
			return { left, width, positionBottom: innerHeight - top };
		});
	}

	override onDestroy(): void {
		// The code is emptied before the base class takes the view down, so it does not stay
		// behind in the input.
		this.#code.clear();
		super.onDestroy();
	}
}

function describeExpiry({ attributes }: CreditCard): string {
	const date = `${attributes.expiryMonth}/${attributes.expiryYear}`;
	return l("USERS_CREDIT_CARDS->EXPIRE_DATE", { date });
}
