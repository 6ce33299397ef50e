import context from "ambientbox";
import { requireClass } from "classbin";
import type { EventTable } from "modelbase";
import { setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import { cover } from "../../core/requests/covered";
import { type Failure, judge } from "../../core/requests/failures";
import MenuBarView from "../../core/views/bars/MenuBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import ViewParts from "../../core/views/ViewParts";
import type Store from "../../stores/Store";
import type Cart from "../Cart";
import type CartDeliveryMethod from "../CartDeliveryMethod";
import { isMergeDue } from "../flow/findCart";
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

/** The first page of the cart's tab. It always shows the shared cart, whatever model it is given. */
export default class CartPage extends CorePage {
	override readonly isPrivate = false;
	/** Whether the customer has just opened the page by its tab. */
	navigated = false;
	/** Whether the cart couldn't be read, and there is no earlier one to show. */
	#isMissing = false;
	/** Whether a guest's goods are on their way to the customer's cart, which can be empty until then. */
	#isMerging = false;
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
		// A listener of the event table isn't passive, so every scroll would wait for it.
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

	/**
	 * The page is at its top when the customer opens it by its tab. After a visit to a product,
	 * it stays at the same place.
	 */
	override onActivate(firstTime: boolean): void {
		super.onActivate(firstTime);
		if (!this.navigated) return;
		this.navigated = false;
		this.#list.scrollTop(false);
	}

	/** The customer has opened the page by its tab: reads the cart again, and reports the visit. */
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

	/** Reads the cart. If that fails and there is no earlier cart to show, the page offers another try. */
	findCart(): void {
		const cart = this.#cart;
		this.#isMissing = false;
		this.#isMerging = isMergeDue(cart);
		this.render();
		cart.retrieveOrCreateRemoteCart((error) => {
			const { statusText } = Object(error) as Failure;
			if (statusText === "timeout") context.pubsub.trigger("error", error);
			this.#isMissing = Boolean(error) && !cart.fetched;
			this.#isMerging = false;
			this.render();
		});
	}

	override getAnimationPushDuration(): number {
		return 0;
	}

	scrollTop(): void {
		this.cache.content.scrollTop = 0;
	}

	/** Reads the cart of the new user. If that fails, the page offers another try. */
	onAuthChange(): void {
		this.#button.changeAction(getAction());
		if (!context.auth.isLoggedIn()) this.stopListening(this.#cart, "migrate");
		this.findCart();
	}

	/**
	 * Asks a guest to sign in, or to go on as a guest. After a new sign-in, the customer first sees
	 * the merged cart, and goes on to the checkout from there.
	 */
	onLogin(): void {
		const options = {
			guestSignIn: true,
			guestSignInButtonText: l("CART->GUEST_SIGN_IN_BUTTON"),
		};
		const text = l("CART->MERGE_SUCCESS");
		signInWithCart(this, text, options, (_isLoggedIn, wasLoggedIn, isGuest) => {
			this.#footer.endPause();
			if (wasLoggedIn || isGuest) this.proceedWithCheckout();
		});
	}

	/** A sign-in that doesn't lead to the checkout. */
	onSignIn(): void {
		signInWithCart(this, l("CART->MERGE_SUCCESS"), {});
	}

	onCouponFocus(): void {
		const { el } = this.#footer.getCouponInput();
		this.#footer.scrollToElement(this.#list.el, el);
	}

	onTouchMove(): void {
		this.closeKeyboard();
	}

	onCheckout(): void {
		this.proceedWithCheckout();
	}

	/** Changes the delivery method, if it is another one, and then the store, if one was chosen. */
	onCartDeliveryMethodChange(method: CartDeliveryMethod, store?: Store): void {
		const cart = this.#cart;
		const uncover = cover();
		const finish = (error?: unknown) => {
			uncover();
			this.#footer.endDeliveryChange();
			if (error) context.pubsub.trigger("error", error);
		};
		const setStore = (error?: unknown) => {
			if (error || !store || !method.isClickAndCollectMethod()) finish(error);
			else cart.setStoreAddress(store, finish);
		};
		if (cart.deliveryMethod.id === method.id) setStore();
		else cart.changeDeliveryMethod(method, setStore);
	}

	/** If the cart is gone at the shop, the page shows the new one instead of its old lines. */
	proceedWithCheckout(): void {
		requireClass("CheckoutController").openCheckoutModal({}, (error) => {
			this.#footer.endPause();
			if (!error) return;
			context.pubsub.trigger("error", error);
			if (judge(error) === "gone") this.#cart.reload();
		});
	}

	/** The promotions may have changed, and with them the heights of the rows. */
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

	/** Shows the lines, the empty cart, the skeleton or the failure. The cart counts as empty only after it was read. */
	#showState(): void {
		const { added, fetched } = this.#cart;
		const isEmpty = this.#cart.isEmpty();
		const isFilling = this.#isMerging || added.size > 0;
		const isRead = fetched && !(isEmpty && isFilling);
		const hasLines = isRead && !isEmpty;
		const parts = this.#parts;
		parts.show("placeholder", !isRead && !this.#isMissing);
		parts.show("failure", !isRead && this.#isMissing);
		parts.show("empty", isRead && isEmpty);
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
