import context from "ambientbox";
import { l } from "../core/country/localizations";
import { getCustomerId } from "../core/signIn/user";
import { recallAccount } from "./accountCopy";

type Callback = (error?: unknown) => void;

/** Signed in, nobody sees it: it only waits to be moved to the account. */
export function fetchDevice(done: Callback): void {
	const { wishlistLocal } = context.collections;
	wishlistLocal?.fetch();
	if (!wishlistLocal || context.auth.isLoggedIn()) done();
	else wishlistLocal.refreshProducts(done);
}

/** What a bad line has kept from the customer at her sign-in is tried again when she looks for it. */
export function retryAccount(): void {
	const { auth, collections, firebaseAuth } = context;
	const { wishlist } = collections;
	if (!wishlist || wishlist.fetched || wishlist.fetching) return;
	if (auth.isLoggedIn() && !firebaseAuth.isSigningIn) firebaseAuth.login();
}

/** The live database keeps it from everybody who isn't signed in there, too. */
export function fetchAccount(done: Callback): void {
	const { auth, collections, firebaseAuth } = context;
	const { wishlist } = collections;
	if (!wishlist || !auth.isLoggedIn()) {
		done();
		return;
	}
	recallAccount(wishlist);
	if (!firebaseAuth.isLoggedIn()) {
		done();
		return;
	}
	const fetch = () =>
		wishlist.fetch({
			success: () => done(),
			error: (_list, cause) => {
				// Who has signed out meanwhile needs no list.
				const isAborted = Object(cause).textStatus === "abort";
				const text = l("SERVER_ERROR->TIMEOUT");
				done(isAborted ? undefined : new Error(text, { cause }));
			},
		});
	// Its place is named by her number, which can be missing after a sign-in over a bad line.
	if (getCustomerId() !== null) fetch();
	else auth.fetchUser((error) => (error ? done(error) : fetch()));
}
