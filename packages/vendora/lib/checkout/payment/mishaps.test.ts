import context from "ambientbox";
import { create, override } from "classbin";
import { $ } from "modelbase";
import { PageView } from "paneworks";
import type { AlertRequest } from "platform/dialogs";
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import type { Mishap } from "../../../../../sandbox/http/mishaps";
import { ShellBrowser } from "../../../../../tests/support/ShellBrowser";
import { Shop } from "../../../../../tests/support/Shop";
import {
	enterCountry,
	openScreen,
	signInCustomer,
	startServices,
} from "../../../../../tests/support/services";
import { skuOf } from "../../../../../tests/support/skuOf";
import { loadViews } from "../../../index";
import Cart from "../../cart/Cart";
import { l } from "../../core/country/localizations";
import { answerOf } from "../../core/requests/promises";
import CreditCardsController from "../../creditCards/CreditCardsController";
import CheckoutController from "../CheckoutController";
import type PlaceOrder from "../PlaceOrder";
import { payOnce } from "./payOnce";

const SCARF = skuOf("Carnia", "brick");
const GIFT_CARD = "6034512098760250";
const SMALL_GIFT_CARD = "6034512098760050";

/** How a customer pays for a scarf. */
interface Way {
	isCustomer?: boolean;
	/** By each method until one of them pays. */
	methods: string[];
	giftCard?: string;
	cardNumber?: string;
	/** Whether the saved card pays. */
	isFast?: boolean;
}

const VISA = "4111111111111111";
const ASKS_BANK = "5555555555554444";

const ways: Record<string, Way> = {
	"a guest by card": { methods: ["creditcard"], cardNumber: VISA },
	"a customer by a card whose bank asks her": {
		isCustomer: true,
		methods: ["creditcard"],
		cardNumber: ASKS_BANK,
	},
	"by her saved card": {
		isCustomer: true,
		methods: ["creditcard"],
		isFast: true,
	},
	"a guest by wallet": { methods: ["braintree"] },
	"a customer by wallet": { isCustomer: true, methods: ["braintree"] },
	"a guest by gift card": { methods: ["giftcard"], giftCard: GIFT_CARD },
	"a customer by gift card and another": {
		isCustomer: true,
		methods: ["giftcard", "creditcard"],
		giftCard: SMALL_GIFT_CARD,
		cardNumber: VISA,
	},
};

const mishaps: Record<string, Mishap> = {
	"an answer that got lost": { loseAnswer: true },
	"no answer": { drop: true },
	"a server error": { status: 500 },
	"a refused token": { status: 401 },
};

/** What the customer has come to know of her payment. */
interface Told {
	/** The number of her order, or the text that says where she finds it. */
	order?: string;
	error?: unknown;
}

let shop: Shop;
let browser: ShellBrowser;
let way: Way;
let told: Told;
/** How often the loading screen is still shown. */
let waits: number;
/** Closes the dialog that asks for a gift card. */
let closeGiftCards = () => {};

class ThankYouPage extends PageView {
	constructor({ model }: { model: PlaceOrder }) {
		super();
		told.order = model.get("code");
	}
}

beforeAll(async () => {
	shop = await Shop.open();
	await startServices();
	await loadViews();
	hurry();
	override("ThankYouPage", ThankYouPage);
	override("CreditCardModal", {
		showModal(_options: object, done: (error?: null, card?: object) => void) {
			const toJSON = () => ({ card_number: way.cardNumber, card_cvn: "123" });
			setTimeout(() => done(null, { toJSON, clear() {} }));
			return { close() {} };
		},
	});
	override("GiftCardModal", {
		showModal(_options: object, done: (error?: null, card?: object) => void) {
			closeGiftCards = done;
			setTimeout(() => done(null, { get: () => way.giftCard }));
			return { close() {} };
		},
	});
	Object.assign(context, {
		loadingScreen: { show: () => waits++, hide: () => waits-- },
		dialogs: {
			alert({ message }: AlertRequest, done: () => void) {
				told.order = message;
				done();
			},
		},
	});
});

afterAll(() => shop.close());

