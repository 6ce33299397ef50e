import context from "ambientbox";
import { getClass, requireClass } from "classbin";
import { l } from "../country/localizations";
import { ask } from "../device/ask";
import { isIdFriendly } from "../helpers/isIdFriendly";
import { type Optional, readOptional } from "../helpers/readOptional";
import { whenPagesAreThere } from "../views/whenPagesAreThere";

export interface SignInOptions {
	/** Whether the customer may go on as a guest. */
	guestSignIn?: boolean;
	guestSignInButtonText?: string;
	subtitle?: string;
	/** The page that opens first, in place of the sign-in. */
	subPage?: "SignUpPage" | "PasswordForgottenPage";
}

/** All three are false when the customer closes the dialog. */
export type SignInCallback = (
	loggedIn: boolean,
	alreadyLoggedIn?: boolean,
	guest?: boolean,
) => void;

/** The user name of the customer, or the one for guests, as the shop's addresses have it. */
export function getUserId(): string {
	const { auth } = context;
	return (auth?.isLoggedIn() && auth.userId) || env.API_USER_ANONYMOUS;
}

/** The signed-in customer's number. */
export function getCustomerId(): string | number | null {
	const id = context.auth?.pkConsumer;
	return isIdFriendly(id) ? id : null;
}

/** Asks the customer to confirm, and then ends the session. */
export function logout(done: (confirmed: boolean) => void): void {
	const request = {
		title: l("MENU->LOGOUT_CONFIRM_TITLE"),
		message: l("MENU->LOGOUT_CONFIRM_MESSAGE"),
		buttonLabels: [
			l("MENU->LOGOUT_CONFIRM_CANCEL"),
			l("MENU->LOGOUT_CONFIRM_OK"),
		],
	};
	ask(request, (isConfirmed) => {
		if (isConfirmed) context.auth.logout();
		done(isConfirmed);
	});
}

/**
 * Opens the sign-in, unless the customer is signed in already. Returns the dialog, or
 * undefined when its class isn't loaded yet.
 */
export function openSignIn(...args: Optional<SignInOptions, SignInCallback>) {
	const [options = {}, done] = readOptional(args);
	const open = () => requireClass("SignInModal").requestSignIn(options, done);
	if (getClass("SignInModal")) return open();
	whenPagesAreThere(open, () => done(false, false, false));
	return undefined;
}
