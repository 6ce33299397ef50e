/*
 * Takes a cart through whole customer journeys, against a shop that the tests can steer: they set
 * its stock, expire its carts, delay or lose its answers, and look at the calls that arrived.
 * Before each test a fresh cart becomes the shared one in the context. `add`, `find` and `lines`
 * work on whatever `cart` holds at that moment, so a test that assigns a new Cart goes on with
 * that one. Further Cart objects play the customer's other devices. The cart reports by callbacks,
 * which `wait` turns into promises, so that a failure rejects.
 */
import context from "ambientbox";
import { Model } from "modelbase";
import { beforeEach, expect, test, vi } from "vitest";
import { goneCarts } from "../../../../tests/support/gatewayMishaps";
import { signIn } from "../../../../tests/support/services";
import { skuOf } from "../../../../tests/support/skuOf";
import { useApp } from "../../../../tests/support/useApp";
import Address from "../addresses/Address";
import Addresses from "../addresses/Addresses";
import type { Callback } from "../core/requests/promises";
import Stores from "../stores/Stores";
import Cart from "./Cart";
import CartController from "./CartController";

const COAT = skuOf("Arona", "camel");
const SCARF = skuOf("Carnia", "brick");
const SALE = skuOf("Langhe", "pine");
const KNIT = skuOf("Carpi", "navy");
/** The id of an address in the customer's address book. */
const HOME = "8801203879941";

const shop = useApp({ restart: true });
let cart: Cart;
/** All events on the bus. */
const heard = vi.fn();

beforeEach(async () => {
	// The last test's search for its cart may still be running. It could create a cart for the next
	// user.
	cart?.leave();
	// Expires what earlier tests left at the shop, because some tests count the carts there or
	// look at the first one.
	for (const { code } of await shop.carts()) await shop.expireCart(code);
	context.pubsub.on("all", heard);
	// The mock is shared by the tests, and those that filter its calls would otherwise find events
	// of an earlier test.
	heard.mockClear();
	cart = new Cart();
	context.cart = cart;
});

/** Waits for the callback. Its first argument is an error, if there is one. */
const wait = <Result>(start: (done: Callback<Result>) => void) =>
	new Promise<Result | null | undefined>((resolve, reject) =>
		start((error, result) => (error ? reject(error) : resolve(result))),
	);

/**
 * The callback stands in the place of the event name, so `addProduct` raises "product_add_to_cart"
 * without a product.
 */
const add = (sku: string, quantity = 1) =>
	wait((done) => cart.addProduct(sku, quantity, done));

const find = () => wait((done) => cart.retrieveOrCreateRemoteCart(done));

/**
 * Reads what the cart on this device shows, without a request. So a test can tell a change that
 * shows at once from one that the shop has answered.
 */
const lines = () =>
	cart.entries.map((line) => [line.get("product")?.code, line.get("quantity")]);

test("a guest fills a cart, and it is there again after a restart", async () => {
	await add(COAT);
	await add(SALE, 2);
	const filled = [
		[COAT, 1],
		[SALE, 2],
	];
	expect(lines()).toEqual(filled);
	expect(cart.get("totalUnitCount")).toBe(3);
	// 399 for the coat and 2 × 104.3 for the piece on sale.
	expect(cart.getTotalPrice()).toBe(607.6);
	// The new object stands for the restart. It has no code and no lines, so the search depends on
	// the code that the device has kept.
	cart = new Cart();
	await find();
	expect(lines()).toEqual(filled);

	const sale = cart.entries.getEntryByProductSku(SALE);
	expect(sale?.getProductSellingType()).toBe("S");
	expect(sale?.getUnitSellingPrice()).toBe(104.3);
	expect(sale?.toAnalytics()).toMatchObject({
		discountPercentage: "30%",
		quantity: 2,
	});
	expect(`${sale}`).toMatch(/, .*, size \w+$/);
});

test("three routes at once share one search for the cart", async () => {
	await shop.forgetCalls();
	const next = vi.fn();
	for (let route = 0; route < 3; route++)
		CartController.fetchCartMiddleware(context, next);
	// `next` has run three times before anything was awaited: the routes don't wait for the cart.
	expect(next).toHaveBeenCalledTimes(3);
	await vi.waitFor(() => expect(cart.fetched).toBe(true));
	// Requests for a known cart have its code behind "/carts", so the filter leaves those that
	// were made without a code.
	const made = (await shop.calls()).filter(({ path }) =>
		path.endsWith("/carts"),
	);
	expect(made).toHaveLength(1);
});

