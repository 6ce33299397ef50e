/*
 * Picks the user's own book, or a fresh one when there is none, and hands it over once its fetch
 * has been awaited.
 */
import context from "ambientbox";
import { create } from "classbin";
import { request } from "../core/requests/promises";
import type Addresses from "./Addresses";

/** Reads the customer's address book from the shop. */
export async function readAddressBook(): Promise<Addresses> {
	const book = context.user?.addresses ?? create("Addresses");
	await request((handlers) =>
		book.fetch({ network: "users:address", ...handlers }),
	);
	return book;
}
