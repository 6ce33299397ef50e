import context from "ambientbox";
import type { BaseView } from "paneworks";
import {
	openSignIn,
	type SignInCallback,
	type SignInOptions,
} from "../core/signIn/user";

/** The payload of the cart's "migrate" event, after a guest's lines were merged into the customer's cart. */
interface Migration {
	loggedUserCartHasEntries?: boolean;
}

/**
 * Opens the sign-in dialog for a view. If the guest's lines join lines that the customer already
 * had in the cart, the customer reads `mergeText`.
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
