/*
 * Takes a buyer through the checkout of a test shop, changes the cart between the opening of the
 * last page and the tap on the button, and checks the message, the orders and the charges. The
 * changes are crossed with the ways to pay, and one test runs for each pair. The remaining tests
 * cover odd answers from the shop right before the payment, and changes that come up while the
 * checkout opens. The tests share one shop and one buyer, so each calls `buyer.begin` before it
 * touches the cart.
 */
import context from "ambientbox";
import { create } from "classbin";
import { beforeAll, expect, test, vi } from "vitest";
import {
	Buyer,
	GIFT_CARD,
	SCARF,
	type Way,
	ways,
} from "../../../../../tests/support/Buyer";
import { useShop } from "../../../../../tests/support/Shop";
import { skuOf } from "../../../../../tests/support/skuOf";
import Cart from "../../cart/Cart";
import type Methods from "../../cart/views/CartPaymentMethodsSelectorView";
import { l } from "../../core/country/localizations";
import { CANCELLED } from "../../core/requests/failures";
import { answerOf } from "../../core/requests/promises";
import CheckoutController from "../CheckoutController";
import { changeAddresses } from "../changeAddresses";
import type CheckoutPage from "../views/CheckoutPage";

const KNIT = skuOf("Livigno", "grey");
/**
 * With an equal price the total stays the same after the exchange, so only a comparison of the
 * goods can notice it.
 */
const SAME_PRICE = skuOf("Carnia", "pine");
const COLLECTION = "Click-and-Collect-GLS-QZ";
/** Less than the cart costs. */
const SMALL_GIFT_CARD = "6034512098760050";

const GOODS_CHANGED = "CHECKOUT->GOODS_CHANGED";
const PRICE_CHANGED = "CHECKOUT->PRICE_CHANGED";
const DELIVERY_CHANGED = "CHECKOUT->DELIVERY_CHANGED";

type Take = (cart: Cart, done: (error?: unknown) => void) => void;

const take = (cart: Cart, act: Take) => answerOf((done) => act(cart, done));

/** The customer does this on another device, which has the same cart. */
async function elsewhere(act: Take): Promise<void> {
	// A second `Cart` object makes the change, so `context.cart` doesn't know of it until it reads
	// the shop's cart again.
	const cart = new Cart();
	await answerOf((done) => cart.retrieveOrCreateRemoteCart(done));
	await take(cart, act);
}

const remove =
	(sku: string): Take =>
	(cart, done) =>
		cart.removeEntry(
			cart.entries.getEntryByProductSku(sku)?.get("entryNumber"),
			done,
		);

interface Change {
	/** Runs before the page opens. */
	prepare?(cart: Cart): Promise<unknown>;
	act(): Promise<unknown>;
	/** Whether a form for a card, or the wallet, shows the change before the customer pays. */
	isShownLater?: boolean;
	/**
	 * If several parts differ, `findChange` names the first in the order goods, delivery, price.
	 * An added piece also raises the total, but the message is about the goods.
	 */
	message:
		| typeof GOODS_CHANGED
		| typeof PRICE_CHANGED
		| typeof DELIVERY_CHANGED;
}

const useDiscount =
	(useFidelityDiscount: boolean): Take =>
	(cart, done) =>
		cart.useFidelityDiscount({ useFidelityDiscount, value: 10 }, done);

const changes: Record<string, Change> = {
	"the sales end": {
		prepare: () => shop.setSales("sales"),
		act: () => shop.setSales("none"),
		message: PRICE_CHANGED,
	},
	"the coupon is removed": {
		prepare: (cart) =>
			take(cart, (_, done) => cart.toggleCoupon("benvenuta10", done)),
		act: () => elsewhere((cart, done) => cart.toggleCoupon(done)),
		message: PRICE_CHANGED,
	},
	"the gift card is spent": {
		// This goes to the shop directly, past the cart object, which learns of the card only from
		// the reload before the page opens.
		prepare: (cart) =>
			shop.payWithGiftCard(String(cart.get("code")), SMALL_GIFT_CARD),
		act: () => shop.fillGiftCard(SMALL_GIFT_CARD, 0),
		message: PRICE_CHANGED,
		isShownLater: true,
	},
	"a piece is added": {
		act: () => elsewhere((cart, done) => cart.addProduct(SCARF, 1, done)),
		message: GOODS_CHANGED,
	},
	"a piece is removed": {
		act: () => elsewhere(remove(KNIT)),
		message: GOODS_CHANGED,
	},
	"a piece is exchanged for another of the same price": {
		async act() {
			await elsewhere(remove(SCARF));
			await elsewhere((cart, done) => cart.addProduct(SAME_PRICE, 1, done));
		},
		message: GOODS_CHANGED,
	},
	"the delivery changes": {
		act: () =>
			elsewhere((cart, done) => cart.changeDeliveryMethod(COLLECTION, done)),
		message: DELIVERY_CHANGED,
	},
};