test("ten quick changes of a quantity show at once, and only the last one is sent", async () => {
	// Enough for the 11 pieces below, because a quantity above the stock is refused.
	await shop.setStock(COAT, 50);
	await add(COAT);
	const [line] = cart.entries.models;
	await shop.forgetCalls();
	const taps = Array.from({ length: 10 }, () =>
		wait((done) => cart.addQuantityToEntry(0, 1, done)),
	);
	// Nothing was awaited since the ten calls, so 1 + 10 = 11 shows before any answer.
	expect(lines()).toEqual([[COAT, 11]]);
	await Promise.all(taps);
	expect(lines()).toEqual([[COAT, 11]]);
	const calls = await shop.calls();
	// The PATCH carries the resulting quantity, not the step of 1, so one request can stand for
	// ten taps. The GET reads the cart after it.
	expect(calls.map(({ method, body }) => [method, body.quantity])).toEqual([
		["PATCH", 11],
		["GET", undefined],
	]);
	// The reading updates the line in place. A new object would lose the listeners that are
	// attached to the line.
	expect(cart.entries.at(0)).toBe(line);
});

test("a removal that arrives twice removes no other line, although the shop gives its lines new numbers", async () => {
	await shop.renumberLines();
	for (const sku of [COAT, SCARF, SALE]) await add(sku, 2);
	// After the first DELETE another line can get the number 0. If the second one went by the
	// number alone, it would take away a piece that the customer keeps.
	await shop.misbehave({ method: "DELETE", arriveTwice: true });
	await wait((done) => cart.removeEntry(0, done));
	await shop.renumberLines(false);
	const left = [
		[SALE, 2],
		[SCARF, 2],
	];
	expect(lines()).toEqual(left);
	// Asks the shop again, so that a line that is lost there but still shown here would come out.
	await wait((done) => cart.reload(done));
	expect(lines()).toEqual(left);
});

test("a piece that is added after the cart couldn't be read isn't taken for a repeated request", async () => {
	await add(SCARF);
	// The requests that get lost are readings. The first coat still reaches the shop, but the cart
	// can't see it, and the next one must count as a second piece: 1 + 1 = 2.
	await shop.misbehave({ method: "GET", drop: true, times: 4 });
	await add(COAT);
	await shop.behave();
	await add(COAT);
	expect(lines()).toContainEqual([COAT, 2]);
});

test("a piece that the customer's laptop has just added isn't taken for a repeated request", async () => {
	await signIn();
	await add(SCARF);
	const laptop = new Cart();
	await wait((done) => laptop.addProduct(COAT, 1, done));
	// The argument is computed while the spy still gives the real time, so the clock stands a
	// minute ahead. The cart's last reading is then a minute old, and doesn't have the laptop's
	// coat.
	const clock = vi.spyOn(Date, "now").mockReturnValue(Date.now() + 60_000);
	await add(COAT);
	clock.mockRestore();
	expect(lines()).toContainEqual([COAT, 2]);
});

test("a line that another device has removed an hour ago doesn't come back", async () => {
	for (const sku of [COAT, SCARF, SALE]) await add(sku);
	const sameCart = new Cart();
	await wait((done) => sameCart.retrieveOrCreateRemoteCart(done));
	// Removes the scarf at the shop, while `cart` still lists it.
	await wait((done) => sameCart.removeEntry(1, done));
	const clock = vi.spyOn(Date, "now").mockReturnValue(Date.now() + 3_600_000);
	await wait((done) => cart.removeEntry(0, done));
	clock.mockRestore();
	expect(lines()).toEqual([[SALE, 1]]);
});

