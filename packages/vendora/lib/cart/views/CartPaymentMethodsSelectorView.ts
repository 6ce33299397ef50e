import context from "ambientbox";
import { create } from "classbin";
import { BaseView, type BaseViewOptions } from "paneworks";
import { findMethod } from "../../checkout/payment/methods";
import { l } from "../../core/country/localizations";
import type CartPaymentMethod from "../CartPaymentMethod";
import type CartPaymentMethods from "../CartPaymentMethods";
import type CartPaymentMethodListItemView from "./CartPaymentMethodListItemView";

interface CartPaymentMethodsSelectorViewOptions extends BaseViewOptions {
	collection: CartPaymentMethods;
	/** The class that marks the row of the selected method. */
	selectedClassName?: string;
	autoselectFirstItem?: boolean;
	/** The method that is selected at first. By default it is the first one. */
	selectPaymentMethodId?: string;
}

/** The payment methods for the cart, one of which is selected. Raises "select" with every choice. */
export default class CartPaymentMethodsSelectorView extends BaseView<CartPaymentMethodsSelectorViewOptions> {
	declare collection: CartPaymentMethods;
	declare views: Record<string, CartPaymentMethodListItemView>;
	#selectedId: string | undefined;

	constructor(options: CartPaymentMethodsSelectorViewOptions) {
		super(options);
		this.el.role = "radiogroup";
		this.el.ariaLabel = l("CHECKOUT_PAYMENT->SELECT_PAYMENT_METHOD");
		this.debounce("onCartChange");
		this.listenTo(context.cart, "change", this.onCartChange);
	}

	override defaults() {
		return {
			...super.defaults(),
			selectedClassName: "selected",
			autoselectFirstItem: true,
		};
	}

	override addClass(): string {
		return "cart-payment-methods-selector";
	}

	override onRender(rendered: boolean): void {
		if (!rendered) this.renderPaymentMethods();
	}

	renderPaymentMethods(): void {
		const offered = this.collection.filter(isPayable);
		for (const method of offered) this.renderPaymentMethod(method);
		const { autoselectFirstItem, selectPaymentMethodId: id } = this.options;
		const [first] = offered;
		if (id) this.selectPaymentMethodId(id);
		else if (autoselectFirstItem && first) this.selectPaymentMethod(first);
	}

	renderPaymentMethod(model: CartPaymentMethod): void {
		const state = this.getState();
		const row = create("CartPaymentMethodListItemView", { state, model });
		row.el.classList.add("payment-method-list-item");
		this.listenTo(row, "click", () => this.onItemClick(model));
		this.showSubView(String(model.id), row);
	}

	selectPaymentMethod(method: CartPaymentMethod): void {
		this.selectPaymentMethodId(String(method.id));
	}

	/** Ignores a method that is disabled. */
	selectPaymentMethodId(id: string): void {
		if (this.collection.get(id)?.isEnabled() === false) return;
		this.#mark(this.#selectedId, false);
		if (!this.getSubView(id)) return;
		this.#selectedId = id;
		this.#mark(id, true);
		this.trigger("select");
	}

	getSelectedPaymentMethodId(): string | undefined {
		return this.#selectedId;
	}

	onItemClick(method: CartPaymentMethod): void {
		this.selectPaymentMethod(method);
	}

	/** Builds the list again, because the remaining amount may allow other methods. */
	onCartChange(): void {
		for (const name of Object.keys(this.views)) this.removeSubView(name);
		this.#selectedId = undefined;
		this.renderPaymentMethods();
	}

	#mark(id: string | undefined, isSelected: boolean): void {
		const row = id ? this.views[id] : undefined;
		const { selectedClassName = "" } = this.options;
		if (!row) return;
		row.el.classList.toggle(selectedClassName, isSelected);
		row.setSelected(isSelected);
	}
}

/** The shop may offer a method that this version of the app doesn't know. */
function isPayable({ id }: CartPaymentMethod): boolean {
	return findMethod(String(id))?.describe !== undefined;
}
