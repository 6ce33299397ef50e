/*
 * Shows the registration form under a bar with a back button. The form is built once, with the
 * page's own state, and is placed in the content at the first render. Its "signup" event ends the
 * page's work.
 */
import { create } from "classbin";
import LogoBarView from "../../core/views/bars/LogoBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import FormSignUpView from "./FormSignUpView";

/** The page with the registration. After success it raises "close" on its state. */
export default class SignUpPage extends CorePage {
	override readonly isPrivate = false;
	override readonly visitEvent = "signup_page";
	override bar = new LogoBarView({
		addClass: "signup-page-bar form-bar back-bar",
		back: true,
	});
	/**
	 * Needs `super(options)` to have run, because it reads the state, and must exist before the
	 * constructor listens to it.
	 */
	#form = new FormSignUpView({
		state: this.getState(),
		model: create("SignUp"),
	});

	constructor(options?: CorePageOptions) {
		super(options);
		this.listenTo(this.#form, "signup", this.onSignUp);
	}

	override getName(): string {
		return "signup";
	}

	override addClass(): string {
		return "signup-page";
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered) this.showSubView("form", this.#form, this.cache.content);
		return this;
	}

	onSignUp(): void {
		this.getState()?.trigger("close");
	}
}
