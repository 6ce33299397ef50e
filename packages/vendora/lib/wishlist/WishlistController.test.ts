import context, { type Collections } from "ambientbox";
import { create } from "classbin";
import { beforeEach, expect, test, vi } from "vitest";
import { restartSignIn, signIn } from "../../../../tests/support/services";
import { skuOf } from "../../../../tests/support/skuOf";
import { useApp } from "../../../../tests/support/useApp";
import FirebaseAuth from "../core/signIn/FirebaseAuth";
import Product from "../products/Product";
import { retryAccount } from "./fetchWishes";
import WishlistController from "./WishlistController";

const COAT = "6011104262016";
const COAT_42 = skuOf("Arona", "camel");
const SCARF = "0512104000021";
const MARTA = ["marta.rinaldi@calvory.example", "Benvenuta1"] as const;

type Step = (done: (error?: unknown) => void) => void;

const shop = useApp({ restart: true, database: true });
const heard = vi.fn();

beforeEach(() => start());

/** Begins a run of the app, which finds what the device kept of the last one. */
async function start(): Promise<void> {
	context.collections?.wishlist?.releaseFirebase(true);
	context.collections = {} as Collections;
	context.pubsub.on("all", heard);
	FirebaseAuth.middleware({ autoLogin: false })(context, () => {});
	await wait(WishlistController.fetchWishlist);
	heard.mockClear();
}

function wait(step: Step): Promise<void> {
	return new Promise((resolve, reject) =>
		step((error) => (error ? reject(error) : resolve())),
	);
}

function add(sku: string, code = sku): Promise<void> {
	const model = new Product({ code });
	return wait((done) => WishlistController.addProduct({ sku, model }, done));
}

function remove(sku: string, everySize = false): Promise<void> {
	const wish = { sku, everySize };
	return wait((done) => WishlistController.removeProduct(wish, done));
}

/** Signs in to both back ends, and moves what the device has. */
async function enter(): Promise<void> {
	const isIn = new Promise((resolve) =>
		context.firebaseAuth.once("login", resolve),
	);
	await signIn(...MARTA);
	await isIn;
	await wait(WishlistController.fetchWishlist);
}

const move = () =>
	wait((done) =>
		context.collections.wishlistLocal?.moveToLoggedUserWishlist(done),
	);

const device = () => context.collections.wishlistLocal?.pluck("_code");
const account = () => context.collections.wishlist?.pluck("_code").sort();
const events = () =>
	heard.mock.calls.flatMap(([name]) =>
		name.startsWith("wishlist:") ? name.slice("wishlist:".length) : [],
	);

test("a guest saves a size and a product, and finds both after a restart", async () => {
	await add(COAT_42, COAT);
	await add(SCARF);
	expect(events()).toEqual([`add:${COAT}`, `add:${SCARF}`]);
	await start();
	expect(device()).toEqual([COAT_42, SCARF]);
	const coat = context.collections.wishlistLocal?.get(COAT_42);
	expect(String(coat)).toMatch(/^.+, camel, size \d+$/);
	expect(coat?.getPrice()?.getFormattedSellingPrice()).toMatch(/^€\s\d+/);
	expect(coat?.getProductImage().get("url")).toContain(COAT);
});

test("a heart stays full until the last size of the product is gone", async () => {
	const { isInWishlist } = WishlistController;
	await add(COAT);
	await add(COAT_42, COAT);
	expect(isInWishlist({ code: COAT, sku: COAT_42 })).toBe(true);
	await remove(COAT);
	expect(isInWishlist({ code: COAT })).toBe(true);
	expect(isInWishlist({ code: COAT, sku: "another" })).toBe(false);
	await remove(COAT_42);
	expect(isInWishlist({ code: COAT })).toBe(false);

	await add(COAT);
	await add(COAT_42, COAT);
	await remove(COAT, true);
	expect(device()).toEqual([]);
});

test("who has saved a size isn't advised to choose one", async () => {
	const later = vi.spyOn(globalThis, "setTimeout");
	const advice = () => later.mock.calls.filter(([, ms]) => ms === 5000);
	await add(COAT_42, COAT);
	expect(advice()).toHaveLength(0);
	await add(SCARF);
	expect(advice()).toHaveLength(1);
	later.mockRestore();
});

