/*
 * Lays out the sign-in form, with the ways to a new password, a registration and, if its text is
 * given, a guest order below.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

interface SignIn {
	subtitle?: string;
	/** The text of the button that goes on as a guest. Without it there is no such button. */
	guestButton?: string;
}

/**
 * The side buttons have `type="button"`, so a click on them doesn't submit a surrounding form. The
 * access button has no type and therefore submits by default.
 */
export default ({ subtitle, guestButton }: SignIn) => html`
<h1 class="title">${l("SIGNIN->PAGE_HEADER")}</h1>
<p class="note">${subtitle}</p>
<div class="fields js-fields"></div>
<button type="button" class="inline-button js-password-forgotten">${l("SIGNIN->FORGOTTEN-PASSWORD")}</button>
<button class="important-button block-button">${l("SIGNIN->BUTTON_ACCESS")}</button>
<div class="next">
	<h2 class="heading">${l("SIGNIN->SIGNUP-HEADER")}</h2>
	<button type="button" class="outline-button block-button js-signup">${l("SIGNIN->BUTTON_REGISTER")}</button>
</div>
${
	guestButton &&
	html`
<div class="guest">
	<div class="or">${l("SIGNIN->GUEST_HEADER")}</div>
	<button type="button" class="inline-button js-guest">${guestButton}</button>
</div>`
}`;
