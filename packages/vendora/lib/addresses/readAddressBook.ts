import context from "ambientbox";
import { create } from "classbin";
import { request } from "../core/requests/promises";
import type Addresses from "./Addresses";

/** The address book of the customer as the shop has it now. */
export async function readAddressBook(): Promise<Addresses> {
	const book = context.user?.addresses ?? create("Addresses");
	await request((handlers) =>
		book.fetch({ network: "users:address", ...handlers }),
	);
	return book;
}