/** The app waits for seconds before it asks again. Here they are short, but not for an answer. */
function hurry(): void {
	$.ajaxPrefilter((options) => {
		options.timeout = 0;
	});
	const { setTimeout } = window;
	const wait = (run: TimerHandler, ms = 0, ...args: unknown[]) =>
		setTimeout(run, ms < 500 ? ms : ms / 100, ...args);
	vi.spyOn(window, "setTimeout").mockImplementation(wait as never);
}

/** Nothing goes on that the app was about to do with the last one. */
function startWithoutCart(): void {
	context.cart?.off().leave();
	context.cart = new Cart();
}

/** She has a scarf in her cart, and is about to pay. */
async function begin(chosen: Way): Promise<void> {
	way = chosen;
	waits = 0;
	browser = new ShellBrowser();
	window.plugins = { inAppBrowser: browser as never };
	await shop.behave();
	await startServices();
	context.pubsub.off();
	context.pubsub.on("error", (error: unknown) => {
		told.error = error;
		// With a gift card she tries no longer.
		setTimeout(closeGiftCards);
	});
	const { isCustomer, isFast } = way;
	enterCountry({ fastCheckout: isFast });
	context.collections = { creditCards: create("CreditCards") };
	if (isCustomer) await signInCustomer();
	if (isFast) await answerOf((done) => CreditCardsController.fetch(done));
	const carts = await shop.carts();
	await Promise.all([
		shop.setStock(SCARF, 3),
		shop.fillGiftCard(GIFT_CARD, 18050),
		shop.fillGiftCard(SMALL_GIFT_CARD, 5000),
		...carts.map(({ code }) => shop.expireCart(code)),
	]);
	context.state = openScreen();
	startWithoutCart();
	await answerOf((done) => context.cart.addProduct(SCARF, 1, done));
	await shop.forgetCalls();
}

/** By one method after the other, until there is an order. */
async function pay(): Promise<void> {
	told = {};
	for (const paymentMethod of way.methods) {
		await payBy(paymentMethod);
		if (told.order) return;
		await answerOf((done) => context.cart.reload(() => done()));
	}
}

/** Ends when the controller has said all that it says. */
function payBy(paymentMethod: string): Promise<void> {
	return new Promise((resolve) => {
		let calls = 0;
		CheckoutController.payCart({ paymentMethod }, (error) => {
			calls += 1;
			if (error) told.error = error;
			if (!told.order || calls === 2) resolve();
		});
	});
}

/** The orders that her cart has become. */
async function ordersOf(cart: string | undefined): Promise<string[]> {
	const charges = await shop.charges();
	const own = charges.filter((charge) => charge.cart === cart);
	return [...new Set(own.map(({ order }) => order))];
}

/** She is told of her order, or why there is none. Then she can pay, and pays once. */
async function expectTruth(cart: string | undefined): Promise<void> {
	const [order] = await ordersOf(cart);
	expect({ isTold: Boolean(told.order), waits }).toEqual({
		isTold: Boolean(order),
		waits: 0,
	});
	if (order) expect(told.order).toContain(way.isCustomer ? order : "");
	else await expectPurchase(cart);
	expect(await ordersOf(cart)).toHaveLength(1);
}

/** Nothing stands in the way of another try. */
async function expectPurchase(cart: string | undefined): Promise<void> {
	await shop.behave();
	browser.pagesUntilExit = Number.POSITIVE_INFINITY;
	await pay();
	expect(told.order).toBeTruthy();
	expect(await ordersOf(cart)).toHaveLength(1);
	expect(waits).toBe(0);
}

const table = Object.entries(ways).flatMap(([name, way]) =>
	Object.entries(mishaps).map(
		([fate, mishap]) => [name, fate, way, mishap] as const,
	),
);

test.each(table)(
	"%s, in spite of %s, whenever it comes",
	async (_name, _fate, way, mishap) => {
		await begin(way);
		await pay();
		const { length } = await shop.calls();
		expect(length).toBeGreaterThan(2);
		for (let place = 0; place < length; place++) {
			await begin(way);
			const { code } = context.cart.attributes;
			if (place > 0) await shop.misbehave({ times: place, delayMs: 0 });
			await shop.misbehave(mishap);
			await pay();
			if (!told.order) expect(told.error).toBeTruthy();
			await expectTruth(code);
		}
	},
);

