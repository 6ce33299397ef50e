import context from "ambientbox";
import { create } from "classbin";
import type { FieldValues } from "paneworks";
import type { AddressAttributes } from "../../addresses/AddressAttributes";
import FormAddressView, {
	type FormAddressViewOptions,
} from "../../addresses/views/FormAddressView";
import type CartDeliveryMethod from "../../cart/CartDeliveryMethod";
import { CONTACT_ADDRESS } from "../../cart/pickUp";
import { newDiv, newElement } from "../../core/helpers/dom";
import { sanitizeTel } from "../../core/helpers/sanitizeTel";
import type Store from "../../stores/Store";

interface AnonymousShippingStoreAddressFormOptions
	extends FormAddressViewOptions {
	/** The store where the goods are collected. */
	storeModel: Store;
	deliveryMethod: CartDeliveryMethod;
}

/** The answers: the store's address with the guest's name, and the guest's own address. */
export interface Collection {
	shippingAddress: AddressAttributes;
	contactAddress: AddressAttributes & { country: { isocode: string } };
}

/** Asks a guest who will collect the goods, and shows the store. */
export default class AnonymousShippingStoreAddressForm extends FormAddressView {
	#storeTitle: string | undefined;
	#store: Store;
	#deliveryMethod: CartDeliveryMethod;
	#row = newDiv();

	/** `addressTitle` is the heading above the store. */
	constructor({
		addressTitle,
		storeModel,
		deliveryMethod,
		...options
	}: AnonymousShippingStoreAddressFormOptions) {
		super(options);
		this.#storeTitle = addressTitle;
		this.#store = storeModel;
		this.#deliveryMethod = deliveryMethod;
		this.listenTo(storeModel, "change", this.#showStore);
	}

	override onRender(rendered: boolean): void {
		super.onRender(rendered);
		if (rendered) return;
		const title = { className: "heading", textContent: this.#storeTitle };
		newElement("h2", title, this.el);
		this.el.append(this.#row);
		this.#showStore();
	}

	/** Also keeps the guest's answers on the device, for the next order. */
	override getFieldsValue(): FieldValues {
		const { billingAddress: _, ...values } = super.getFieldsValue();
		const isocode = String(values.country).toUpperCase();
		const contactAddress = {
			...values,
			phoneNumber: sanitizeTel(String(values.phoneNumber ?? "")),
			country: { isocode },
			shippingAddress: false,
		};
		context.settings.set(CONTACT_ADDRESS, contactAddress);
		return {
			contactAddress,
			shippingAddress: { ...values, ...describeStore(this.#store) },
		};
	}

	override onAddressToggleChange(isTicked: boolean): void {
		this.#row.hidden = !isTicked;
	}

	/**
	 * Shows the store on the same card that customers with an account see. It is called again when
	 * the store changes, because the list of stores can come late.
	 */
	#showStore(): void {
		this.removeSubView("addressView");
		if (!this.#store.get("code")) return;
		const card = {
			model: create("Address", describeStore(this.#store)),
			deliveryMethod: this.#deliveryMethod,
		};
		this.createSubView("addressView", "AddressesListItemView", card, this.#row);
	}
}

function describeStore(store: Store) {
	const { line1, line2, town, province, country, postalCode, phoneNumber } =
		store.getAddress();
	return {
		line1,
		line2,
		town,
		province,
		postalCode,
		country: country.isocode,
		phoneNumber: phoneNumber?.replace(/[\s()]/g, ""),
		storeCode: store.get("code"),
		storeAddress: true,
		label: store.get("name"),
		shippingAddress: true,
	};
}
