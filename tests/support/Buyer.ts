import context from "ambientbox";
import { create, override } from "classbin";
import { PageView } from "paneworks";
import type { AlertRequest } from "platform/dialogs";
import { loadViews } from "vendora";
import { expect } from "vitest";
import Cart from "../../packages/vendora/lib/cart/Cart";
import CheckoutController from "../../packages/vendora/lib/checkout/CheckoutController";
import type PlaceOrder from "../../packages/vendora/lib/checkout/PlaceOrder";
import { answerOf } from "../../packages/vendora/lib/core/requests/promises";
import CreditCardsController from "../../packages/vendora/lib/creditCards/CreditCardsController";
import type { Mishap } from "../../sandbox/http/mishaps";
import { hurry } from "./hurry";
import { ShellBrowser } from "./ShellBrowser";
import type { Shop } from "./Shop";
import { enterCountry, openScreen, signIn, startServices } from "./services";
import { skuOf } from "./skuOf";

export const SCARF = skuOf("Carnia", "brick");
export const GIFT_CARD = "6034512098760250";
const SMALL_GIFT_CARD = "6034512098760050";

/** The way in which the customer pays for a scarf. */
export interface Way {
	isCustomer?: boolean;
	/** Tried in turn until one of them pays. */
	methods: string[];
	giftCard?: string;
	cardNumber?: string;
	/** Whether the customer pays by the saved card in one step. */
	isFast?: boolean;
}

const VISA = "4111111111111111";
const ASKS_BANK = "5555555555554444";

export const ways = {
	"a guest pays by card": { methods: ["creditcard"], cardNumber: VISA },
	"a customer pays by a card that the bank checks": {
		isCustomer: true,
		methods: ["creditcard"],
		cardNumber: ASKS_BANK,
	},
	"a customer pays by saved card": {
		isCustomer: true,
		methods: ["creditcard"],
		isFast: true,
	},
	"a guest pays by wallet": { methods: ["braintree"] },
	"a customer pays by wallet": { isCustomer: true, methods: ["braintree"] },
	"a guest pays by gift card": { methods: ["giftcard"], giftCard: GIFT_CARD },
	"a customer pays by gift card and credit card": {
		isCustomer: true,
		methods: ["giftcard", "creditcard"],
		giftCard: SMALL_GIFT_CARD,
		cardNumber: VISA,
	},
} satisfies Record<string, Way>;

/** What the app has told the customer about the payment. */
interface Told {
	/** The number of the order, or the text that says where to find it. */
	order?: string;
	error?: unknown;
}

/**
 * For a test that pays again and again, with a mishap at each request in turn. That takes 20 seconds,
 * and some minutes while many other tests run.
 */
export const MANY_PURCHASES = { timeout: 600_000 };

/** The phone is offline, from one request on. */
export const TUNNEL: Mishap = { times: 10_000, drop: true };

/** A customer who pays for a scarf, with the parts of the phone that this needs. */
export class Buyer {
	browser = new ShellBrowser();
	told: Told = {};
	/** The number of waits for which the loading screen still shows. */
	waits = 0;
	#way: Way = { methods: [] };
	/** Closes the dialog that asks for a gift card. */
	#closeGiftCards = () => {};

	private constructor(readonly shop: Shop) {}

	static async come(shop: Shop): Promise<Buyer> {
		const buyer = new Buyer(shop);
		await startServices();
		await loadViews();
		hurry();
		buyer.#answerDialogs();
		return buyer;
	}

