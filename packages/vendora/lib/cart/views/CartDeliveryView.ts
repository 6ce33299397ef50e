import context from "ambientbox";
import { create, requireClass } from "classbin";
import type { EventTable } from "modelbase";
import { FormView, html, setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import { CatchUp } from "../../core/requests/CatchUp";
import { cover } from "../../core/requests/covered";
import { isUnclear } from "../../core/requests/failures";
import type { SyncOptions } from "../../core/requests/hybrisSync";
import { callBack } from "../../core/requests/promises";
import CoreView from "../../core/views/CoreView";
import ViewParts from "../../core/views/ViewParts";
import type Store from "../../stores/Store";
import type Cart from "../Cart";
import type CartDeliveryMethod from "../CartDeliveryMethod";
import { replaceDelivery } from "../changes/changeDelivery";
import { findSubstitute } from "../findSubstitute";
import cart_delivery, { awaitedMethod, deliveryMethod } from "./cart_delivery";
import type { CartViewOptions } from "./cartViewOptions";
import "./CartDeliveryView.css";

/** After these actions the delivery methods on offer are the same as before. */
const WITHOUT_OFFER = [
	"useFidelityDiscount",
	"migrate",
	"repairPaymentAddress",
];

/**
 * The delivery methods to choose from, and the store where the customer collects the order.
 * Raises "change:delivery" (method, store).
 */
export default class CartDeliveryView extends CoreView<CartViewOptions> {
	declare model: Cart;
	readonly #parts = new ViewParts(this.el);
	readonly #form = new FormView();
	readonly #store;
	readonly #catchUp = new CatchUp(() => this.#fetchMethods());
	#selected: CartDeliveryMethod | undefined;
	/**
	 * The id of the delivery method that the app has chosen as a substitute, and that the shop has
	 * refused. It isn't sent again.
	 */
	#refused: unknown;
	/** Whether the cart is being sent to a store. Its new delivery method shows before the store. */
	#isStoreDue = false;

	constructor(options: CartViewOptions) {
		super(options);
		const { deliveryMethod, deliveryMethods, shippingAddress } = this.model;
		this.#store = create("StoreLocatorSelectListItemView", {
			model: shippingAddress.getStoreModel(),
			enableEvents: true,
			buttonChangeLabel: l(
				"STORE-LOCATOR-SELECT-LIST-ITEM->BUTTON_CHANGE_LABEL",
			),
		});
		this.#form.el.classList.add("js-form");
		this.addSubView("form", this.#form).addSubView("addressView", this.#store);
		this.listenTo(
			this.#store,
			"select-item",
			this.onClickShowDetailStoreAddress,
		);
		this.listenTo(this.#store, "change-item", this.onClickChangeStoreAddress);
		this.listenTo(this.model, "sync", this.onCartSync);
		this.listenTo(deliveryMethods, "sync", this.render);
		this.listenTo(deliveryMethods, "error", this.onOfferMissing);
		this.listenTo(deliveryMethod, "change", this.render);
		this.listenTo(shippingAddress.getStoreModel(), "change", this.render);
		const { collections, countrySettings } = context;
		const { stores } = collections;
		if (stores) this.listenTo(stores, "sync error", this.render);
		// At a first start on a slow line, the country's settings come later than the methods.
		if (countrySettings)
			this.listenTo(
				countrySettings,
				"change:clickAndCollect",
				this.#fetchMethods,
			);
	}

	override addClass(): string {
		return "cart-delivery";
	}

	/** A tap on a label is a click on its radio button, too. */
	override events(): EventTable {
		return {
			"click input": "onDeliveryMethodClick",
			"click .js-find-store": "onClickChangeStoreAddress",
		};
	}

	override onRender(rendered: boolean): void {
		if (!rendered) {
			setContent(this.el, cart_delivery());
			this.showSubView("form", this.#form, ".js-methods");
			this.showSubView("addressView", this.#store, ".js-store");
			this.#fetchMethods();
		}
		this.#selected = this.model.getDeliveryMethod();
		this.renderDeliveryMethods();
		this.showHideDeliveryMethods();
		const isCollected = this.#selected.isClickAndCollectMethod();
		// The list of stores comes some time after the start. Until then the row keeps its room.
		const isDue = this.#isStoreDue || context.collections.stores?.fetching;
		const isMissing = !this.#store.model?.get("code") && !isDue;
		this.#parts.show("store", isCollected && !isMissing);
		this.#parts.show("find-store", isCollected && isMissing);
	}

	/**
	 * Keeps the room of the methods until they come. Unchanged methods aren't written again, because
	 * the customer may be tapping one.
	 */
	renderDeliveryMethods(): void {
		const { models } = this.model.deliveryMethods;
		const hasCollection = context.countrySettings?.isClickAndCollectEnabled();
		const awaited = html`${awaitedMethod}${hasCollection && awaitedMethod}`;
		const offered = html`${models.map(deliveryMethod)}`;
		this.#parts.write("form", models.length > 0 ? offered : awaited);
		this.#checkSelected();
	}

	/** Nothing can be chosen when the cart has only gift cards, or when the shop offers no method. */
	showHideDeliveryMethods(): void {
		const { fetched, fetching, length } = this.model.deliveryMethods;
		const isNoneOffered = fetched && !fetching && length === 0;
		this.el.hidden = this.model.isDigitalCart() || isNoneOffered;
	}

	/**
	 * Selects a method. For the collection in store, the customer's usual store is taken at once. If
	 * there is none, the list of stores opens.
	 */
	setDelivery(id: string): void {
		const method = this.model.deliveryMethods.get(id);
		if (!method) return;
		const apply = (store?: Store) => {
			this.#selected = method;
			this.#checkSelected();
			this.#change(store);
		};
		if (!method.isClickAndCollectMethod()) {
			apply();
			return;
		}
		const isNew = this.getSelectedDeliveryMethodId() !== id;
		const store = isNew ? findOwnStore() : undefined;
		if (store) apply(store);
		else this.openAndSelectStoreAddress(apply);
	}

	getSelectedDeliveryMethod(): CartDeliveryMethod | undefined {
		return this.#selected;
	}

	getSelectedDeliveryMethodId(): string | null {
		const { id } = this.#selected ?? {};
		return id === undefined ? null : String(id);
	}

	/** Called when the change that "change:delivery" asked for has ended, successfully or not. */
	endChange(): void {
		this.#isStoreDue = false;
		this.render();
	}

	/** Calls back with the chosen store. If the customer goes back without one, the old method is selected again. */
	openAndSelectStoreAddress(done: (store: Store) => void): void {
		const state = this.getState();
		const viewstack = state?.get("viewstack");
		const options = {
			viewMap: false,
			back: true,
			ClassListItemName: "StoreLocatorSelectListItemView",
		} as const;
		requireClass(
			"StoresController",
		).openStoreLocatorPageForClickAndCollectEnabled(
			state,
			options,
			(_error, page) => {
				this.listenToOnce(page, "select-item", (store: Store) => {
					page.close();
					done(store);
				});
			},
		);
		if (viewstack) this.listenToOnce(viewstack, "popped", this.#checkSelected);
	}

	/** The price of the delivery depends on the lines, so the methods are read again after each change. */
	onCartSync(_cart: Cart, _answer: unknown, options: SyncOptions = {}): void {
		if (!WITHOUT_OFFER.includes(options.customAction ?? ""))
			this.#fetchMethods();
	}

	/** Called when the last request for the methods has failed. */
	onOfferMissing(_methods: unknown, failure: unknown): void {
		if (isUnclear(failure)) this.#catchUp.begin();
	}

	onDeliveryMethodClick({ currentTarget }: JQuery.ClickEvent): void {
		this.setDelivery(currentTarget.value);
	}

	onClickShowDetailStoreAddress(store?: Store): void {
		if (!store) return;
		const state = this.getState();
		const page = create("StorePage", { state, model: store });
		page.open();
	}

	onClickChangeStoreAddress(): void {
		this.openAndSelectStoreAddress((store) => this.#change(store));
	}

	override onDestroy(): void {
		this.#catchUp.end();
		super.onDestroy();
	}

	#change(store?: Store): void {
		this.#isStoreDue = store !== undefined;
		this.trigger("change:delivery", this.#selected, store);
	}

	#checkSelected(): void {
		const [first] = this.model.deliveryMethods.models;
		const id = this.getSelectedDeliveryMethodId() ?? first?.id;
		for (const radio of this.#form.$("input").get() as HTMLInputElement[])
			radio.checked = radio.value === id;
	}

	#fetchMethods(): void {
		const { model } = this;
		if (model.isEmpty()) return;
		model.deliveryMethods.fetch({
			network: "cart-delivery-methods",
			success: () => {
				this.#catchUp.end();
				this.#ensureOffered();
			},
		});
	}

	#ensureOffered(): void {
		const { model } = this;
		const method = findSubstitute(model);
		if (!method || model.isDigitalCart() || method.id === this.#refused) return;
		this.#refused = method.id;
		const uncover = cover();
		callBack(replaceDelivery(model), (error) => {
			uncover();
			if (error) context.pubsub.trigger("error", error);
			else this.#refused = undefined;
		});
	}
}

/** The store that is the customer's default delivery address, if it still hands out orders. */
function findOwnStore(): Store | undefined {
	const { auth, collections, user } = context;
	if (!auth.isLoggedIn()) return undefined;
	const address = user?.addresses.getDefaultShippingStoreAddress();
	const code = address?.get("storeCode");
	const store = code ? collections.stores?.findWhere({ code }) : undefined;
	return store?.isClickAndCollect() ? store : undefined;
}
