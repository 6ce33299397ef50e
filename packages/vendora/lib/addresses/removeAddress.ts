/*
 * Hands an address to the shared removal helper with the texts of its dialog, the cancelling label
 * before the confirming one.
 */
import { l } from "../core/country/localizations";
import { removeRecord } from "../core/records/removeRecord";
import type Address from "./Address";

export function removeAddress(address: Address): void {
	removeRecord(address, {
		title: l("ADDRESSES->DELETE_DIALOG_TITLE"),
		message: l("ADDRESSES->DELETE_DIALOG_MESSAGE"),
		buttonLabels: [
			l("ADDRESSES->DELETE_DIALOG_CANCEL"),
			l("ADDRESSES->DELETE_DIALOG_CONFIRM"),
		],
	});
}
