import context from "ambientbox";
import { answerOf, request } from "../../core/requests/promises";

/** Reads the address book. If the customer's record is missing after a bad connection, it is read first. */
export async function fetchAddressBook(): Promise<void> {
	const { auth } = context;
	if (!auth.isLoggedIn()) return;
	if (!context.user) await answerOf((done) => auth.fetchUser(done));
	const { addresses } = context.user ?? {};
	if (addresses) await request((handlers) => addresses.fetch(handlers));
}
