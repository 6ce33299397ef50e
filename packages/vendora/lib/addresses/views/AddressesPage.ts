import context from "ambientbox";
import { create, requireClass } from "classbin";
import type { EventTable } from "modelbase";
import { setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import { whenFetched } from "../../core/records/whenFetched";
import { sendCovered } from "../../core/requests/sendCovered";
import CoreBarView, {
	type CoreBarViewOptions,
} from "../../core/views/bars/CoreBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import ViewParts from "../../core/views/ViewParts";
import load_failure from "../../core/views/waiting/load_failure";
import type Address from "../Address";
import type Addresses from "../Addresses";
import { type AddressType, AddressTypes } from "../addressValues";
import AddressesListView from "./AddressesListView";
import addresses from "./addresses";
import "./AddressesPage.css";

export interface AddressesPageOptions extends CorePageOptions {
	type: AddressType;
	/** The whole address book. */
	collection: Addresses;
	itemHeight?: number;
	/** Whether the customer chooses here the address for fast checkout, and the one chosen so far. */
	fastCheckout?: boolean;
	selectedModel?: Address;
	canSelectItems?: boolean;
	canEditItems?: boolean;
	canRemoveItems?: boolean;
	navBarOptions?: CoreBarViewOptions;
}

/** The customer's addresses for parcels, or those for invoices. */
export default class AddressesPage extends CorePage<AddressesPageOptions> {
	declare collection: Addresses;
	readonly #parts = new ViewParts(this.cache.content);
	override bar: CoreBarView;
	#list: AddressesListView;

	constructor(options: AddressesPageOptions) {
		if (!options?.type)
			throw new Error("AddressesPage require addresses type!");
		super(options);
		const { type, itemHeight, fastCheckout, navBarOptions } = this.options;
		const { canSelectItems, canEditItems, canRemoveItems } = this.options;
		const state = this.getState();
		this.debounce("onNewAddressClick");
		this.debounce("onSaveButtonClick");
		this.#markSelected();
		this.bar = new CoreBarView({
			state,
			title: this.#isForInvoices()
				? l("USER_PROFILE->BILLING_ADDRESSES_TITLE")
				: l("USER_PROFILE->SHIPPING_ADDRESSES_TITLE"),
			addClass: "addresses-page-bar back-bar",
			...navBarOptions,
		});
		this.#list = new AddressesListView({
			state,
			type,
			collection: this.getAddressesCollectionByType(),
			emptyText: l("ADDRESSES->NO_ADDRESSES"),
			itemHeight,
			fastCheckout,
			canSelectItems,
			canEditItems,
			canRemoveItems,
		});
		this.listenTo(this.#list, "selectItem", this.onSelectItem);
		this.listenTo(this.collection, "update reset", this.onCollectionUpdate);
	}

	override defaults(): CorePageOptions {
		return { ...super.defaults(), autoScroll: false };
	}

	override getName(): string {
		return `addresses_${this.options.type}`;
	}

	override addClass(): string {
		return "addresses-page";
	}

	override events(): EventTable {
		return {
			"click .js-add": "onNewAddressClick",
			"click .js-save": "onSaveButtonClick",
			"click .js-retry": "onRetryClick",
		};
	}

	override onActivate(firstTime: boolean): void {
		super.onActivate(firstTime);
		if (!firstTime) return;
		const screen = this.#isForInvoices() ? "billing" : "shipping";
		context.pubsub.trigger("analytics", `myaccount_addresses_${screen}`);
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		const { content } = this.cache;
		if (!rendered) {
			const isToChoose = this.options.fastCheckout === true;
			setContent(content, addresses());
			content.classList.toggle("fast-checkout", isToChoose);
			this.#parts.show("save", isToChoose);
			this.showSubView("list", this.#list, ".js-list");
			// By now the caller has begun to read the book.
			this.#showBook();
			whenFetched(this.collection, (failure) => this.#showAnswer(failure));
		}
		this.checkBillingTypeLimit();
		return this;
	}

	/** A new list, which holds the same records as the address book. */
	getAddressesCollectionByType(): Addresses {
		const book = this.collection;
		const found = this.#isForInvoices()
			? book.getBillingAddresses()
			: book.getShippingAddresses();
		return Object.assign(found, {
			fetched: book.fetched,
			fetching: book.fetching,
		});
	}

	onCollectionUpdate(): void {
		if (!this.collection.getForFastCheckout()) this.#markSelected();
		this.#showBook();
		this.checkBillingTypeLimit();
	}

	onRetryClick(): void {
		const { collection: book } = this;
		const network = `user:${this.options.type}`;
		sendCovered(
			(handlers) => book.fetch({ network, ...handlers }),
			() => this.#showAnswer(),
		);
	}

	/** The address is added to the book after the shop has saved it. */
	onNewAddressClick(): void {
		const { collection: book } = this;
		const { type } = this.options;
		const address = create("Address", {}, { type, collection: book });
		this.listenToOnce(address, "change", () => {
			book.add(address);
			this.onSelectItem(address);
		});
		requireClass("UsersController").openAddressEditPage({
			state: this.getState(),
			type,
			originalModel: address,
			model: address.clone(true),
		});
	}

	onSelectItem(address: Address): void {
		if (this.options.fastCheckout) this.collection.setForFastCheckout(address);
	}

	onSaveButtonClick(): void {
		this.trigger("save", this.collection.getForFastCheckout());
		this.close();
	}

	/** Hides the button for a new address when there is an invoice address of every type. */
	checkBillingTypeLimit(): void {
		const isFull =
			this.#isForInvoices() && this.collection.isBillingTypeLimitReached();
		this.#parts.show("bottom", !isFull);
	}

	/** Changes the list in place: with another collection it would scroll back to its start. */
	#showBook(): void {
		const addresses = this.getAddressesCollectionByType();
		const { collection: shown } = this.#list;
		if (shown?.length && addresses.length > 0) shown.set(addresses.models);
		else this.#list.setCollection(addresses);
	}

	/** Says that the address book is empty, or offers another try if it couldn't be read. */
	#showAnswer(failure?: unknown): void {
		if (this.isDestroyed()) return;
		this.#list.setEmptyText(
			failure ? load_failure() : l("ADDRESSES->NO_ADDRESSES"),
		);
		this.#showBook();
	}

	#isForInvoices(): boolean {
		return this.options.type === AddressTypes.AddressTypeBilling;
	}

	/** Compares by id, because the book may have been read again since the address was chosen. */
	#markSelected(): void {
		const { fastCheckout, selectedModel } = this.options;
		if (!fastCheckout || !selectedModel) return;
		for (const address of this.collection.models)
			address.set(
				"selectedForFastCheckout",
				address === selectedModel || address.id === selectedModel.id,
			);
	}
}