test("what another device has removed a minute ago misdirects no change, although the shop gives its lines new numbers", async () => {
	await signIn();
	await shop.renumberLines();
	for (const sku of [COAT, SCARF, SALE]) await add(sku);
	const sameCart = new Cart();
	await wait((done) => sameCart.retrieveOrCreateRemoteCart(done));
	const clock = vi.spyOn(Date, "now");
	// The first call adds a minute to the real time. Later calls read the time that is already
	// mocked, so each of them moves the clock on by another minute.
	const passMinute = () => clock.mockReturnValue(Date.now() + 60_000);

	await wait((done) => sameCart.removeEntry(0, done));
	passMinute();
	await wait((done) => cart.addQuantityToEntry(1, 1, done));
	expect(lines()).toEqual([
		[SCARF, 2],
		[SALE, 1],
	]);

	// Two lines are left, and each device removes one of them. If both removals hit the same line,
	// the other would remain.
	await wait((done) => sameCart.removeEntry(1, done));
	passMinute();
	await wait((done) => cart.removeEntry(0, done));
	expect(lines()).toEqual([]);
	clock.mockRestore();
	await shop.renumberLines(false);
});

test("a quantity that is chosen while another is on its way replaces it", async () => {
	await shop.setStock(COAT, 50);
	await add(COAT);
	// A tap every 30 ms meets a PATCH and a GET that are held up for 60 ms, so taps arrive while
	// an earlier change is still being sent or read back.
	await shop.misbehave({ method: "PATCH", delayMs: 60 });
	await shop.misbehave({ method: "GET", delayMs: 60 });
	const seen: unknown[] = [];
	cart.entries.on("change:quantity", (_line, quantity) => seen.push(quantity));
	const taps = [];
	for (let tap = 0; tap < 5; tap++) {
		taps.push(wait((done) => cart.addQuantityToEntry(0, 1, done)));
		await new Promise((resolve) => setTimeout(resolve, 30));
	}
	await Promise.all(taps);
	// An answer that belongs to an earlier tap would show here as a step back, such as 3, 2.
	expect(seen).toEqual([2, 3, 4, 5, 6]);
	expect((await shop.carts())[0]?.entries).toMatchObject([{ quantity: 6 }]);
});

test("a quantity above the stock is an error, and the former one returns", async () => {
	await shop.setStock(COAT, 2);
	await add(COAT);
	// Not awaited yet, so that the next line can see 1 + 4 = 5 before the shop refuses it.
	const more = wait((done) => cart.addQuantityToEntry(0, 4, done));
	expect(lines()).toEqual([[COAT, 5]]);
	await expect(more).rejects.toMatchObject({ status: 400 });
	expect(lines()).toEqual([[COAT, 1]]);
	// 1 - 1 = 0 is below 1, so this change becomes a removal and raises the event of one.
	await wait((done) => cart.addQuantityToEntry(0, -1, done));
	expect(lines()).toEqual([]);
	expect(heard).toHaveBeenCalledWith("analytics", "cart_remove", {
		products: [expect.objectContaining({ id: 0 })],
	});
});

test("a line that sells out before the payment is marked until the next check", async () => {
	await add(COAT);
	await add(SCARF);
	await shop.setStock(COAT, 0);
	const check = () => wait((done) => cart.checkAuthorization(done));
	await expect(check()).rejects.toMatchObject({ status: 409 });
	const marks = () => cart.entries.pluck("_serverErrorOutOfStock");
	expect(marks()).toEqual([true, undefined]);
	// A payment works on a copy with the same lines, which must keep their marks in the cart.
	cart.clone();
	// A reading isn't a check, so the mark must survive it.
	await wait((done) => cart.reload(done));
	expect(marks()).toEqual([true, undefined]);
	await shop.setStock(COAT, 9);
	// The check also has to succeed, and clear the marks, when the answer has no body.
	await shop.misbehave({ path: "/authorization", body: "" });
	await check();
	expect(marks()).toEqual([undefined, undefined]);
});

test("a coupon replaces the promotions until it is removed", async () => {
	await add(KNIT, 2);
	expect(cart.getPromoNumber()).toBe(1);
	expect(cart.entries.at(0).getDiscountedUnitSellingPrice()).toBe(63.2);
	await wait((done) => cart.toggleCoupon("benvenuta10", done));
	expect(cart.hasAppliedCoupon()).toBe(true);
	// The coupon has the code in capitals, while the message further down repeats it as the
	// customer typed it.
	expect(cart.coupon.id).toBe("BENVENUTA10");
	// Without a code, the call removes the coupon, and the promotions that it had replaced come
	// back.
	await wait((done) => cart.toggleCoupon(done));
	expect(cart.coupon.isEmpty()).toBe(true);
	expect(cart.hasPromotions()).toBe(true);
	const toast = { view: "NotificationCartCouponView", vibrate: true };
	expect(heard.mock.calls.filter(([name]) => name === "notify")).toEqual([
		["notify", "Promocode benvenuta10 applied", toast],
		["notify", "Promocode removed", toast],
	]);
	await expect(
		wait((done) => cart.toggleCoupon("CIAO", done)),
	).rejects.toMatchObject({ status: 400 });
	expect(cart.coupon.isEmpty()).toBe(true);
});

