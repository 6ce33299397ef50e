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
	/** The page that shows first, in place of the sign-in itself. */
	subPage?: "SignUpPage" | "PasswordForgottenPage";
}

/** All false when the customer closes the dialog. */
export type SignInCallback = (
	loggedIn: boolean,
	alreadyLoggedIn?: boolean,
	guest?: boolean,
) => void;

/** Who uses the shop, as the addresses of the commerce API name them. */
export function getUserId(): string {
	const { auth } = context;
	return (auth?.isLoggedIn() && auth.userId) || env.API_USER_ANONYMOUS;
}

/** The signed-in customer's number. */
export function getCustomerId(): string | number | null {
	const id = context.auth?.pkConsumer;
	return isIdFriendly(id) ? id : null;
}

/** Signs the customer out, once they have confirmed it. */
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
 * Lets the customer sign in, unless she is signed in already. Gives the dialog, if it is
 * there at once: it comes with the pages.
 */
export function openSignIn(...args: Optional<SignInOptions, SignInCallback>) {
	const [options = {}, done] = readOptional(args);
	const open = () => requireClass("SignInModal").requestSignIn(options, done);
	if (getClass("SignInModal")) return open();
	whenPagesAreThere(open, () => done(false, false, false));
	return undefined;
}