const everybody = Object.entries(ways);

test.each(everybody)("%s, with two taps", async (_name, way) => {
	await begin(way);
	const { code } = context.cart.attributes;
	await Promise.all([pay(), pay()]);
	await expectTruth(code);
});

const opensWindow = ({ cardNumber, methods }: Way) =>
	cardNumber !== undefined || methods.includes("braintree");

test.each(everybody.filter(([, way]) => opensWindow(way)))(
	"%s, whenever she closes the window",
	async (_name, way) => {
		for (let pages = 0; pages < 6; pages++) {
			await begin(way);
			const { code } = context.cart.attributes;
			browser.pagesUntilExit = pages;
			await pay();
			await expectTruth(code);
		}
	},
);

/** From a request on, nothing gets through any more. */
async function enterTunnel(after: number): Promise<void> {
	if (after > 0) await shop.misbehave({ times: after, delayMs: 0 });
	await shop.misbehave({ times: 10_000, drop: true });
}

test.each(everybody)("%s, on her way into a tunnel", async (_name, way) => {
	await begin(way);
	await pay();
	const { length } = await shop.calls();
	for (let place = 0; place < length; place++) {
		await begin(way);
		const { code } = context.cart.attributes;
		await enterTunnel(place);
		await pay();
		const [order] = await ordersOf(code);
		const { message } = Object(told.error);
		if (!order) expect(told.order).toBeUndefined();
		else if (!told.order) expect(message).toBe(l("CHECKOUT->PAYMENT_UNCLEAR"));
		if (!told.order) await expectPurchase(code);
	}
});

test("who comes out of the tunnel hears by herself what became of her payment", async () => {
	await begin({ isCustomer: true, methods: ["giftcard"], giftCard: GIFT_CARD });
	const { code } = context.cart.attributes;
	await shop.misbehave({ path: "/checkout/giftcard", loseAnswer: true });
	await shop.misbehave({ times: 10_000, drop: true });
	await pay();
	expect(Object(told.error).message).toBe(l("CHECKOUT->PAYMENT_UNCLEAR"));
	await shop.behave();
	const [order] = await ordersOf(code);
	await vi.waitFor(() => expect(told.order).toBe(order));
	expect(order).toBeTruthy();
});

test.each(everybody)("%s, in an app that is killed", async (_name, way) => {
	await begin(way);
	await pay();
	const { length } = await shop.calls();
	for (let place = 0; place < length; place++) {
		await begin(way);
		const { code } = context.cart.attributes;
		await enterTunnel(place);
		await pay();
		await shop.behave();
		startWithoutCart();
		await answerOf((done) => context.cart.retrieveOrCreateRemoteCart(done));
		await CheckoutController.recallPayment();
		const [order] = await ordersOf(code);
		expect(context.cart.isEmpty()).toBe(Boolean(order));
		expect(Boolean(told.order)).toBe(Boolean(order));
		if (!order) await expectPurchase(code);
	}
});

test.each(everybody)("%s, unless it costs more by now", async (_name, way) => {
	await begin(way);
	const { code } = context.cart.attributes;
	// On her tablet she takes a second one.
	const sameCart = new Cart();
	await answerOf((done) => sameCart.addProduct(SCARF, 1, done));
	told = {};
	await payBy(String(way.methods.at(-1)));
	expect(Object(told.error).message).toBe(l("CHECKOUT->PRICE_CHANGED"));
	expect(await ordersOf(code)).toEqual([]);
	await answerOf((done) => context.cart.reload(done));
	await expectPurchase(code);
});

test("who signs in meanwhile hears nothing of another customer's payment", async () => {
	await begin({ isCustomer: true, methods: [] });
	const model = context.cart.clone();
	const confirm = vi.fn();
	const pay = async () => {
		context.auth.logout();
		await signInCustomer("marta.rinaldi@calvory.example", "Benvenuta1");
		return create("PlaceOrder", { code: "7" }, { cart: model });
	};
	await payOnce({ model }, "creditcard", pay, confirm);
	expect(confirm).not.toHaveBeenCalled();
});
