import context from "ambientbox";
import type { BaseView } from "paneworks";
import {
	openSignIn,
	type SignInCallback,
	type SignInOptions,
} from "../core/signIn/user";

/** What the cart tells when a guest's lines came over to the customer's cart. */
interface Migration {
	loggedUserCartHasEntries?: boolean;
}

/**
 * Opens the sign-in for a view. When the guest's lines join others in the customer's cart,
 * the given text tells it.
 */
export function signInWithCart(
	view: BaseView,
	mergeText: string,
	options: SignInOptions,
	done: SignInCallback = () => {},
): void {
	const { cart, pubsub } = context;
	view.stopListening(cart, "migrate");
	view.listenToOnce(cart, "migrate", (merged: Migration | null) => {
		if (!merged?.loggedUserCartHasEntries) return;
		pubsub.trigger("notify", mergeText, { customCss: "success" });
	});
	openSignIn(options, (isLoggedIn, wasLoggedIn, isGuest) => {
		const isNew = isLoggedIn && !wasLoggedIn;
		if (!isNew) view.stopListening(cart, "migrate");
		done(isLoggedIn, wasLoggedIn, isGuest);
	});
}