test("an attribute that the next answer lacks is removed", () => {
	const answer = { code: "1", guid: "2", promoEngineTimeout: true };
	cart.set(cart.parse(answer));
	// This answer lacks the guid as well, but the guid must stay: `getCode` gives it for a guest,
	// and the cart's URL is built from it.
	cart.set(cart.parse({ code: "1" }));
	expect(cart.attributes).toMatchObject({ code: "1", guid: "2" });
	expect(cart.get("promoEngineTimeout")).toBeUndefined();
});

test("the cart keeps its lines when an answer has a record instead of a list, or a text instead of a number", () => {
	const product = { code: COAT, images: {} };
	// The quantity is a text, and `images` and `discountDetails` are records where lists belong.
	// The "?" in the answer below is no line at all, and is left out.
	const line = { entryNumber: 0, quantity: "2", product, discountDetails: {} };
	const answer = { code: "1", entries: [line, "?"], giftcards: { a: 1 } };
	cart.set(cart.parse({ ...answer, productDiscountDetails: {} }));
	expect(lines()).toEqual([[COAT, 2]]);
	expect(cart.entries.at(0).getProductImage().get("url")).toBeTruthy();
});

test("a loyalty discount lowers the total, and a refused one changes nothing", async () => {
	await signIn();
	await add(COAT);
	const use = (useFidelityDiscount: boolean, value: number) =>
		wait((done) =>
			cart.useFidelityDiscount({ useFidelityDiscount, value }, done),
		);
	await use(true, 25);
	// 399 for the coat less the discount of 25.
	expect(cart.getTotalPrice()).toBe(374);
	const [, toast] = heard.mock.lastCall ?? [];
	expect(toast.attributes).toMatchObject({
		view: "NotificationCartFidelityView",
		fidelityPoints: "1.000",
		fidelityCurrency: "€",
	});
	await expect(use(true, 500)).rejects.toBeDefined();
	expect(heard).toHaveBeenLastCalledWith("error", expect.anything());
	expect(cart.get("totalFidelity")).toMatchObject({ value: 25 });
});

test("each gift card is a line of its own, and needs no delivery", async () => {
	const order = {
		code: "3456789",
		nameFrom: "Giulia",
		email: "a@calvory.example",
	};
	const buy = (amount: number, nameTo: string) =>
		wait((done) => cart.addGiftCard({ ...order, amount, nameTo }, done));
	await buy(50, "Anna");
	await buy(25, "Anna");
	await buy(25, "Bea");
	expect(cart.isDigitalCart()).toBe(true);
	expect(cart.getGiftcardsTotal()).toBe(100);
	expect(heard).toHaveBeenCalledWith("analytics", "giftcard_addtocart", {
		paramValue: "50€",
	});
	// `values` has an entry for each line, while `sizes` names each amount once. The two cards of
	// 25 are therefore one size with the quantity 2, although they are separate lines.
	expect(cart.prepareCheckoutAnalyticsData().giftcards).toEqual({
		values: "50€,25€,25€",
		sizes: "50€,25€",
		quantities: "2,1",
		quantity: 3,
		total: 100,
	});
	await wait((done) => cart.removeEntry(1, done));
	expect(cart.entries.map((line) => line.get("giftcard")?.nameTo)).toEqual([
		"Anna",
		"Bea",
	]);
});

