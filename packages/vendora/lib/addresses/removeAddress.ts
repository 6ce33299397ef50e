import context from "ambientbox";
import { l } from "../core/country/localizations";
import { type Failure, isRefused } from "../core/requests/failures";
import { sendCovered } from "../core/requests/sendCovered";
import type Address from "./Address";

const REMOVE_BUTTON = 2;

/** Once the customer has confirmed it. The address stays until the shop has removed it. */
export function removeAddress(address: Address): void {
	const question = {
		title: l("ADDRESSES->DELETE_DIALOG_TITLE"),
		message: l("ADDRESSES->DELETE_DIALOG_MESSAGE"),
		buttonLabels: [
			l("ADDRESSES->DELETE_DIALOG_CANCEL"),
			l("ADDRESSES->DELETE_DIALOG_CONFIRM"),
		],
	};
	context.dialogs.confirm(question, (button) => {
		if (button === REMOVE_BUTTON) destroy(address);
	});
}

function destroy(address: Address): void {
	sendCovered((handlers) =>
		address.destroy({
			wait: true,
			success: handlers.success,
			error: (_address: Address, failure: Failure) => {
				if (!isRefused(failure, [404])) handlers.error(address, failure);
				else {
					// It is gone: removed on another device, or when an answer got lost.
					handlers.success(address, {});
					address.trigger("destroy", address, address.collection);
				}
			},
		}),
	);
}
