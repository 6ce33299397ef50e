import context from "ambientbox";
import { create } from "classbin";
import { CheckboxField } from "paneworks";
import { pick } from "underscore";
import type User from "../../account/User";
import type Address from "../../addresses/Address";
import { l } from "../../core/country/localizations";
import ViewParts from "../../core/views/ViewParts";
import { isCollected } from "../payment/delivery";
import { type Seen, summarizeCart } from "../payment/seen";
import CheckoutPage, { type CheckoutPageOptions } from "./CheckoutPage";
import { createClosingBar } from "./closingBar";

export interface AddressStepPageOptions extends CheckoutPageOptions {
	/** Whether the shop writes invoices in this country. */
	billingAddress?: boolean;
	/** Whether the cart has an address for the invoice. */
	billingAddressVisible?: boolean;
}

/** The first page of the checkout: where the goods go, and whether the customer wants an invoice. */
export default abstract class AddressStepPage<
	Options extends AddressStepPageOptions = AddressStepPageOptions,
> extends CheckoutPage<Options> {
	protected readonly seen: Seen = pick(
		summarizeCart(this.model),
		"goods",
		"method",
	);
	override bar = createClosingBar(this, this.getTitle(), () =>
		this.onNavigationLeftSideClick(),
	);
	readonly #parts = new ViewParts(this.el);
	#invoice = new CheckboxField({
		field: "requiresBillingAddress",
		label: l("CHECKOUT_SHIPPING->BILLING_TOGGLE_LABEL"),
		trueValue: true,
		falseValue: false,
		checked: this.options.billingAddressVisible,
	});

	constructor(options: Options) {
		super(options);
		this.debounce("onNavigationLeftSideClick");
		const contact = this.model.isDigitalCart();
		this.addSubView("navigationBarView", this.bar);
		this.addSubView(
			"checkoutStepsView",
			create("CheckoutStepsView", { step: 1, contact }),
		);
		this.addSubView("billingToggleCheckboxField", this.#invoice);
		this.listenTo(this.#invoice, "change", this.onBillingToggleCheckboxChange);
		// At a first start on a slow line, the country's settings come while the page is open.
		const { countrySettings } = context;
		this.listenTo(countrySettings, "change:address", () => {
			this.options.billingAddress = countrySettings.hasBillingAddress();
			this.render();
		});
	}

	protected abstract getTitle(): string;

	/** Sends the choices, and opens the next page. */
	abstract proceedWithCheckout(): void;

	override defaults() {
		return {
			...super.defaults(),
			billingAddress: context.countrySettings.hasBillingAddress(),
		};
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered) this.renderBillingAddress();
		this.#parts.show("invoice", this.options.billingAddress === true);
		return this;
	}

	renderBillingAddress(): void {
		this.onBillingToggleCheckboxChange(this.isBillingAddressRequired());
	}

	isBillingAddressRequired(): boolean {
		const { billingAddress } = this.options;
		return billingAddress === true && this.#invoice.getValue() === true;
	}

	onBillingToggleCheckboxChange(isTicked: boolean): void {
		this.#parts.show("billing-address", isTicked);
	}

	onNavigationLeftSideClick(): void {
		this.getState()?.trigger("cancel", this);
	}

	override onProceed(): void {
		this.proceedWithCheckout();
	}

	/** Whether all necessary addresses are chosen. Otherwise tells the customer which one is missing. */
	protected checkChoice(
		shipping: Address | undefined,
		invoice: Address | undefined,
	): shipping is Address {
		if (!shipping)
			this.showProblem(
				isCollected(this.model)
					? l("CHECKOUT_ANONYMOUS->STORE_NOT_SELECTED")
					: l("CHECKOUT_SHIPPING->SHIPPING_ADDRESS_NOT_SELECTED"),
			);
		else if (!invoice && this.isBillingAddressRequired())
			this.showProblem(l("CHECKOUT_SHIPPING->BILLING_ADDRESS_NOT_SELECTED"));
		else return true;
		return false;
	}
}

/** Returns the signed-in customer. Throws for a guest, because `page` is only for customers with an account. */
export function findCustomer(page: string): User {
	const { auth, user } = context;
	if (auth.isLoggedIn() && user) return user;
	throw new Error(`${page} cannot be used wihout a logged user`);
}