test("after a sign-in, the guest's cart is merged into the customer's, once", async () => {
	await signIn();
	await add(SCARF);
	context.auth.logout();
	// Empties the cart on this device alone. The customer's scarf stays at the shop, and makes 1 +
	// 1 = 2 with the guest's after the merge.
	cart.clear();
	await add(SCARF);
	await add(COAT);
	await signIn();
	const onMigrate = vi.fn();
	cart.on("migrate", onMigrate);
	await cart.migrateCartFromAnonymousToLoggedUser();
	const both = [
		[SCARF, 2],
		[COAT, 1],
	];
	expect(lines()).toEqual(both);
	expect(onMigrate).toHaveBeenCalledExactlyOnceWith(
		expect.objectContaining({ loggedUserCartHasEntries: true }),
	);
	// Merging again would add the guest's pieces a second time.
	await cart.migrateCartFromAnonymousToLoggedUser();
	expect(lines()).toEqual(both);
	expect(onMigrate).toHaveBeenCalledOnce();
});

test("an app that was closed during a sign-in merges the guest's cart at the next start", async () => {
	await add(SCARF);
	await signIn();
	// The sign-in is done, but nobody has called the merge. The search of the new cart has to make
	// up for it.
	cart = new Cart();
	await find();
	expect(lines()).toEqual([[SCARF, 1]]);
	context.auth.logout();
	cart.clear();
	// The guest's scarf now belongs to the customer, so it mustn't turn up again for a guest.
	await find();
	expect(lines()).toEqual([]);
});

test("an empty guest's cart isn't merged", async () => {
	await find();
	const { guid } = cart.attributes;
	await signIn();
	const onMigrate = vi.fn();
	cart.on("migrate", onMigrate);
	await cart.migrateCartFromAnonymousToLoggedUser();
	// With an empty guest's cart, the migration returns without waiting for the search. The owner
	// shows when the customer's cart has arrived.
	await vi.waitFor(() => expect(cart.owner).toContain("giulia"));
	expect(onMigrate).not.toHaveBeenCalled();
	expect(context.settings.get("cart:code")).toBe(guid);
});

test("a sign-out while the cart is being read creates one guest's cart, not two", async () => {
	await signIn();
	await add(COAT);
	await wait((done) => cart.changeShippingAddress(HOME, done));
	await shop.misbehave({ path: `/carts/${cart.getCode()}`, delayMs: 100 });
	cart.reload();
	// The sign-out must come while the reading is under way, so the test waits until the request
	// has reached the shop.
	await vi.waitFor(async () =>
		expect((await shop.calls()).at(-1)?.path).toContain(cart.getCode()),
	);
	// The reading ends after 100 ms, while the guest's cart is still being created. If it started
	// a search of its own, there would be one cart too many.
	await shop.misbehave({ method: "POST", path: "/carts", delayMs: 300 });
	context.auth.logout();
	cart.leave();
	// Backbone keeps the values from before the last change, and the customer's address mustn't
	// remain there after the sign-out.
	expect(cart.shippingAddress.previousAttributes()).toEqual({});
	await find();
	// The customer's cart, which stays at the shop, and the guest's new one.
	expect(await shop.carts()).toHaveLength(2);
});

test("after a purchase on another device, the customer's new cart replaces the old one", async () => {
	await signIn();
	await add(COAT);
	await wait((done) => cart.changeShippingAddress(HOME, done));
	expect(cart.shippingAddress.id).toBe(HOME);
	// Stands for the purchase: the old cart is gone at the shop, but `cart` still has its code and
	// its address.
	await shop.expireCart(cart.getCode() ?? "");
	const tablet = new Cart();
	await wait((done) => tablet.addProduct(SCARF, 1, done));
	await wait((done) => cart.reload(done));
	expect(cart.getCode()).toBe(tablet.getCode());
	expect(lines()).toEqual([[SCARF, 1]]);
	expect(cart.shippingAddress.isNew()).toBe(true);
});

test.each(Object.entries({ "an error": {}, ...goneCarts }))(
	"a product that a guest adds to an expired cart goes into a new one, if the shop answers with %s",
	async (_answer, mishap) => {
		await add(COAT);
		const expired = cart.getCode() ?? "";
		// High enough that repeated requests get the same answer, too.
		const times = 100;
		for (const path of [`/carts/${expired}`, `/carts/${expired}/entries`])
			await shop.misbehave({ ...mishap, path, times });
		await shop.expireCart(expired);
		await add(SCARF);
		expect(lines()).toEqual([[SCARF, 1]]);
		expect(cart.getCode()).not.toBe(expired);
		// The device must forget the expired code, or the next start would look for a cart that is
		// gone.
		expect(context.settings.get("cart:code")).toBe(cart.getCode());
	},
);

