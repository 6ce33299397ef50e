import context from "ambientbox";
import { l } from "../../core/country/localizations";
import { isUnclear, judge } from "../../core/requests/failures";
import type { Handlers } from "../../core/requests/promises";
import MenuBarView, {
	type MenuBarViewOptions,
} from "../../core/views/bars/MenuBarView";
import EditPage, { type EditPageOptions } from "../../core/views/EditPage";
import type Address from "../Address";
import { type AddressType, AddressTypes } from "../addressValues";
import { readAddressBook } from "../readAddressBook";
import { saveOnce } from "../saveOnce";
import FormAddressView from "./FormAddressView";
import { NOT_ASKED } from "./readAddress";

interface EditAddressPageOptions extends EditPageOptions<Address> {
	type: AddressType;
	navBarOptions?: MenuBarViewOptions;
}

/** Edits an address of the customer, or a new one. */
export default class EditAddressPage extends EditPage<
	Address,
	EditAddressPageOptions
> {
	override readonly keepsDraft = true;
	/** After a lost session, the customer gets another record, with an address book of its own. */
	readonly #user = context.user;
	/** Whether the address book in the app may differ from the one at the shop. */
	#isBookOutdated = false;
	override bar = new MenuBarView({
		title: titleOf(this.options.type),
		addClass: "form-bar back-bar",
		hideMenuButton: this.getState()?.get("main") === true,
		...this.options.navBarOptions,
	});
	#form = this.follow(
		new FormAddressView({
			fillsPage: true,
			state: this.getState(),
			type: this.options.type,
			model: this.model,
		}),
	);

	override addClass(): string {
		return "edit-address-page";
	}

	/**
	 * After a failed try, the customer may choose another billing type. Fields that this type
	 * doesn't have, such as the company's name, then go back to their original values.
	 */
	override onSave(): void {
		const { model } = this;
		const { originalModel } = this.options;
		const { customerBillingType } = this.#form.getFieldsValue();
		for (const name of NOT_ASKED[String(customerBillingType)] ?? [])
			model.set(name, originalModel.get(name), { silent: true });
		super.onSave();
	}

	protected override send({ success, error }: Handlers): void {
		saveOnce(this.model).then(
			(answer) => success(this.model, answer),
			(failure) => error(this.model, failure),
		);
	}

	/**
	 * If a read of the address book began before the save, its answer lacks this change. An address
	 * whose id couldn't be found yet comes with the book.
	 */
	protected override onSaved(answer: unknown): void {
		const { user } = context;
		this.#isBookOutdated ||=
			this.model.isNew() ||
			user !== this.#user ||
			user?.addresses.fetching === true;
		super.onSaved(answer);
	}

	protected override onFailed(failure: unknown): void {
		this.#isBookOutdated = isUnclear(failure) || judge(failure) === "gone";
	}

	/** Reads the address book again where it may differ from the one at the shop. */
	override onBeforePop(): void {
		this.closeKeyboard();
		super.onBeforePop();
		if (this.#isBookOutdated && context.user) readAddressBook().catch(() => {});
	}
}

function titleOf(type: AddressType): string {
	return type === AddressTypes.AddressTypeBilling
		? l("ADDRESSES->EDIT_BILLING_ADDRESS_TITLE")
		: l("ADDRESSES->EDIT_SHIPPING_ADDRESS_TITLE");
}
