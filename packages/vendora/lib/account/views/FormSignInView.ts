/*
 * Collects an email address and a password, checks them on the model and logs in through `auth`. A
 * submit passes through `#signInOnce`, which admits one request at a time until its `release` is
 * called; success and failure both end in the same closing step. The remaining buttons do nothing
 * themselves but raise events for the owner of the form to handle.
 */
import context from "ambientbox";
import type { EventTable } from "modelbase";
import { dropFocus, type FieldValues, setContent, TextField } from "paneworks";
import { l } from "../../core/country/localizations";
import { once } from "../../core/requests/once";
import { sendCovered } from "../../core/requests/sendCovered";
import type { SignInOptions } from "../../core/signIn/user";
import CoreFormView, {
	type CoreFormViewOptions,
} from "../../core/views/CoreFormView";
import form_signin from "./form_signin";
import "./signIn.css";

export type SignInFormOptions = Pick<
	SignInOptions,
	"guestSignIn" | "guestSignInButtonText" | "subtitle"
>;

interface FormSignInOptions extends CoreFormViewOptions, SignInFormOptions {
	emailLabel?: string;
	passwordLabel?: string;
}

/**
 * Signs the customer in. Its other buttons raise "password-forgotten", "signup" and
 * "guest-signin".
 */
export default class FormSignInView extends CoreFormView<FormSignInOptions> {
	/**
	 * Blocks a second login while one is under way, for example after pressing enter twice.
	 */
	readonly #signInOnce = once();
	/**
	 * The labels of `defaults` can be read here because field initialisers run after the base
	 * constructor has set the options.
	 */
	#username = new TextField({
		field: "username",
		type: "email",
		autocomplete: "username",
		placeholder: this.options.emailLabel,
		addClass: "email-text-field icon-text-field required",
	});
	#password = new TextField({
		field: "password",
		type: "password",
		autocomplete: "current-password",
		placeholder: this.options.passwordLabel,
		selectAll: true,
		addClass: "password-text-field icon-text-field required",
	});

	constructor(options?: FormSignInOptions) {
		super(options);
		// The three handlers are named by strings here and again in `events`, so a renamed method
		// has to be changed in both places.
		this.debounce("onPasswordForgotten");
		this.debounce("onSignUp");
		this.debounce("onGuestSignIn");
	}

	override defaults(): FormSignInOptions {
		return {
			...super.defaults(),
			scrollPan: null,
			fillsPage: false,
			guestSignIn: true,
			guestSignInButtonText: l("SIGNIN->BUTTON_GUEST"),
			subtitle: l("SIGNIN->SUBTITLE"),
			emailLabel: l("SIGNIN->EMAIL"),
			passwordLabel: l("SIGNIN->PASSWORD"),
		};
	}

	override addClass(): string {
		return "signin-form";
	}

	override events(): EventTable {
		return {
			"click .js-password-forgotten": "onPasswordForgotten",
			"click .js-signup": "onSignUp",
			"click .js-guest": "onGuestSignIn",
		};
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		const { guestSignIn, guestSignInButtonText, subtitle } = this.options;
		// With `guestSignIn` off the template gets no text for the guest button, even if one was
		// passed in the options.
		const guestButton = guestSignIn ? guestSignInButtonText : undefined;
		setContent(this.el, form_signin({ subtitle, guestButton }));
		this.showSubView("username", this.#username, ".js-fields");
		this.showSubView("password", this.#password, ".js-fields");
	}

	onPasswordForgotten(): void {
		this.trigger("password-forgotten");
	}

	onSignUp(): void {
		this.trigger("signup");
	}

	onGuestSignIn(): void {
		this.trigger("guest-signin");
	}

	override onSubmit(credentials: FieldValues): void {
		// The values go into the model first, because `isValid` judges what the model holds.
		// Without a model the check gives `undefined`, and nothing is sent.
		this.model?.set(credentials);
		if (this.model?.isValid())
			this.#signInOnce((release) => this.#signIn(credentials, release));
	}

	#signIn(credentials: FieldValues, release: () => void): void {
		const { auth, pubsub } = context;
		// If the field kept the focus, the keyboard would open again.
		dropFocus();
		// Runs after success and after failure. The lock is released in both cases, so that the
		// customer can try again.
		const end = () => {
			release();
			// A customer who still isn't logged in most likely has to correct the password, so the
			// focus returns there.
			if (!auth.isLoggedIn()) this.#password.focus();
		};
		sendCovered(
			(_handlers, done) => auth.login(credentials, done),
			() => {
				// The event is raised only on success, since a failed login goes straight to
				// `end`.
				pubsub.trigger("analytics", "login_action");
				end();
			},
			end,
		);
	}
}
