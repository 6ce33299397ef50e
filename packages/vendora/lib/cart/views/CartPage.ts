import context from "ambientbox";
import { requireClass } from "classbin";
import type { EventTable } from "modelbase";
import { setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import type { Failure } from "../../core/requests/failures";
import MenuBarView from "../../core/views/bars/MenuBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import ViewParts from "../../core/views/ViewParts";
import type Store from "../../stores/Store";
import type Cart from "../Cart";
import type CartDeliveryMethod from "../CartDeliveryMethod";
import { signInWithCart } from "../signInWithCart";
import CartEmptyView from "./CartEmptyView";
import CartFooterView from "./CartFooterView";
import CartHeaderView from "./CartHeaderView";
import CartListView from "./CartListView";
import CartPlaceholderView from "./CartPlaceholderView";
import cart_page from "./cart_page";
import StickyCartButtonView from "./StickyCartButtonView";
import "./CartPage.css";

const { ACTION_LOGIN, ACTION_STEP_FORWARD } = StickyCartButtonView;

/** The first page of the cart's tab. It always shows the one cart that the app shares. */
export default class CartPage extends CorePage {
	override readonly isPrivate = false;
	/** Whether the customer has just come to the page by its tab. */
	navigated = false;
	/** Whether the cart was looked for in vain, and there is none to show. */
	#isMissing = false;
	readonly #parts = new ViewParts(this.cache.content);
	readonly #cart: Cart;
	override readonly bar: MenuBarView;
	readonly #header: CartHeaderView;
	readonly #footer: CartFooterView;
	readonly #list: CartListView;
	readonly #button: StickyCartButtonView;

	constructor(options?: CorePageOptions) {
		super(options);
		const { cart: model, pubsub } = context;
		const state = this.getState();
		this.#cart = model;
		this.bar = new MenuBarView({
			state,
			addClass: "cart-page-bar",
			back: false,
			title: l("CART->TITLE"),
			popViewOnBackButton: false,
		});
		this.#header = new CartHeaderView({ model, state });
		this.#footer = new CartFooterView({ model, state });
		this.#list = new CartListView({
			cart: model,
			state,
			collection: model.entries,
			headerView: this.#header,
			footerView: this.#footer,
		});
		this.#button = new StickyCartButtonView({
			state,
			model,
			status: StickyCartButtonView.STATUS_HIDDEN,
			field: StickyCartButtonView.FIELD_TOTAL,
			action: getAction(),
		});
		const empty = new CartEmptyView();
		this.addSubView("headerView", this.#header)
			.addSubView("footerView", this.#footer)
			.addSubView("listView", this.#list)
			.addSubView("stickyCartButton", this.#button)
			.addSubView("cartEmpty", empty)
			.addSubView("cartPlaceholder", new CartPlaceholderView());
		this.listenTo(model, "sync", this.onCartSync);
		this.listenTo(model, "change sync", this.render);
		this.listenTo(model.entries, "reset remove", this.render);
		for (const view of [this.#header, empty])
			this.listenTo(view, "login", this.onSignIn);
		this.listenTo(
			this.#footer,
			"change:delivery",
			this.onCartDeliveryMethodChange,
		);
		this.listenTo(this.#footer, "coupon:focus", this.onCouponFocus);
		for (const view of [this.#footer, this.#button]) {
			this.listenTo(view, "checkout", this.onCheckout);
			this.listenTo(view, "login", this.onLogin);
		}
		this.listenTo(pubsub, "auth:login auth:logout", this.onAuthChange);
		// The table's listeners would make every scroll wait for them.
		const passive = { passive: true };
		this.el.addEventListener("touchmove", () => this.onTouchMove(), passive);
	}

	override getName(): string {
		return "cart";
	}

	override defaults(): CorePageOptions {
		return { ...super.defaults(), autoScroll: false };
	}

	override addClass(): string {
		return "cart-page";
	}

	override events(): EventTable {
		return { "click .js-retry": "findCart" };
	}

	override onRender(rendered: boolean): void {
		super.onRender(rendered);
		if (!rendered) this.#build();
		this.#showState();
	}

	/** Who comes by the tab begins at the top; who comes back from a product goes on. */
	override onActivate(firstTime: boolean): void {
		super.onActivate(firstTime);
		if (!this.navigated) return;
		this.navigated = false;
		this.#list.scrollTop(false);
	}

	/** The customer has come to the cart: it is read anew, and the analysts hear of it. */
	onNavigate(): void {
		const cart = this.#cart;
		const { pubsub } = context;
		this.navigated = true;
		if (this.rendered) this.#list.resizeContainer();
		this.findCart();
		const { cartTotal, coupon, giftcards, products, promo } =
			cart.prepareCheckoutAnalyticsData();
		const report = { giftcards, products, coupon, promo, value: cartTotal };
		pubsub.trigger("analytics", "view_cart", report);
		pubsub.trigger("analytics", "cart_view", report);
		if (cart.fetched) reportFirstStep();
		else this.listenToOnce(cart, "sync", reportFirstStep);
	}

	/** Without a cart to go on with, the page says so and offers another try. */
	findCart(): void {
		const cart = this.#cart;
		this.#isMissing = false;
		this.render();
		cart.retrieveOrCreateRemoteCart((error) => {
			const { statusText } = Object(error) as Failure;
			if (statusText === "timeout") context.pubsub.trigger("error", error);
			this.#isMissing = Boolean(error) && !cart.fetched;
			this.render();
		});
	}

	override getAnimationPushDuration(): number {
		return 0;
	}

	scrollTop(): void {
		this.cache.content.scrollTop = 0;
	}

	/** Who has signed out waits for a guest's cart, which may not come. */
	onAuthChange(): void {
		this.#button.changeAction(getAction());
		if (context.auth.isLoggedIn()) return;
		this.stopListening(this.#cart, "migrate");
		this.findCart();
	}

	/** A guest may go on as one. Who signs in just now sees first what the cart has become. */
	onLogin(): void {
		const options = {
			guestSignIn: true,
			guestSignInButtonText: l("CART->GUEST_SIGN_IN_BUTTON"),
		};
		const text = l("CART->MERGE_SUCCESS");
		signInWithCart(this, text, options, (_isLoggedIn, wasLoggedIn, isGuest) => {
			if (wasLoggedIn || isGuest) this.proceedWithCheckout();
		});
	}

	/** She came for the sign-in alone. */
	onSignIn(): void {
		signInWithCart(this, l("CART->MERGE_SUCCESS"), {});
	}

	onCouponFocus(): void {
		const { el } = this.#footer.getCouponInput();
		this.#footer.scrollToElement(this.#list.el, el);
	}

	/** Whoever scrolls has done with the keyboard. */
	onTouchMove(): void {
		this.closeKeyboard();
	}

	onCheckout(): void {
		this.proceedWithCheckout();
	}

	/** A pick-up needs its store; for the same way of delivery, another one will do. */
	onCartDeliveryMethodChange(method: CartDeliveryMethod, store?: Store): void {
		const { loadingScreen, pubsub } = context;
		const cart = this.#cart;
		const finish = (error?: unknown) => {
			loadingScreen?.hide();
			if (!error) return;
			this.#footer.render();
			pubsub.trigger("error", error);
		};
		const setStore = (error?: unknown) => {
			const isCollected = cart.deliveryMethod.isClickAndCollectMethod();
			if (error || !store || !isCollected) finish(error);
			else cart.setStoreAddress(store, finish);
		};
		loadingScreen?.show();
		if (cart.deliveryMethod.id === method.id) setStore();
		else cart.changeDeliveryMethod(method, setStore);
	}

	proceedWithCheckout(): void {
		requireClass("CheckoutController").openCheckoutModal({}, (error) => {
			if (error) context.pubsub.trigger("error", error);
		});
	}

	/** With other promotions the lines have other heights. */
	onCartSync(): void {
		const { promoEngineEnabled, promoEngineTimeout } = this.#cart.attributes;
		this.#list.followHeights();
		if (!promoEngineEnabled || !promoEngineTimeout) return;
		const text = l("CART->PROMO_ENGINE_TIMEOUT_ERROR");
		context.pubsub.trigger("error", text);
	}

	#build(): void {
		const { content } = this.cache;
		setContent(content, cart_page());
		this.showSubView("listView", this.#list, ".js-list");
		for (const [name, place] of [
			["cartEmpty", ".js-empty"],
			["cartPlaceholder", ".js-placeholder"],
		] as const) {
			const view = this.getSubView(name);
			if (view) this.showSubView(name, view, place);
		}
		this.showSubView("stickyCartButton", this.#button, content);
		const summary = this.#footer.getSubView("summary");
		this.#button.setScrollerAndTarget(this.#list.el, summary?.el);
	}

	/** Until the cart is known, nobody can say that it's empty. */
	#showState(): void {
		const { fetched } = this.#cart;
		const isEmpty = fetched && this.#cart.isEmpty();
		const hasLines = fetched && !isEmpty;
		const parts = this.#parts;
		parts.show("placeholder", !fetched && !this.#isMissing);
		parts.show("failure", !fetched && this.#isMissing);
		parts.show("empty", isEmpty);
		this.#button.el.hidden = !hasLines;
		const list = parts.find("list");
		if (list) list.inert = !hasLines;
	}
}

function getAction() {
	return context.auth.isLoggedIn() ? ACTION_STEP_FORWARD : ACTION_LOGIN;
}

function reportFirstStep(): void {
	requireClass("CheckoutController").trackCheckoutStep({ step: 1 });
}
