/*
 * Keeps one form for the life of the view and turns its events into steps of the sign-in. A
 * forgotten password or a registration pushes a new page on the view stack of the state. Going on
 * as a guest opens no page here: it raises "guest" on the state and reports the action to the
 * analytics.
 */
import context from "ambientbox";
import { create } from "classbin";
import type { BaseViewOptions } from "paneworks";
import CoreView from "../../core/views/CoreView";
import FormSignInView, { type SignInFormOptions } from "./FormSignInView";

type SignInViewOptions = BaseViewOptions & SignInFormOptions;

/** Shows the sign-in form, and opens the pages behind its links. */
export default class SignInView extends CoreView<SignInViewOptions> {
	#form = new FormSignInView({ ...this.options, model: create("Login") });

	constructor(options?: SignInViewOptions) {
		super(options);
		this.listenTo(this.#form, "password-forgotten", this.onPasswordForgotten);
		this.listenTo(this.#form, "signup", this.onSignUp);
		this.listenTo(this.#form, "guest-signin", this.onGuestSignIn);
	}

	override addClass(): string {
		return "signin-view";
	}

	override onRender(rendered: boolean): void {
		if (!rendered) this.showSubView("form", this.#form);
	}

	/** Passes the typed email address on to the next page. */
	onPasswordForgotten(): void {
		// A missing value becomes "", since `String` alone would pass on the text "undefined" or
		// "null".
		const { username } = this.#form.getFieldsValue();
		this.#open("PasswordForgottenPage", { email: String(username ?? "") });
	}

	onSignUp(): void {
		this.#open("SignUpPage");
	}

	onGuestSignIn(): void {
		this.getState()?.trigger("guest");
		context.pubsub.trigger("analytics", "guest_login_action");
	}

	#open(name: "PasswordForgottenPage" | "SignUpPage", options?: object): void {
		const state = this.getState();
		const page = create(name, { state, ...options });
		const animated = this.isSmartphone;
		// Without a state or a view stack the page is created but not shown.
		state?.get("viewstack")?.pushView(page, { animated });
	}
}