	/** Starts again with a scarf in the cart, before the payment. */
	async begin(way: Way): Promise<void> {
		const { shop } = this;
		this.#way = way;
		this.waits = 0;
		this.browser = new ShellBrowser();
		window.plugins = { inAppBrowser: this.browser as never };
		await shop.behave();
		await startServices();
		context.pubsub.off();
		context.pubsub.on("error", (error: unknown) => {
			this.told.error = error;
			// After an error the customer gives up the gift card.
			setTimeout(this.#closeGiftCards);
		});
		const { isCustomer, isFast } = way;
		enterCountry({ fastCheckout: isFast });
		context.collections = { creditCards: create("CreditCards") };
		if (isCustomer) await signIn();
		if (isFast) await answerOf((done) => CreditCardsController.fetch(done));
		const carts = await shop.carts();
		await Promise.all([
			shop.setStock(SCARF, 3),
			shop.fillGiftCard(GIFT_CARD, 18050),
			shop.fillGiftCard(SMALL_GIFT_CARD, 5000),
			...carts.map(({ code }) => shop.expireCart(code)),
		]);
		context.state = openScreen();
		this.startWithoutCart();
		await answerOf((done) => context.cart.addProduct(SCARF, 1, done));
		await shop.forgetCalls();
	}

	/** Gives the app a new cart, and stops what it still does with the old one. */
	startWithoutCart(): void {
		context.cart?.off().leave();
		context.cart = new Cart();
	}

	/** Pays by one method after the other, until there is an order. */
	async pay(): Promise<void> {
		this.told = {};
		for (const paymentMethod of this.#way.methods) {
			await this.payBy(paymentMethod);
			if (this.told.order) return;
			await answerOf((done) => context.cart.reload(() => done()));
		}
	}

	/** Ends when the controller has called its callback for the last time. */
	payBy(paymentMethod: string): Promise<void> {
		return new Promise((resolve) => {
			let calls = 0;
			CheckoutController.payCart({ paymentMethod }, (error) => {
				calls += 1;
				if (error) this.told.error = error;
				if (!this.told.order || calls === 2) resolve();
			});
		});
	}

	/**
	 * Pays once for each request that a payment has. The mishap happens to the first request,
	 * at the next payment to the second, and so on. `look` checks each payment by its cart.
	 */
	async payWithMishaps(
		way: Way,
		mishap: Mishap,
		look: (cart: string | undefined) => Promise<void>,
	): Promise<void> {
		const { shop } = this;
		await this.begin(way);
		await this.pay();
		const { length } = await shop.calls();
		expect(length).toBeGreaterThan(2);
		for (let place = 0; place < length; place++) {
			await this.begin(way);
			const { code } = context.cart.attributes;
			if (place > 0) await shop.misbehave({ times: place, delayMs: 0 });
			await shop.misbehave(mishap);
			await this.pay();
			await look(code);
		}
	}

	/** The orders that were placed from a cart. */
	async ordersOf(cart: string | undefined): Promise<string[]> {
		const charges = await this.shop.charges();
		const own = charges.filter((charge) => charge.cart === cart);
		return [...new Set(own.map(({ order }) => order))];
	}

	/** The customer was told whether there is an order. If there is none, another try places one. */
	async expectTruth(cart: string | undefined): Promise<void> {
		const { told, waits } = this;
		const [order] = await this.ordersOf(cart);
		expect({ isTold: Boolean(told.order), waits }).toEqual({
			isTold: Boolean(order),
			waits: 0,
		});
		if (order) expect(told.order).toContain(this.#way.isCustomer ? order : "");
		else await this.expectPurchase(cart);
		expect(await this.ordersOf(cart)).toHaveLength(1);
	}

	/** Another try places the order. */
	async expectPurchase(cart: string | undefined): Promise<void> {
		await this.shop.behave();
		this.browser.pagesUntilExit = Number.POSITIVE_INFINITY;
		await this.pay();
		expect(this.told.order).toBeTruthy();
		expect(await this.ordersOf(cart)).toHaveLength(1);
		expect(this.waits).toBe(0);
	}

	/** Answers the dialogs of the checkout at once. */
	#answerDialogs(): void {
		const tell = (order: string | undefined) => {
			this.told.order = order;
		};
		override(
			"ThankYouPage",
			class extends PageView {
				constructor({ model }: { model: PlaceOrder }) {
					super();
					tell(model.get("code"));
				}
			},
		);
		override("CreditCardModal", {
			showModal: (_options: object, done: Done) => {
				const { cardNumber } = this.#way;
				const toJSON = () => ({ card_number: cardNumber, card_cvn: "123" });
				setTimeout(() => done(null, { toJSON, clear() {} }));
				return { close() {} };
			},
		});
		override("GiftCardModal", {
			showModal: (_options: object, done: Done) => {
				this.#closeGiftCards = done;
				setTimeout(() => done(null, { get: () => this.#way.giftCard }));
				return { close() {} };
			},
		});
		Object.assign(context, {
			loadingScreen: {
				show: () => this.waits++,
				hide: () => this.waits--,
				tellAgain() {},
			},
			dialogs: {
				alert({ message }: AlertRequest, done?: () => void) {
					tell(message);
					done?.();
				},
			},
		});
	}
}

type Done = (error?: null, card?: object) => void;
