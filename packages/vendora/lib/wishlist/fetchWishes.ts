import context from "ambientbox";
import { l } from "../core/country/localizations";
import { getCustomerId } from "../core/signIn/user";
import { showWishlistCopy } from "./wishlistCopy";

type Callback = (error?: unknown) => void;

/** Reads the list of the device. For a customer who is signed in it isn't shown, so its products need no new prices. */
export function fetchDeviceWishlist(done: Callback): void {
	const { wishlistLocal } = context.collections;
	wishlistLocal?.fetch();
	if (!wishlistLocal || context.auth.isLoggedIn()) done();
	else wishlistLocal.refreshProducts(done);
}

/** Signs in to the live database again, if that failed at the customer's sign-in. The list comes afterwards. */
export function retrySignIn(): void {
	const { auth, collections, firebaseAuth } = context;
	const { wishlist } = collections;
	if (!wishlist || wishlist.fetched || wishlist.fetching) return;
	if (auth.isLoggedIn() && !firebaseAuth.isSigningIn) firebaseAuth.login();
}

/** Reads the list of the account, which the live database gives only to a customer who is signed in there, too. */
export function fetchAccountWishlist(done: Callback): void {
	const { auth, collections, firebaseAuth } = context;
	const { wishlist } = collections;
	if (!wishlist || !auth.isLoggedIn()) {
		done();
		return;
	}
	showWishlistCopy(wishlist);
	if (!firebaseAuth.isLoggedIn()) {
		done();
		return;
	}
	const fetch = () =>
		wishlist.fetch({
			success: () => done(),
			error: (_list, cause) => {
				// The request is cancelled when the customer signs out meanwhile.
				const isAborted = Object(cause).textStatus === "abort";
				const text = l("SERVER_ERROR->TEXT");
				done(isAborted ? undefined : new Error(text, { cause }));
			},
		});
	// The address of the list has the customer's number, which can be missing after a sign-in with
	// a bad connection.
	if (getCustomerId() !== null) fetch();
	else auth.fetchUser((error) => (error ? done(error) : fetch()));
}