/** These need an account. On one page, the address that shows is sent again. */
const ownChanges: Record<string, Change> = {
	"the points are taken back": {
		prepare: (cart) => take(cart, useDiscount(true)),
		act: () => elsewhere(useDiscount(false)),
		message: PRICE_CHANGED,
	},
	"the address changes": {
		act: () =>
			elsewhere((cart, done) => {
				const office = context.user?.addresses.findWhere({ label: "Ufficio" });
				cart.changeShippingAddress(String(office?.id), done);
			}),
		message: DELIVERY_CHANGED,
	},
	"the invoice is dropped": {
		// The new summary then has no `invoice`. That still counts as a change, because
		// `findChange` skips only the parts that are missing in what the customer has seen.
		act: () => elsewhere((cart, done) => cart.changeBillingAddress(null, done)),
		message: DELIVERY_CHANGED,
	},
};

/**
 * The tables above use `shop` only inside functions that run later. Reading it while they are
 * built would throw, because the constant doesn't exist yet.
 */
const shop = useShop();
let buyer: Buyer;

beforeAll(async () => {
	buyer = await Buyer.come(shop);
});

/** Opens the last page before the payment. */
async function openPage({ isFast }: Way): Promise<CheckoutPage> {
	const { cart: model, state, user } = context;
	await answerOf((done) => CheckoutController.prepareCheckout(done));
	const home = user?.addresses.getDefaultShippingAddress();
	const invoice = user?.addresses.getDefaultBillingAddress();
	if (home) await changeAddresses(model, home, invoice);
	const options = { state, model, privacy: false, termAndConditions: false };
	const page = isFast
		? create("FastCheckoutPage", options)
		: create("PaymentCheckoutPage", options);
	state.get("viewstack")?.pushView(page);
	await vi.waitFor(() => expect(page.el.textContent).toContain("Total"));
	return page;
}

/** Taps the button, and waits until the customer is told of an order or an error. */
async function pay(page: CheckoutPage, method: string): Promise<void> {
	// Without this, the result of an earlier payment would end the wait below at once. One pass of
	// the big test can pay twice.
	buyer.told = {};
	page
		.getSubView<Methods>("cartPaymentMethodsSelectorView")
		?.selectPaymentMethodId(method);
	page.onProceed();
	await vi.waitFor(() => {
		expect(buyer.told).not.toEqual({});
		expect(buyer.waits).toBe(0);
	});
}

/**
 * `ownChanges` joins only for a customer whose checkout has several pages. In the other cases the
 * spread gets `false`, which adds nothing.
 */
const table = Object.entries<Way>(ways).flatMap(([name, way]) => {
	const { isCustomer, isFast } = way;
	const possible = { ...changes, ...(isCustomer && !isFast && ownChanges) };
	return Object.entries(possible).map(
		([changeName, change]) => [name, changeName, way, change] as const,
	);
});

test.each(table)(
	"%s: nothing is paid before the customer knows that %s",
	async (_name, _changeName, way, { prepare, act, message, isShownLater }) => {
		// The app may have read the cart by itself before the tap.
		for (const isRead of [false, true]) {
			// After the new read, the card form or the wallet shows the new amount by itself, so
			// no message is due. A checkout on one page has no such step and is still tested.
			if (isRead && isShownLater && !way.isFast) continue;
			for (const sku of [KNIT, SAME_PRICE]) await shop.setStock(sku, 3);
			await buyer.begin(way);
			const { cart, state } = context;
			const { code } = cart.attributes;
			const method = String(way.methods.at(-1));
			const closed = vi.fn();
			state.on("cancel", closed);
			// A second product keeps the cart from becoming empty when a piece is removed, which
			// would give the message for an empty cart instead.
			await take(cart, (_, done) => cart.addProduct(KNIT, 1, done));
			await prepare?.(cart);
			// The page has to open with the state that `prepare` left, or that would already count
			// as the change.
			await take(cart, (_, done) => cart.reload(done));
			const page = await openPage(way);
			await act();
			if (isRead) await take(cart, (_, done) => cart.reload(done));
			await pay(page, method);
			// `Object` turns a missing error into an empty object, so the comparison fails with a
			// readable result instead of a TypeError.
			expect(Object(buyer.told.error).message).toBe(l(message));
			expect(await buyer.ordersOf(code)).toEqual([]);

			// Only the cart shows the goods and the delivery, so the checkout has closed.
			expect(closed).toHaveBeenCalledTimes(message === PRICE_CHANGED ? 0 : 1);
			if (message !== PRICE_CHANGED) continue;
			await shop.fillGiftCard(GIFT_CARD, 30000);
			// Read before the second tap, which is expected to pay because the customer has now
			// been told of the new price.
			const due = cart.getRemainingToPay();
			await pay(page, method);
			const charges = await shop.charges();
			const paid = charges.filter((charge) => charge.cart === code);
			// The list must have the same length, so a second charge for this cart fails too.
			// Rounding is needed because 19.99 * 100 gives 1998.9999999999998.
			expect(paid).toMatchObject([{ amount: Math.round(due * 100) }]);
		}
	},
);