test("the copy for a payment stays as it is when the cart changes", async () => {
	await add(COAT);
	const copy = cart.clone();
	expect(copy.entries.at(0).parent).toBe(copy);
	const elsewhere = new Cart();
	// The same guest on the same device gets the same cart, so the shop now has two coats. The
	// copy must stay at one, and at 399.
	await wait((done) => elsewhere.addProduct(COAT, 1, done));
	await wait((done) => cart.reload(done));
	expect(lines()).toEqual([[COAT, 2]]);
	expect(copy.entries.pluck("quantity")).toEqual([1]);
	expect(copy.getTotalPrice()).toBe(399);
});

test("a guest's store is kept over a restart, until the guest chooses home delivery", async () => {
	const stores = new Stores();
	Object.assign(context, { collections: { stores } });
	await wait((done) => stores.fetch({ success: () => done() }));
	const store = stores.findWhere({ code: "1024" });
	await add(COAT);
	const send = (code: string) =>
		wait((done) => cart.changeDeliveryMethod(code, done));
	await send(env.CLICK_AND_COLLECT_METHOD);
	await wait((done) => cart.setStoreAddress(store, done));
	expect(`${cart.shippingAddress.storeModel}`).toBe(`${store}`);
	// The new object knows nothing of the address, so the store must come from what was kept for
	// the guest.
	cart = new Cart();
	await wait((done) => cart.retrieveOrCreateRemoteCart(done));
	expect(`${cart.shippingAddress.storeModel}`).toBe(`${store}`);
	await send(env.BASE_DELIVERY_METHOD);
	expect(`${cart.shippingAddress.storeModel}`).toBe("");
});

test("a store for collection is added to a customer's address book once", async () => {
	const stores = new Stores();
	await wait((done) => stores.fetch({ success: () => done() }));
	const store = stores.findWhere({ code: "1030" });
	await signIn();
	const user = new Model({ firstName: "Giulia", lastName: "Ferri" });
	Object.assign(context, { user });
	await add(COAT);
	const collect = () =>
		wait<Address>((done) => cart.setStoreAddress(store, done));
	const first = await collect();
	// The second choice of the same store must use the address that the first one created, which
	// the equal ids show.
	expect((await collect())?.id).toBe(first?.id);
	expect(cart.shippingAddress.id).toBe(first?.id);
	expect(cart.shippingAddress.isClickAndCollectAddress()).toBe(true);
	await wait((done) => cart.changeShippingAddress(null, done));
	expect(cart.shippingAddress.isNew()).toBe(true);
});

test("an address that the shop refuses leaves the cart as it was", async () => {
	await signIn();
	await add(COAT);
	const change = (id: string) =>
		wait((done) => cart.changeShippingAddress(id, done));
	await expect(change("unknown")).rejects.toMatchObject({ status: 400 });
	expect(cart.shippingAddress.isNew()).toBe(true);
});

test("the contact for a collection is saved once, also when an answer gets lost", async () => {
	await signIn();
	await add(COAT);
	const collection = "Click-and-Collect-GLS-QZ";
	await wait((done) => cart.changeDeliveryMethod(collection, done));
	const tell = (line1: string) => {
		const contact = new Address({
			firstName: "Giulia",
			lastName: "Ferri",
			line1,
			contactAddress: true,
			billingAddress: false,
			country: "it",
		});
		return wait((done) => cart.changeBillingAddress(contact, done));
	};
	// The shop saves the contact, but the app doesn't hear of it. Simply sending it again would
	// leave two contacts in the address book.
	await shop.misbehave({
		method: "POST",
		path: "/addresses",
		loseAnswer: true,
	});
	await tell("Via Zamboni 33");
	await tell("Via Zamboni 35");
	// A fresh address book shows what the shop has really saved: the second contact has taken the
	// place of the first.
	const book = new Addresses();
	await wait((done) => book.fetch({ success: () => done() }));
	const contacts = book.filter((address) => address.isContact());
	expect(contacts.map((address) => address.get("line1"))).toEqual([
		"Via Zamboni 35",
	]);
	expect(cart.billingAddress.id).toBe(contacts[0]?.id);
});
