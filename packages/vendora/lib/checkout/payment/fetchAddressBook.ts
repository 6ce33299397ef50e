import context from "ambientbox";
import { answerOf, request } from "../../core/requests/promises";

/** After a bad connection, a customer can be signed in although her record is missing. */
export async function fetchAddressBook(): Promise<void> {
	const { auth } = context;
	if (!auth.isLoggedIn()) return;
	if (!context.user) await answerOf((done) => auth.fetchUser(done));
	const { addresses } = context.user ?? {};
	if (addresses) await request((handlers) => addresses.fetch(handlers));
}