test.each([
	["a cart without its lines", { code: "1", guid: "2" }, 0],
	["an empty record", {}, 0],
	["an empty record, and the next two reads fail", {}, 2],
	["a status alone", { status: "OK" }, 0],
	["no body", "", 0],
])(
	"the cart itself is compared if the repair of the invoice address is answered with %s",
	async (_answer, body, failures) => {
		const way = ways["a customer pays by wallet"];
		await shop.setStock(KNIT, 3);
		await buyer.begin(way);
		const { cart } = context;
		const { code } = cart.attributes;
		const repair = { path: "/repairPaymentAddress", body, times: 10 };
		const page = await openPage(way);
		await elsewhere((cart, done) => cart.addProduct(KNIT, 1, done));
		await shop.misbehave(repair);
		const read = { method: "GET", path: `/carts/${cart.getCode()}` };
		// With 2 failures, the first two reads of the cart get a 502 and the third gets through,
		// so the changed goods must still be found.
		if (failures > 0)
			await shop.misbehave({ ...read, status: 502, times: failures });
		await pay(page, "braintree");
		expect(Object(buyer.told.error).message).toBe(l(GOODS_CHANGED));
		expect(await buyer.ordersOf(code)).toEqual([]);

		// Once the cart is reloaded and the page opened anew, the customer has seen the added
		// piece, and the same payment makes exactly one order.
		await take(cart, (_, done) => cart.reload(done));
		await pay(await openPage(way), "braintree");
		expect(await buyer.ordersOf(code)).toHaveLength(1);
	},
);

test("an outdated answer right before the payment isn't taken for a change", async () => {
	const way = ways["a customer pays by wallet"];
	await buyer.begin(way);
	const { cart } = context;
	const page = await openPage(way);
	const body = { errors: [{ type: "PaymentError", message: "Not approved" }] };
	await shop.misbehave({ path: "/braintree", status: 400, body });
	await pay(page, "braintree");
	// The coupon makes the cart's price differ from the older state that the shop sends below.
	// Taking that state for the current one would stop the payment with a price message.
	await take(cart, (_, done) => cart.toggleCoupon("benvenuta10", done));
	const next = await openPage(way);
	await shop.misbehave({ path: "/repairPaymentAddress", lagBehind: true });
	await pay(next, "braintree");
	expect(buyer.told.order).toBeTruthy();
});

test("the checkout doesn't open with goods that the customer hasn't seen in the cart", async () => {
	await buyer.begin(ways["a guest pays by card"]);
	await elsewhere((cart, done) => cart.addProduct(KNIT, 1, done));
	// The cart is read again after some minutes.
	context.cart.readAt = 0;
	const prepare = () =>
		answerOf((done) => CheckoutController.prepareCheckout(done));
	await expect(prepare()).rejects.toThrow(l(GOODS_CHANGED));
	// The failed attempt has read the cart again, so the second one starts with the added piece
	// among the goods seen and finds no difference.
	await prepare();
});

test("the checkout opens with products that are still on their way into the cart", async () => {
	await buyer.begin(ways["a guest pays by card"]);
	const { cart } = context;
	// Nobody waits for these calls. `summarizeCart` counts products in `added` together with the
	// lines, so the goods stay equal when a product moves from one to the other: two scarves and
	// one knit, 3 pieces.
	for (const sku of [SCARF, KNIT]) cart.addProduct(sku, 1, () => {});
	await answerOf((done) => CheckoutController.prepareCheckout(done));
	expect(cart.entries.getTotalUnitCount()).toBe(3);
});

test("a product that turns out to be sold out stops the checkout without a second message", async () => {
	await buyer.begin(ways["a guest pays by card"]);
	await buyer.shop.setStock(KNIT, 0);
	context.cart.addProduct(KNIT, 1, () => {});
	const opening = answerOf((done) => CheckoutController.prepareCheckout(done));
	// `toBe` asks for the very `CANCELLED` value, not an error with a text of its own, which would
	// be the second message.
	await expect(opening).rejects.toBe(CANCELLED);
});
