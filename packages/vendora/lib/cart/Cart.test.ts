import context from "ambientbox";
import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { Shop } from "../../../../tests/support/Shop";
import { signIn, startServices } from "../../../../tests/support/services";
import { skuOf } from "../../../../tests/support/skuOf";
import Cart from "./Cart";

const COAT = skuOf("Arona", "camel");
const SCARF = skuOf("Carnia", "brick");
const SALE = skuOf("Langhe", "pine");

let shop: Shop;
let cart: Cart;
const heard = vi.fn();

beforeAll(async () => {
	shop = await Shop.open();
});

afterAll(() => shop.close());

beforeEach(async () => {
	await startServices();
	context.pubsub.off().on("all", heard);
	heard.mockClear();
	cart = new Cart();
	context.cart = cart;
});

/** Waits for a callback, error first. */
const wait = <Result>(
	start: (done: (error?: unknown, result?: Result) => void) => void,
) =>
	new Promise<Result | undefined>((resolve, reject) =>
		start((error, result) => (error ? reject(error) : resolve(result))),
	);

const add = (sku: string, quantity = 1) =>
	wait((done) => cart.addProduct(sku, quantity, done));

const lines = () =>
	cart.entries.map((line) => [line.get("product")?.code, line.get("quantity")]);

test("a guest fills a cart, and finds it again after a restart", async () => {
	await add(COAT);
	await add(SALE, 2);
	expect(lines()).toEqual([
		[COAT, 1],
		[SALE, 2],
	]);
	expect(cart.get("totalUnitCount")).toBe(3);
	expect(cart.getTotalPrice()).toBe(607.6);
	cart = new Cart();
	await wait((done) => cart.retrieveOrCreateRemoteCart(done));
	expect(lines()).toEqual([
		[COAT, 1],
		[SALE, 2],
	]);
	const sale = cart.entries.getEntryByProductSku(SALE);
	expect(sale?.getProductSellingType()).toBe("S");
	expect(sale?.getUnitSellingPrice()).toBe(104.3);
	expect(sale?.toAnalytics()).toMatchObject({
		discountPercentage: "30%",
		quantity: 2,
	});
	expect(`${sale}`).toMatch(/, .*, size \w+$/);
});

test("ten taps show at once, and the shop hears of the last number", async () => {
	await shop.setStock(COAT, 50);
	await add(COAT);
	await shop.forgetCalls();
	const taps = Array.from({ length: 10 }, () =>
		wait((done) => cart.addQuantityToEntry(0, 1, done)),
	);
	expect(lines()).toEqual([[COAT, 11]]);
	await Promise.all(taps);
	expect(lines()).toEqual([[COAT, 11]]);
	const calls = await shop.calls();
	expect(calls.map(({ method, body }) => [method, body.quantity])).toEqual([
		["PATCH", 11],
		["GET", undefined],
	]);
});

test("what she chose as a guest is hers after the sign-in, and gone after the sign-out", async () => {
	await add(SCARF);
	const onMigrate = vi.fn();
	cart.on("migrate", onMigrate);
	await signIn();
	await cart.migrateCartFromAnonymousToLoggedUser();
	expect(lines()).toEqual([[SCARF, 1]]);
	expect(onMigrate).toHaveBeenCalledExactlyOnceWith(
		expect.objectContaining({ loggedUserCartHasEntries: false }),
	);
	context.auth.logout();
	cart.clear();
	expect(lines()).toEqual([]);
	await wait((done) => cart.retrieveOrCreateRemoteCart(done));
	expect(lines()).toEqual([]);
	expect(cart.fetched).toBe(true);
});
