import context from "ambientbox";
import { create } from "classbin";
import type { ModelArguments } from "modelbase";
import Address, { type AddressOptions } from "../addresses/Address";
import type { AddressAttributes } from "../addresses/AddressAttributes";
import { AddressTypes } from "../addresses/addressValues";
import type { Attributes } from "../core/records/CoreModel";
import { readTexts } from "../core/records/readTexts";
import { replaceAttributes } from "../core/records/replaceAttributes";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import type Store from "../stores/Store";
import type Cart from "./Cart";
import { STORE_ADDRESS } from "./pickUp";

/** The delivery address of a cart, or the address for its invoice. */
export default class CartAddress extends Address {
	declare parent: Cart;
	/** The store where the customer collects the order. It is empty for a home delivery. */
	declare storeModel: Store;

	constructor(
		...args: ModelArguments<
			AddressAttributes,
			AddressOptions & { parent: Cart }
		>
	) {
		super(...args);
		if (!this.parent) throw new Error("Cart address require a parent cart");
	}

	override onInit(): void {
		this.initSubModel();
	}

	initSubModel(): this {
		if (this.storeModel) return this;
		this.storeModel = create("Store");
		if (context.geolocation)
			this.storeModel.setGeolocation(context.geolocation);
		return this;
	}

	override url(): string {
		switch (this.addressType) {
			case AddressTypes.AddressTypeShipping:
				return `${this.parent.url()}/shippingaddress`;
			case AddressTypes.AddressTypeBilling:
				return `${this.parent.url()}/billingaddress`;
			default:
				return "";
		}
	}

	/** An address of the address book is sent as its id alone. */
	override sync(
		method: SyncMethod,
		model: this,
		options: SyncOptions = {},
	): JQueryXHR {
		const { id } = this;
		if (method === "update" && id) options.attrs = { id };
		return super.sync(method, model, options);
	}

	override parse(answer: Attributes): Attributes {
		this.initSubModel().refreshStoreInfo();
		return readTexts(answer);
	}

	/**
	 * Updates `storeModel`. A guest's store may be in the device's settings alone. With
	 * `useSettings`, it is read from there even if the address has a store.
	 */
	refreshStoreInfo(useSettings = false): this {
		const stores = context.collections?.stores;
		const code = findStoreCode(this, useSettings);
		const store = code ? stores?.findWhere({ code }) : undefined;
		showStore(this.storeModel, store);
		if (!stores) return this;
		this.stopListening(stores);
		const isExpected = code && !store && !stores.fetched;
		const refresh = () => this.refreshStoreInfo(useSettings);
		if (isExpected) this.listenToOnce(stores, "sync", refresh);
		return this;
	}

	getStoreModel(): Store {
		return this.storeModel;
	}
}

function findStoreCode(
	address: CartAddress,
	useSettings: boolean,
): string | undefined {
	const code = address.get("storeCode");
	if ((code && !useSettings) || context.auth.isLoggedIn()) return code;
	return context.settings.get<AddressAttributes>(STORE_ADDRESS)?.storeCode;
}

function showStore(shown: Store, store: Store | undefined): void {
	shown.images.reset(store?.images.models ?? [], { silent: true });
	replaceAttributes(shown, store?.attributes ?? {});
}