test("a product that the shop doesn't know isn't saved, and the guest hears of it", async () => {
	await expect(add("0000000000000")).rejects.toThrow("Product not found");
	expect(heard).toHaveBeenCalledWith("error", expect.any(Error));
	expect(device()).toEqual([]);
});

test("another country empties the device's list, the same one doesn't", async () => {
	await add(SCARF);
	context.pubsub.trigger("change:country", "it");
	expect(device()).toEqual([SCARF]);
	context.pubsub.trigger("change:country", "es");
	await start();
	expect(device()).toEqual([]);
});

test("what a guest saved is in her account once she signs in, and what couldn't go there later", async () => {
	await add(COAT_42, COAT);
	await add(SCARF);
	await enter();
	await shop.misbehave({ path: "/wishlist", status: 500 });
	await expect(move()).rejects.toMatchObject({ status: 500 });
	expect(device()).toHaveLength(1);
	await move();
	expect(device()).toEqual([]);
	await vi.waitFor(() => expect(account()).toEqual([SCARF, COAT_42].sort()));

	await remove(SCARF);
	expect(account()).toEqual([COAT_42]);
	const other = create("HybrisWishlistProduct", { sku: SCARF });
	heard.mockClear();
	other.save();
	await vi.waitFor(() => expect(events()).toContain(`add:${SCARF}`));

	await new Promise((copied) => setTimeout(copied, 600));
	restartSignIn();
	await start();
	expect(account()).toEqual([SCARF, COAT_42].sort());

	context.auth.logout();
	WishlistController.releaseWishlist();
	expect(account()).toEqual([]);
	expect(WishlistController.isInWishlist({ code: SCARF })).toBe(false);
	expect(JSON.stringify(localStorage)).not.toContain(SCARF);
});

test("what her account couldn't take waits for her alone, and what the shop no longer has is dropped", async () => {
	await add(COAT_42, COAT);
	await add(SCARF);
	await enter();
	await shop.misbehave({
		path: "/wishlist",
		status: 404,
		body: { errors: [] },
	});
	await shop.misbehave({ path: "/wishlist", status: 500 });
	await expect(move()).rejects.toMatchObject({ status: 500 });
	const [waiting] = device() ?? [];
	expect(device()).toHaveLength(1);
	const { pkConsumer } = context.auth;
	context.auth.pkConsumer = "1";
	await move();
	expect(device()).toEqual([waiting]);
	context.auth.pkConsumer = pkConsumer;
	await move();
	expect(device()).toEqual([]);
	context.auth.logout();
});

test("what was never sent, as the line was cut, waits for her as well", async () => {
	await add(COAT_42, COAT);
	await add(SCARF);
	await enter();
	await shop.misbehave({ path: "/wishlist", drop: true, times: 2 });
	await expect(move()).rejects.toMatchObject({ status: 0 });
	await shop.behave();
	context.auth.pkConsumer = "1";
	await move();
	expect(device()).toHaveLength(2);
	context.auth.logout();
});

test("a wish is saved, and removed, also when the answer gets lost", async () => {
	await enter();
	await shop.misbehave({ path: "/wishlist", loseAnswer: true });
	await add(SCARF);
	await vi.waitFor(() => expect(account()).toContain(SCARF));
	await shop.misbehave({ path: SCARF, loseAnswer: true });
	await remove(SCARF);
	await vi.waitFor(() => expect(account()).not.toContain(SCARF));
	context.auth.logout();
});

test("what a bad line kept from her at the sign-in comes when she looks for it", async () => {
	const { firebaseAuth } = context;
	await shop.misbehave({ path: "/auth/jwt/token", status: 500 });
	await signIn(...MARTA);
	await vi.waitFor(() => expect(firebaseAuth.isSigningIn).toBe(false));
	expect(firebaseAuth.isLoggedIn()).toBe(false);
	retryAccount();
	await vi.waitFor(() => expect(firebaseAuth.isLoggedIn()).toBe(true));
});

test("a customer whose number isn't known yet gets it with her list", async () => {
	await shop.misbehave({ path: `/users/${MARTA[0]}`, status: 500 });
	const isIn = new Promise((resolve) =>
		context.firebaseAuth.once("login", resolve),
	);
	await expect(signIn(...MARTA)).rejects.toMatchObject({ status: 500 });
	await isIn;
	await wait(WishlistController.fetchWishlist);
	expect(context.collections.wishlist?.url()).toMatch(/\d+$/);
});
