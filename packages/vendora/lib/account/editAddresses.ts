import context from "ambientbox";
import { create } from "classbin";
import type { PageView, PageViewOptions } from "paneworks";
import type Address from "../addresses/Address";
import { type AddressType, AddressTypes } from "../addresses/addressValues";

export interface AddressPageOptions extends PageViewOptions {
	type?: AddressType;
	/** The record that the form edits, usually a copy, and the one that gets the saved values. */
	model?: Address;
	originalModel?: Address;
}

export function openAddress(options: AddressPageOptions): PageView {
	const { model, state = context.tabs.getActiveState() } = options;
	if (!model) throw new Error("Cannot edit a null Address model");
	const page = create("EditAddressPage", {
		type: AddressTypes.AddressTypeShipping,
		swipeBack: !context.device.isTablet(),
		animated: true,
		originalModel: model,
		...options,
		model,
		state,
	});
	state
		?.get("viewstack")
		?.pushView(page, { animated: page.options.animated === true });
	return page;
}

/** Calls back when the page closes: with the address if it was saved, else with none. */
export function openNewAddress(
	options: AddressPageOptions,
	done: (address?: Address) => void,
): void {
	const { type = AddressTypes.AddressTypeShipping } = options;
	const address = create("Address", {}, { type });
	const copy = { originalModel: address, model: address.clone(true) };
	const page = openAddress({ ...copy, ...options });
	page.once("pop", () => done(address.isNew() ? undefined : address));
}
