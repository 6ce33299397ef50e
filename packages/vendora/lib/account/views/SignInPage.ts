/*
 * Puts the sign-in form on a page of its own, under a bar with the logo. The page passes its guest
 * options and subtitle to a sub-view, which holds the form. A click on the left side of the bar
 * leaves as a "close" event on the state, so a listener there decides what follows.
 */
import { html } from "paneworks";
import LogoBarView from "../../core/views/bars/LogoBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import type { SignInFormOptions } from "./FormSignInView";
import SignInView from "./SignInView";

type SignInPageOptions = CorePageOptions & SignInFormOptions;

/**
 * The first page of the sign-in. If the customer can't go on as a guest, the page has a cross
 * that closes it.
 */
export default class SignInPage extends CorePage<SignInPageOptions> {
	override readonly isPrivate = false;
	override readonly visitEvent = "login_page";
	/**
	 * Field initialisers run after `super(options)` and before the rest of the constructor, so
	 * `this.options` can be read here and the constructor finds a bar to listen to. With the
	 * default `guestSignIn: true` the bar gets no cross class.
	 */
	override bar = new LogoBarView({
		addClass: `signin-page-bar ${this.options.guestSignIn ? "" : "show-cross-icon-close"}`,
		back: false,
		left: html`<i class="icon-cross"></i>`,
		popViewOnBackButton: false,
	});

	constructor(options?: SignInPageOptions) {
		super(options);
		this.listenTo(this.bar, "leftClick", this.onNavigationLeftSideClick);
	}

	override defaults(): SignInPageOptions {
		return { ...super.defaults(), guestSignIn: true };
	}

	override getName(): string {
		return "login";
	}

	override addClass(): string {
		return "signin-page";
	}

	override getAnimationPushDuration(): number {
		return 0;
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		// A repeated render stops here, so that the sub-view isn't created twice.
		if (rendered) return this;
		const { guestSignIn, guestSignInButtonText, subtitle } = this.options;
		const form = { guestSignIn, guestSignInButtonText, subtitle };
		this.createSubView("signIn", SignInView, form, this.cache.content);
		return this;
	}

	override onBeforePop(): void {
		this.closeKeyboard();
		super.onBeforePop();
	}

	onNavigationLeftSideClick(event: JQuery.TriggeredEvent): void {
		this.getState()?.trigger("close", event);
	}
}
