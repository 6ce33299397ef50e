import context from "ambientbox";
import { create } from "classbin";
import type { PageView, PageViewOptions } from "paneworks";
import type Address from "../addresses/Address";
import { type AddressType, AddressTypes } from "../addresses/addressValues";

export interface AddressPageOptions extends PageViewOptions {
	type?: AddressType;
	/** What is edited, mostly a copy, and what takes over what was saved. */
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

/** Answers when the page is left: with nothing, unless the address was saved. */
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
