/*
 * Builds the menu's rows once and renews only the customer's name on later renders. Sign-in,
 * sign-out and the arrival of the user's record all lead to `render`, as does a change of the
 * user. A click carries the row's code to `executeAction`, which signs in, signs out or opens the
 * step of the matching entry.
 */
import context from "ambientbox";
import type { EventTable } from "modelbase";
import { html, setContent } from "paneworks";
import { CorePage, type CorePageOptions, type User, utils } from "vendora";
import { findStep } from "../boot/findStep";
import { l } from "../localizations";
import AppLogoBarView from "./AppLogoBarView";
import { fitText } from "./fitText";
import { getMenuEntries, LOGOUT, type MenuEntry, SIGN_IN } from "./menuEntries";
import "./MenuPage.css";

/** The menu, with a way to every page that has no tab. Above it stands the name of the customer who is signed in. */
export default class MenuPage extends CorePage {
	override readonly isPrivate = false;
	/**
	 * Chosen once for each page, so a change of country shows only in a menu that is constructed
	 * afterwards.
	 */
	readonly #entries = getMenuEntries();
	readonly #name = document.createElement("h1");
	/**
	 * Fits the name again when its box changes. This also covers a name that was filled before it
	 * was laid out: its widths are then zero, and `fitText` leaves it at the largest size.
	 */
	readonly #resizes = new ResizeObserver(() => fitText(this.#name));
	override bar = new AppLogoBarView({ back: false, hideMenuButton: true });
	#user: User | undefined;

	constructor(options?: CorePageOptions) {
		// The spread comes last, so a state in the options wins over that of the app.
		super({ state: context.state, ...options });
		// Only clicks are debounced. A direct call of `executeAction` runs each time.
		this.debounce("onClickItem");
		const { pubsub } = context;
		this.listenTo(pubsub, "auth:login auth:logout auth:fetched", this.render);
	}

	override addClass(): string {
		return "menu-page";
	}

	override events(): EventTable {
		return { "click .js-item": "onClickItem" };
	}

	override getAnimationPushDuration(): number {
		return 0;
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		// The rows don't depend on the customer. The class "logged-in" on the page tells the style
		// sheet who is looking.
		if (!rendered) this.#build();
		this.#showCustomer();
		return this;
	}

	/** Shows the customer's new name. */
	onUserInfoChange(): void {
		this.render();
	}

	executeAction(code: number): void {
		// Signing in has an entry too, but is handled here, so its `opens` only decides whether
		// the row is offered. Signing out has no entry at all.
		if (code === SIGN_IN) this.#signIn();
		else if (code === LOGOUT) utils.logout(() => {});
		else {
			const entry = this.#entries.find((candidate) => candidate.code === code);
			// An unknown code, or NaN from a row without a number, matches no entry and does
			// nothing.
			if (entry) this.#open(entry);
		}
	}

	onClickItem({ currentTarget }: JQuery.TriggeredEvent): void {
		this.executeAction(Number(currentTarget.dataset.action));
	}

	override onDestroy(): void {
		this.#resizes.disconnect();
		super.onDestroy();
	}

	#build(): void {
		// Starts with the group of the first entry, so no line stands above the first row. Groups
		// 1, 1, 2, 2, 3 give the class "group" to the third and the fifth row.
		let last = this.#entries[0]?.group;
		const rows = this.#entries.map(({ code, icon, text, ...entry }) => {
			const beginsGroup = entry.group !== last;
			last = entry.group;
			const className = `${entry.className ?? ""} ${beginsGroup ? "group" : ""}`;
			return html`
<button class="menu-item js-item ${className}" data-action="${code}">
	<i class="${icon}"></i><span>${l(text)}</span><i class="icon-angle-right"></i>
</button>`;
		});
		const logout = html`<button class="menu-item js-item button logout" data-action="${LOGOUT}">${l("MENU->LOGOUT")}</button>`;
		this.#name.className = "menu-header-user-logged";
		setContent(this.cache.content, html`${rows}${logout}`);
		this.cache.content.prepend(this.#name);
		this.#resizes.observe(this.#name);
	}

	/** The record can come after the sign-in, and each customer has another one. */
	#showCustomer(): void {
		const user = context.auth.isLoggedIn() ? context.user : undefined;
		// Compared by identity, so that repeated renders with the same user don't add a second
		// listener. The former user is let go before the new one is followed.
		if (user !== this.#user) {
			if (this.#user) this.stopListening(this.#user);
			if (user) this.listenTo(user, "user:changed", this.onUserInfoChange);
			this.#user = user;
		}
		const { firstName, lastName } = user?.attributes ?? {};
		// Comes before `fitText`, because a hidden name has no width to measure.
		this.el.classList.toggle("logged-in", context.auth.isLoggedIn());
		// Strings become text nodes here, so markup in a name is never interpreted.
		this.#name.replaceChildren(
			firstName ?? "",
			document.createElement("br"),
			lastName ?? "",
		);
		fitText(this.#name);
	}

	#open({ opens, getArguments }: MenuEntry): void {
		const state = this.getState();
		// A step that isn't found opens nothing. Most steps get the state and empty options,
		// whereas code 12 passes a single object with state, path and title.
		findStep(...opens)?.(...(getArguments?.(state) ?? [state, {}]));
	}

	#signIn(): void {
		const options = { guestSignIn: false, subtitle: l("SIGNIN->SUBTITLE") };
		utils.signInWithCart(this, l("MENU->CART_MERGE_SUCCESS"), options);
	}
}
