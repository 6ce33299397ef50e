import context from "ambientbox";
import { answerOf, request } from "../../core/requests/promises";

/** Also reads the customer's record if it is missing, as after a bad connection. */
export async function fetchAddressBook(): Promise<void> {
	const { auth } = context;
	if (!auth.isLoggedIn()) return;
	if (!context.user) await answerOf((done) => auth.fetchUser(done));
	const { addresses } = context.user ?? {};
	if (addresses) await request((handlers) => addresses.fetch(handlers));
}
