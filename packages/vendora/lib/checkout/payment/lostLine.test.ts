/*
 * Breaks the connection during payments and holds what the customer was told against the shop's
 * orders for that cart. The app then either stays open, gets its connection back, or starts anew
 * and has to recall the payment. The cart's code links both sides, and is taken before the payment
 * replaces the cart.
 */
import context from "ambientbox";
import { beforeAll, expect, test, vi } from "vitest";
import {
	Buyer,
	GIFT_CARD,
	MANY_PURCHASES,
	TUNNEL,
	ways,
} from "../../../../../tests/support/Buyer";
import { useShop } from "../../../../../tests/support/Shop";
import { l } from "../../core/country/localizations";
import { answerOf } from "../../core/requests/promises";
import CheckoutController from "../CheckoutController";

const shop = useShop();
let buyer: Buyer;

beforeAll(async () => {
	buyer = await Buyer.come(shop);
});

const everybody = Object.entries(ways);

test.each(everybody)(
	"%s, on the way into a tunnel",
	MANY_PURCHASES,
	async (_name, way) => {
		await buyer.payWithMishaps(way, TUNNEL, async (code) => {
			const [order] = await buyer.ordersOf(code);
			const { message } = Object(buyer.told.error);
			// An order that exists may stay untold only if the customer reads that the payment is
			// unclear.
			if (!order) expect(buyer.told.order).toBeUndefined();
			else if (!buyer.told.order)
				expect(message).toBe(l("CHECKOUT->PAYMENT_UNCLEAR"));
			if (!buyer.told.order) await buyer.expectPurchase(code);
		});
	},
);

test("behind the tunnel the order is told without a tap", async () => {
	await buyer.begin({
		isCustomer: true,
		methods: ["giftcard"],
		giftCard: GIFT_CARD,
	});
	const { code } = context.cart.attributes;
	await buyer.shop.misbehave({ path: "/checkout/giftcard", loseAnswer: true });
	await buyer.shop.misbehave(TUNNEL);
	await buyer.pay();
	expect(Object(buyer.told.error).message).toBe(l("CHECKOUT->PAYMENT_UNCLEAR"));
	await buyer.shop.behave();
	const [order] = await buyer.ordersOf(code);
	await vi.waitFor(() => expect(buyer.told.order).toBe(order));
	// Rules out that the wait above has matched undefined with undefined.
	expect(order).toBeTruthy();
});

test.each(everybody)(
	"%s, in an app that is killed",
	MANY_PURCHASES,
	async (_name, way) => {
		await buyer.payWithMishaps(way, TUNNEL, async (code) => {
			await buyer.shop.behave();
			buyer.startWithoutCart();
			// The new start has no cart, so one is fetched before the payment is recalled. It is
			// empty exactly when the old one was bought.
			await answerOf((done) => context.cart.retrieveOrCreateRemoteCart(done));
			await CheckoutController.recallPayment();
			const [order] = await buyer.ordersOf(code);
			expect(context.cart.isEmpty()).toBe(Boolean(order));
			expect(Boolean(buyer.told.order)).toBe(Boolean(order));
			if (!order) await buyer.expectPurchase(code);
		});
	},
);
