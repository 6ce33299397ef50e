/*
 * Lists the saved cards and lets the customer remove one where `userMenu` is set. That option
 * decides the height of the rows and is passed on to each row, which shows its delete button
 * accordingly. A tap on that button leads to a question and then to the removal.
 */
import { create } from "classbin";
import {
	type ListRowOptions,
	type ListSelection,
	ListView,
	type ListViewOptions,
} from "paneworks";
import { l } from "../../core/country/localizations";
import { removeRecord } from "../../core/records/removeRecord";
import type CreditCard from "../CreditCard";
import CreditCardsListItemView from "./CreditCardsListItemView";

interface CreditCardsListViewOptions extends ListViewOptions<CreditCard> {
	/** Whether cards can be removed here. */
	userMenu?: boolean;
}

type Selection = ListSelection<CreditCardsListItemView>;

/** The list of saved cards. */
export default class CreditCardsListView extends ListView<
	CreditCardsListItemView,
	CreditCardsListViewOptions
> {
	override defaults(): CreditCardsListViewOptions {
		// Read from the given options, because the defaults need it for the row height: 120 px
		// with the delete button, 100 px without.
		const { userMenu = false } = this.options;
		return {
			...super.defaults(),
			itemClass: "credit-card-list-item",
			itemHeight: CreditCardsListItemView.getSize({ userMenu }),
			userMenu,
		} as CreditCardsListViewOptions;
	}

	override addClass(): string {
		return "credit-cards-list-view";
	}

	override getListItemViewAtIndexWithOptions(
		_index: number,
		options: ListRowOptions<CreditCardsListItemView>,
	): CreditCardsListItemView {
		const { userMenu } = this.options;
		return create("CreditCardsListItemView", { ...options, userMenu });
	}

	override onSelectItem(selection: Selection, done: () => void): void {
		// The tap may land on something inside the button, so its ancestors are searched, too. Any
		// other tap is finished at once; the radio button of the row handles its own change.
		if (selection.element.closest(".js-delete"))
			this.onDeleteItem(selection, done);
		else done();
	}

	/** The list takes no other tap before the customer has answered the question. */
	onDeleteItem({ view }: Selection, done: () => void): void {
		// A row without a card has nothing to remove, but `done` must still be called, or the list
		// would go on waiting.
		if (!view.model) {
			done();
			return;
		}
		const question = {
			title: l("USERS_CREDIT_CARDS->DELETE_DIALOG_TITLE"),
			message: l("USERS_CREDIT_CARDS->DELETE_DIALOG_MESSAGE"),
			buttonLabels: [
				l("ADDRESSES->DELETE_DIALOG_CANCEL"),
				l("ADDRESSES->DELETE_DIALOG_CONFIRM"),
			] as [string, string],
		};
		removeRecord(view.model, question, done);
	}
}
