/*
 * Shows a hint above the saved cards and, when opened from the account, a switch for fast
 * checkout. A tap on the switch goes to the collection, and the change of its additional data
 * renders the view again. The switch and the status text are both read from the collection, so
 * they also follow changes made elsewhere.
 */
import context from "ambientbox";
import { type BaseViewOptions, SwitchView, setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import { toBoolean } from "../../core/helpers/toBoolean";
import CoreView from "../../core/views/CoreView";
import ViewParts from "../../core/views/ViewParts";
import type CreditCards from "../CreditCards";
import credit_cards_list_header from "./credit_cards_list_header";
import "./CreditCardsListHeaderView.css";

interface CreditCardsListHeaderViewOptions extends BaseViewOptions {
	collection: CreditCards;
	/** Whether the page was opened from the account. Only there is the switch for fast checkout. */
	userMenu?: boolean;
	activeOptionLabel?: string;
	deactiveOptionLabel?: string;
}

/** Explains fast checkout above the saved cards, and switches it on and off. */
export default class CreditCardsListHeaderView extends CoreView<CreditCardsListHeaderViewOptions> {
	declare collection: CreditCards;
	readonly #parts = new ViewParts(this.el);
	/**
	 * `#isActive` reads `collection` here, before the constructor body goes on. That works because
	 * the base constructor has set it, and `declare` creates no field that would overwrite it.
	 */
	#switch = new SwitchView({
		label: l("USERS_CREDIT_CARDS->HEADER_TITLE"),
		buttons: [{ value: 0 }, { value: 1 }],
		selected: this.#isActive() ? 1 : 0,
	});

	constructor(options: CreditCardsListHeaderViewOptions) {
		super(options);
		this.listenTo(this.#switch, "select", this.onFastCheckoutSwitchSelect);
		this.listenTo(this.collection, "reset update", this.render);
		// The choice is kept in a record of its own, so the events of the collection do not report
		// it.
		const choice = this.collection.getAdditionalData();
		this.listenTo(choice, "change:fastCheckout", this.render);
	}

	override defaults(): CreditCardsListHeaderViewOptions {
		const { collection } = this.options;
		return {
			...super.defaults(),
			collection,
			userMenu: false,
			activeOptionLabel: l("USERS_CREDIT_CARDS->FAST_CHECKOUT_ACTIVE"),
			deactiveOptionLabel: l("USERS_CREDIT_CARDS->FAST_CHECKOUT_DEACTIVE"),
		};
	}

	override className(): string {
		return "credit-cards-list-header";
	}

	override onRender(rendered: boolean): void {
		const { userMenu } = this.options;
		if (!rendered) {
			setContent(this.el, credit_cards_list_header({ userMenu }));
			if (userMenu)
				this.showSubView("fastCheckoutSwitch", this.#switch, ".js-switch");
		}
		// It must be silent: a "select" raised here would run `onFastCheckoutSwitchSelect`, which
		// hides the notification and sets the choice again during a render.
		this.#switch.selectButton(this.#isActive() ? 1 : 0, { silent: true });
		this.updateFastCheckoutLabel();
		// The text depends on the number of cards, which is why the view listens to "reset" and
		// "update".
		this.#parts.write(
			"label",
			this.collection.length > 0
				? l("USERS_CREDIT_CARDS->SELECT_FAVORITE_LABEL")
				: l("USERS_CREDIT_CARDS->NO_CREDIT_CARDS"),
		);
	}

	updateFastCheckoutLabel(): void {
		const { activeOptionLabel, deactiveOptionLabel } = this.options;
		const label = this.#isActive() ? activeOptionLabel : deactiveOptionLabel;
		this.#parts.write("status", label ?? "");
	}

	onFastCheckoutSwitchSelect(value: unknown): void {
		context.notificationCenter?.hide();
		// The buttons carry 0 and 1, which become false and true.
		this.collection.setFastCheckout(toBoolean(value));
	}

	#isActive(): boolean {
		return toBoolean(this.collection.getFastCheckout());
	}
}
