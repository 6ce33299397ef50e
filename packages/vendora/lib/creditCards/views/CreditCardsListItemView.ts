import context from "ambientbox";
import type { EventTable } from "modelbase";
import { ListItemView, type ListItemViewOptions, setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import ViewParts from "../../core/views/ViewParts";
import type CreditCard from "../CreditCard";
import { brandOf } from "./brands";
import credit_cards_list_item from "./credit_cards_list_item";
import "./brandMark.css";
import "./CreditCardsListItemView.css";

interface CreditCardsListItemViewOptions
	extends ListItemViewOptions<CreditCard> {
	/** Whether the card can be removed here. */
	userMenu?: boolean;
}

const ROW_PX = 120;
const SMALL_ROW_PX = 100;

/** A saved card, with a radio button that makes it the favourite. */
export default class CreditCardsListItemView extends ListItemView<
	CreditCard,
	CreditCardsListItemViewOptions
> {
	static getSize({ userMenu }: { userMenu?: boolean } = {}): number {
		return userMenu ? ROW_PX : SMALL_ROW_PX;
	}

	readonly #parts = new ViewParts(this.el);

	override addClass(): string {
		return "credit-card-list-item";
	}

	override events(): EventTable {
		return { "change input": "onFavoriteRadioChange" };
	}

	override onRender(rendered: boolean): void {
		if (!rendered) {
			setContent(this.el, credit_cards_list_item({ id: this.cid }));
			// The row itself does nothing, so the Tab key skips it and stops only at the buttons in it.
			this.el.tabIndex = -1;
		}
		const { model: card } = this;
		const parts = this.#parts;
		parts.show("card", card !== undefined);
		if (!card) return;
		const { expiryMonth, expiryYear, cardTypeCode } = card.attributes;
		const date = `${expiryMonth}/${expiryYear}`;
		parts.write("name", card.get("nameOnCard") ?? "");
		parts.write("number", card.get("cardNumber") ?? "");
		parts.write("expiry", l("USERS_CREDIT_CARDS->EXPIRE_DATE", { date }));
		parts.writeIfAny("brand", brandOf(cardTypeCode));
		parts.show("delete", this.options.userMenu === true);
		this.setRadioStatus();
	}

	setRadioStatus(): void {
		const isFavorite = this.model?.isFavorite() === true;
		this.el.classList.toggle("selected", isFavorite);
		for (const radio of this.$("input").get() as HTMLInputElement[])
			radio.checked = isFavorite;
	}

	onFavoriteRadioChange(): void {
		const { creditCards } = context.collections;
		// The error of an earlier try may still be on the screen.
		context.notificationCenter?.hide();
		if (this.model) creditCards?.setFavorite(String(this.model.id));
	}
}
