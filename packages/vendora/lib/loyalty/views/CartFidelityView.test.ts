import "paneworks/styles.css";
import context from "ambientbox";
import { Emitter } from "modelbase";
import { beforeEach, expect, test, vi } from "vitest";
import { page as screen } from "vitest/browser";
import { doubleTap } from "../../../../../tests/support/doubleTap";
import { nextTap } from "../../../../../tests/support/nextTap";
import {
	enterCountry,
	openScreen,
	signIn,
} from "../../../../../tests/support/services";
import { skuOf } from "../../../../../tests/support/skuOf";
import { useApp } from "../../../../../tests/support/useApp";
import Cart from "../../cart/Cart";
import CartFidelityView from "./CartFidelityView";

const shop = useApp({ restart: true, views: true });
let cart: Cart;

beforeEach(async () => {
	for (const { code } of await shop.carts()) await shop.expireCart(code);
	const fidelity = { fidelityThresholds: [10, 25, 50] };
	enterCountry({ fidelity });
	cart = new Cart();
	context.cart = cart;
});

function show(): CartFidelityView {
	const state = openScreen();
	const view = new CartFidelityView({ model: cart, state });
	context.viewstack.el.append(view.render().el);
	return view;
}

/** Replaces the customer by one with or without a card, or by a guest. */
function pretend(isCustomer: boolean, isHolder = false): void {
	const card = Object.assign(new Emitter(), {
		fetched: true,
		isAssociatedToUser: () => isHolder,
	});
	Object.assign(context, {
		auth: { isLoggedIn: () => isCustomer },
		user: isCustomer ? { fidelityCard: card } : undefined,
	});
}

const chip = (name: string) => screen.getByRole("button", { name });
const text = (content: string | RegExp) => screen.getByText(content);

async function fillCart(): Promise<void> {
	const sku = skuOf("Arona", "camel");
	await new Promise((done) => cart.addProduct(sku, 1, done));
}

const offered = { fidelityDiscountsAvailable: [{ value: 10 }] };
const none = { fidelityDiscountsAvailable: [{ value: 0 }] };
const used = { ...offered, totalFidelity: { value: 10 } };
const rich = { fidelityCardUsablePoints: 250 };

test.each([
	["a guest", {}, /Log in/, /^Earn points/],
	[
		"a customer without a card",
		{ canApplyFidelityDiscount: true },
		/^Not/,
		/^Earn/,
	],
	["a holder", offered, /^Active/, /^Apply a coupon.*amount\.$/],
	["a holder", used, /^Active/, /^By removing/],
	["a holder", none, /^Active/, /^Earn points/],
	["a holder", { ...rich, totalPrice: { value: 10.99 } }, /^Active/, /^To app/],
	["a holder", { ...rich, totalPrice: { value: 11 } }, /^Active/, undefined],
])(
	"%s with %j reads the right advice",
	async (customer, attributes, status, advice) => {
		const isHolder = customer === "a holder";
		const isGuest = customer === "a guest";
		pretend(!isGuest, isHolder);
		cart.set(attributes as object);
		const view = show();
		await expect.element(text(status)).toBeVisible();
		const shown = view.$(".js-advice:not([hidden])").text();
		expect(shown).toMatch(advice ?? /^$/);
		const hasChips = view.$(".js-discounts").is(":visible");
		expect(hasChips).toBe(isHolder);
		const hasBalance = view.$(".js-cart-fidelity-button").is(":visible");
		expect(hasBalance).toBe(!isGuest);
	},
);

test("the cart shows the card when the customer's record comes late", async () => {
	pretend(false);
	show();
	await expect.element(text(/Log in/)).toBeVisible();
	pretend(true, true);
	context.pubsub.trigger("auth:fetched");
	await expect.element(text(/^Active/)).toBeVisible();
});

test("a card whose check was lost is asked for again", async () => {
	const { fidelityCard } = await signIn();
	fidelityCard.clear().fetched = false;
	show();
	await expect.element(text(/^Active/)).toBeVisible();
});

test("the discount of the cart shows, also when an answer gets lost", async () => {
	await signIn();
	await fillCart();
	show();
	await shop.misbehave({ path: "/use_fidelity_discount", loseAnswer: true });
	await shop.forgetCalls();
	await doubleTap(chip("€ 25,00"));
	const isUsed = (name: string) =>
		expect.poll(() => chip(name).element().getAttribute("aria-pressed"));
	await expect.element(text("Fidelity coupon applied")).toBeVisible();
	await expect.poll(() => cart.getTotalPrice()).toBe(374);
	await isUsed("€ 25,00").toBe("true");
	const calls = await shop.calls();
	const changes = calls.filter(({ method }) => method === "PUT");
	expect(changes).toHaveLength(1);

	// Neither the change nor the read of the cart reaches the shop.
	await nextTap();
	const failed = vi.fn();
	context.pubsub.on("error", failed);
	await shop.close();
	await chip("€ 10,00").click();
	await expect.poll(() => failed.mock.calls.length).toBe(1);
	await shop.reopen();
	await isUsed("€ 25,00").toBe("true");
	await isUsed("€ 10,00").toBe("false");
	await nextTap();
	await chip("€ 25,00").click();
	await isUsed("€ 25,00").toBe("false");
	await expect.poll(() => cart.getTotalPrice()).toBe(399);
});

test("the tip about the card fits into the screen", async () => {
	pretend(true, true);
	show();
	await screen.getByRole("button", { name: "Fidelity Card" }).click();
	const tip = text(/^The Fidelity Card allows/);
	await expect.element(tip).toBeVisible();
	const { right } = tip.element().getBoundingClientRect();
	expect(right).toBeLessThan(innerWidth - 20);
});
