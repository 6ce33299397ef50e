import context from "ambientbox";
import { create } from "classbin";
import {
	NavigationModalView,
	type NavigationModalViewOptions,
} from "paneworks";
import { l } from "../../core/country/localizations";
import type { SignInCallback, SignInOptions } from "../../core/signIn/user";
import type SignInPage from "./SignInPage";

type SignInModalOptions = NavigationModalViewOptions & SignInOptions;

/**
 * A page that opens together with the dialog appears without an animation. After this time the
 * page gets one, for when the customer leaves it.
 */
const ANIMATE_AFTER_MS = 1000;

/**
 * The sign-in, for all parts of the app that need a customer. Raises one event when it
 * closes: "login" after a sign-in, "guest" when the customer goes on without an account, else
 * "close".
 */
export default class SignInModal extends NavigationModalView<SignInModalOptions> {
	#page: SignInPage;
	#isGuest = false;

	constructor(options?: SignInModalOptions) {
		super(options);
		const { guestSignIn, guestSignInButtonText, subtitle } = this.options;
		// Content pages in this dialog get no menu: its links would close the dialog and lose the typed text.
		const state = this.getState()?.set("main", true);
		this.el.ariaLabel = l("SIGNIN->TITLE");
		this.#page = create("SignInPage", {
			state,
			animated: false,
			swipeBack: false,
			guestSignIn,
			guestSignInButtonText,
			subtitle,
		});
		if (state) {
			this.listenTo(state, "close", this.onClose);
			this.listenTo(state, "guest", this.onGuest);
		}
		this.listenTo(context.auth, "login", this.onLogin);
	}

	/**
	 * Opens the dialog if no customer is signed in, and calls back once. A dialog that is open
	 * already is replaced.
	 */
	static requestSignIn(
		options: SignInOptions,
		done: SignInCallback,
	): SignInModal | undefined {
		const { auth, viewstack } = context;
		if (auth.isLoggedIn()) {
			setTimeout(() => done(true, true));
			return undefined;
		}
		const open = viewstack.getFirstInstanceFromClassType(SignInModal);
		const modal = create("SignInModal", options);
		modal.open(() => {
			const isSignedIn = auth.isLoggedIn();
			done(isSignedIn, false, !isSignedIn && modal.#isGuest);
		});
		if (open) viewstack.popView(open);
		return modal;
	}

	override defaults(): SignInModalOptions {
		return {
			...super.defaults(),
			guestSignIn: true,
			guestSignInButtonText: l("SIGNIN->BUTTON_GUEST"),
			subtitle: l("SIGNIN->SUBTITLE"),
			buttons: {},
		};
	}

	override addClass(): string {
		return "sign-in";
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (rendered) return this;
		const viewstack = this.getState()?.get("viewstack");
		viewstack?.pushView(this.#page);
		const { subPage } = this.options;
		if (!subPage) return this;
		const page = create(subPage, { state: this.getState(), animated: false });
		viewstack?.pushView(page, { animated: true });
		setTimeout(() => {
			page.options.animated = true;
		}, ANIMATE_AFTER_MS);
		return this;
	}

	onLogin(): void {
		this.close();
	}

	onGuest(): void {
		this.#isGuest = true;
		this.close();
	}

	/** The Escape key does the same as the phone's back button. */
	override onCancel(): void {
		this.close();
	}

	/** Also ends a sign-in that is under way. */
	override onPop(): void {
		context.network.close("auth:login");
		if (context.auth.isLoggedIn()) this.trigger("login", true);
		else this.trigger(this.#isGuest ? "guest" : "close");
		super.onPop();
	}
}
