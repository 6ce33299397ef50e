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

/** Leaving the page that shows at first is animated, its coming isn't. */
const ANIMATE_AFTER_MS = 1000;

/**
 * Lets the customer sign in, from wherever she is asked to. Raises one event when it
 * closes, whoever closes it: "login", "guest" when she goes on without an account, or
 * "close".
 */
export default class SignInModal extends NavigationModalView<SignInModalOptions> {
	#page: SignInPage;
	#isGuest = false;

	constructor(options?: SignInModalOptions) {
		super(options);
		const { guestSignIn, guestSignInButtonText, subtitle } = this.options;
		// A policy that she reads here has no menu, which would leave what she has typed.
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
	 * Every need for a customer comes through here, and hears once how it ended. A later
	 * one takes the place of the dialog that is open.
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

	/** The Escape key stands for the phone's back button. */
	override onCancel(): void {
		this.close();
	}

	/** Who leaves in the middle of a sign-in doesn't want it any more. */
	override onPop(): void {
		context.network.close("auth:login");
		if (context.auth.isLoggedIn()) this.trigger("login", true);
		else this.trigger(this.#isGuest ? "guest" : "close");
		super.onPop();
	}
}
