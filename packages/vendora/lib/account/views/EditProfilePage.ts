/*
 * Shows the account menu under a header with the customer's name and email. The rows come from
 * `accountRows`: `getRows` turns each entry into a row, and `openRow` runs the entry's own `open`
 * with this page. When the country settings sync or the original record reports a change, the page
 * updates its own copy of the data and renders again, which rewrites the header and shows or hides
 * the invoice row.
 */
import context from "ambientbox";
import { addContent, html } from "paneworks";
import { currentCountryIsItaly } from "../../core/country/countries";
import { getRegionCode } from "../../core/country/countryRecord";
import { l } from "../../core/country/localizations";
import CoreBarView from "../../core/views/bars/CoreBarView";
import type { EditPageOptions } from "../../core/views/EditPage";
import RowMenuPage, { type MenuRow } from "../../core/views/RowMenuPage";
import ViewParts from "../../core/views/ViewParts";
import type User from "../User";
import { accountRows } from "./accountRows";
import "./accountMenu.css";

export interface EditProfilePageOptions extends EditPageOptions<User> {
	/** Whether the country has invoice addresses. */
	billingAddress?: boolean;
	/** The estimated heights of the rows in the lists, in pixels. */
	shippingAddressListItemHeight?: number;
	billingAddressListItemHeight?: number;
	ordersListItemHeight?: number;
}

/** The menu of the account, below the customer's name. */
export default class EditProfilePage extends RowMenuPage<EditProfilePageOptions> {
	/**
	 * `declare` only narrows the type. A real field here would be set up after the base
	 * constructor and could overwrite the record it has stored.
	 */
	declare model: User;
	override readonly visitEvent = "myaccount";
	override bar = new CoreBarView({
		addClass: "edit-profile-bar back-bar",
		title: l("USER_PROFILE->EDIT_PROFILE_TITLE"),
		back: !context.device.isTablet(),
		popViewOnBackButton: true,
	});
	#parts = new ViewParts(this.el);

	constructor(options: EditProfilePageOptions) {
		// Stops before the base class sets anything up, as the listener below and
		// `onUserInfoChange` both depend on this record.
		if (!options?.originalModel)
			throw new Error("Profile page require the original user model");
		super(options);
		const { countrySettings } = context;
		this.listenTo(countrySettings, "sync", this.onCountrySettingsChange);
		this.listenTo(options.originalModel, "user:changed", this.onUserInfoChange);
	}

	override defaults(): EditProfilePageOptions {
		const { model, originalModel } = this.options;
		return {
			...super.defaults(),
			model,
			originalModel,
			billingAddress: hasBillingAddress(),
			shippingAddressListItemHeight: 150,
			billingAddressListItemHeight: 192,
			ordersListItemHeight: 176,
		};
	}

	override getName(): string {
		return "my-account";
	}

	override addClass(): string {
		return "edit-profile";
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		// Runs once, or each render would add another header. The row for payment options is
		// decided here too, while the one for invoices is set on each render.
		if (!rendered) {
			const header = html`<div class="header"><h1 class="title js-name"></h1><div class="note js-email"></div></div>`;
			addContent(this.cache.content, header, "afterbegin");
			this.#parts.show("payment-options", getRegionCode() === "it");
		}
		const { firstName, lastName, email = "" } = this.model.attributes;
		const { billingAddress = false } = this.options;
		// Skips a missing part, so a customer with only a first name gets "Giulia" with no stray
		// space.
		this.#parts.write("name", [firstName, lastName].filter(Boolean).join(" "));
		this.#parts.write("email", email);
		this.#parts.show(
			"billing-addresses",
			billingAddress && currentCountryIsItaly(),
		);
		return this;
	}

	onCountrySettingsChange(): void {
		// The option is a copy made at the start, so it has to be refreshed before rendering.
		this.options.billingAddress = hasBillingAddress();
		this.render();
	}

	onUserInfoChange(): void {
		// The header reads the page's own record, which therefore takes over the original's values
		// first.
		this.model.set(this.options.originalModel.attributes);
		this.render();
	}

	protected override getRows(): MenuRow[] {
		return Object.entries(accountRows).map(([action, row]) => [
			action,
			l(row.text),
			row.icon,
			row.beginsGroup,
		]);
	}

	protected override openRow(action: string): void {
		// An action without an entry does nothing.
		accountRows[action]?.open(this);
	}
}

function hasBillingAddress(): boolean {
	// Turns a missing setting into false, so the option is a plain boolean.
	return context.countrySettings.hasBillingAddress() === true;
}
