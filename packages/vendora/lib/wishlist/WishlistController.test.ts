/*
 * Runs the guest's and the account's wishlist through the controller, against a shop whose answers
 * can be made to fail. Before each test the collections are built anew, and the recorded events
 * are cleared once the first fetch is over. Small helpers turn the controller's callbacks into
 * promises, so that a failure reported by the code rejects the step. The tests then compare the
 * codes in the two lists. Changes to the account's list come from the live database after the
 * request has ended, so tests often poll for them.
 */
import context, { type Collections } from "ambientbox";
import { create } from "classbin";
import { beforeEach, expect, test, vi } from "vitest";
import { gatewayMishaps } from "../../../../tests/support/gatewayMishaps";
import { restartSignIn, signIn } from "../../../../tests/support/services";
import { skuOf } from "../../../../tests/support/skuOf";
import { useApp } from "../../../../tests/support/useApp";
import FirebaseAuth from "../core/signIn/FirebaseAuth";
import Product from "../products/Product";
import { retrySignIn } from "./fetchWishes";
import WishlistController from "./WishlistController";

const COAT = "6011104262016";
const COAT_42 = skuOf("Arona", "camel");
/** A size that is on display in store 1001. */
const DRESS_40 = "62213030000413";
const SCARF = "0512104000021";
const MARTA = ["marta.rinaldi@calvory.example", "Benvenuta1"] as const;

type Step = (done: (error?: unknown) => void) => void;

const shop = useApp({ restart: true, database: true });
const heard = vi.fn();

beforeEach(() => start());

/** Starts the app again with the storage of the last start. */
async function start(): Promise<void> {
	// Comes before the collections are replaced, because afterwards nothing here could reach the
	// old list to stop it following the live database.
	context.collections?.wishlist?.releaseFirebase(true);
	context.collections = {} as Collections;
	context.pubsub.on("all", heard);
	FirebaseAuth.middleware({ autoLogin: false })(context, () => {});
	await wait(WishlistController.fetchWishlist);
	// Forgets the events of the fetch, so that a test sees only what it causes itself.
	heard.mockClear();
}

function wait(step: Step): Promise<void> {
	return new Promise((resolve, reject) =>
		step((error) => (error ? reject(error) : resolve())),
	);
}

/**
 * With one argument the sku equals the product code, which saves the product without a size.
 * `add(COAT_42, COAT)` saves a size of COAT.
 */
function add(sku: string, code = sku): Promise<void> {
	const model = new Product({ code });
	return wait((done) => WishlistController.addProduct({ sku, model }, done));
}

function remove(sku: string, everySize = false): Promise<void> {
	const wish = { sku, everySize };
	return wait((done) => WishlistController.removeProduct(wish, done));
}

/** Signs in to both back ends. */
async function enter(): Promise<void> {
	// Listens before the sign-in starts, because "login" may come before `signIn` resolves, and
	// would then be missed.
	const isIn = new Promise((resolve) =>
		context.firebaseAuth.once("login", resolve),
	);
	await signIn(...MARTA);
	await isIn;
	await wait(WishlistController.fetchWishlist);
}

/**
 * Resolves at once when nobody is signed in. Without a guest list the callback never runs, and the
 * promise stays pending.
 */
const move = () =>
	wait((done) =>
		context.collections.wishlistLocal?.moveToLoggedUserWishlist(done),
	);

const device = () => context.collections.wishlistLocal?.pluck("_code");
/**
 * Sorted, because the list has its own order; expected values with several codes are sorted too.
 */
const account = () => context.collections.wishlist?.pluck("_code").sort();
/**
 * Keeps only wishlist events, without their prefix: "wishlist:add:0512104000021" becomes
 * "add:0512104000021", and other names add nothing.
 */
const events = () =>
	heard.mock.calls.flatMap(([name]) =>
		name.startsWith("wishlist:") ? name.slice("wishlist:".length) : [],
	);

test("keeps a guest's size and product over a restart", async () => {
	await add(COAT_42, COAT);
	await add(SCARF);
	// The event carries the code of the product, even where a size was saved.
	expect(events()).toEqual([`add:${COAT}`, `add:${SCARF}`]);
	await start();
	expect(device()).toEqual([COAT_42, SCARF]);
	const coat = context.collections.wishlistLocal?.get(COAT_42);
	// `toString` leaves out missing parts, so the match shows that summary, colour and size all
	// came back from the storage.
	expect(String(coat)).toMatch(/^.+, camel, size \d+$/);
	expect(coat?.getPrice()?.getFormattedSellingPrice()).toMatch(/^€\s\d+/);
	expect(coat?.getProductImage().get("url")).toContain(COAT);
});

test("a product counts as saved until its last size is removed", async () => {
	const { isInWishlist } = WishlistController;
	await add(COAT);
	await add(COAT_42, COAT);
	expect(isInWishlist({ code: COAT, sku: COAT_42 })).toBe(true);
	// Removes only the entry without a size. COAT_42 has the same product code, so asking by code
	// still gives true, while asking with a sku is about that one size.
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

test("advises to choose a size only after a product was saved without one", async () => {
	const later = vi.spyOn(globalThis, "setTimeout");
	// The advice is recognised by its delay alone, so this number must follow the controller's.
	// The spy still lets the timers run.
	const advice = () => later.mock.calls.filter(([, ms]) => ms === 5000);
	await add(COAT_42, COAT);
	expect(advice()).toHaveLength(0);
	await add(SCARF);
	expect(advice()).toHaveLength(1);
	later.mockRestore();
});

test("shows an error for an unknown product, and doesn't save it", async () => {
	await expect(add("0000000000000")).rejects.toThrow("Product not found");
	expect(heard).toHaveBeenCalledWith("error", expect.any(Error));
	expect(device()).toEqual([]);
});

test("empties the guest's list for another country, and keeps it for the same one", async () => {
	await add(SCARF);
	// The list remembers the country it was made in, here "it", and ignores the same choice. After
	// "es", the restart shows that the storage was emptied too.
	context.pubsub.trigger("change:country", "it");
	expect(device()).toEqual([SCARF]);
	context.pubsub.trigger("change:country", "es");
	await start();
	expect(device()).toEqual([]);
});

test("moves a guest's list to the account at the sign-in, and later what failed at first", async () => {
	await add(COAT_42, COAT);
	await add(SCARF);
	await enter();
	// A failed request is sent once more, so two failures use up both attempts for one product.
	// The other product still moves, which leaves one on the device.
	await shop.misbehave({ path: "/wishlist", status: 500, times: 2 });
	await expect(move()).rejects.toMatchObject({ status: 500 });
	expect(device()).toHaveLength(1);
	await move();
	expect(device()).toEqual([]);
	await vi.waitFor(() => expect(account()).toEqual([SCARF, COAT_42].sort()));

	await remove(SCARF);
	expect(account()).toEqual([COAT_42]);
	const other = create("HybrisWishlistProduct", { sku: SCARF });
	// The first `add` already recorded the same event for SCARF, which would satisfy the check
	// below. The save goes round the controller, so the new event has to come from the live
	// database.
	heard.mockClear();
	other.save();
	await vi.waitFor(() => expect(events()).toContain(`add:${SCARF}`));

	const copy = () => localStorage.getItem("Wishlist");
	// The copy must hold SCARF before the restart, since the list is compared right after it,
	// without polling.
	await vi.waitFor(() => expect(copy()).toContain(SCARF));
	restartSignIn();
	await start();
	expect(account()).toEqual([SCARF, COAT_42].sort());

	context.auth.logout();
	WishlistController.releaseWishlist();
	expect(account()).toEqual([]);
	expect(WishlistController.isInWishlist({ code: SCARF })).toBe(false);
	// Searches the whole storage, so a copy under another key would fail the test as well.
	expect(JSON.stringify(localStorage)).not.toContain(SCARF);
});

test("keeps products that failed to move for the same customer, and removes those that are no longer sold", async () => {
	await add(COAT_42, COAT);
	await add(SCARF);
	await enter();
	await shop.misbehave({
		path: "/wishlist",
		status: 404,
		body: { errors: [] },
	});
	// One product meets the 404 and is removed as gone, without an error. The other gets 500 on
	// both attempts and stays.
	await shop.misbehave({ path: "/wishlist", status: 500, times: 2 });
	await expect(move()).rejects.toMatchObject({ status: 500 });
	const [waiting] = device() ?? [];
	expect(device()).toHaveLength(1);
	const { pkConsumer } = context.auth;
	// Plays another customer. The remaining product is marked with the first one's number, so this
	// move skips it and succeeds with nothing to send.
	context.auth.pkConsumer = "1";
	await move();
	expect(device()).toEqual([waiting]);
	context.auth.pkConsumer = pkConsumer;
	await move();
	expect(device()).toEqual([]);
	context.auth.logout();
});

test("keeps products for the same customer when the connection broke before they were sent", async () => {
	await add(COAT_42, COAT);
	await add(SCARF);
	await enter();
	const { pkConsumer } = context.auth;
	await shop.misbehave({ path: "/wishlist", drop: true, times: 2 });
	const moved = move();
	// `move` has marked both products before it returns, so changing the number now can't change
	// whom they wait for. After status 0 the second product isn't sent at all.
	context.auth.pkConsumer = "1";
	await expect(moved).rejects.toMatchObject({ status: 0 });
	await move();
	expect(device()).toHaveLength(2);

	context.auth.pkConsumer = pkConsumer;
	// The move as the other customer ended the wait for the connection. It has to break again
	// before the "online" event can start a move by itself.
	await shop.misbehave({ path: "/wishlist", drop: true, times: 2 });
	await expect(move()).rejects.toMatchObject({ status: 0 });
	dispatchEvent(new Event("online"));
	await vi.waitFor(() => expect(device()).toEqual([]));
	context.auth.logout();
});

const mishaps = { "a lost answer": { loseAnswer: true }, ...gatewayMishaps };

// `add` and `remove` reject on an error, so each mishap must be overcome by the repeated request
// without the caller noticing.
test.each(Object.entries(mishaps))(
	"saves and removes a product after %s",
	async (_name, mishap) => {
		await enter();
		await shop.misbehave({ ...mishap, method: "POST", path: "/wishlist" });
		await add(SCARF);
		await vi.waitFor(() => expect(account()).toContain(SCARF));
		// A removal has the sku at the end of its address, whereas saving posts to the list
		// itself.
		await shop.misbehave({ ...mishap, method: "DELETE", path: SCARF });
		await remove(SCARF);
		await vi.waitFor(() => expect(account()).not.toContain(SCARF));
		context.auth.logout();
	},
);

test("signs in to the live database again when the customer opens the wishlist", async () => {
	const { firebaseAuth } = context;
	await shop.misbehave({ path: "/auth/jwt/token", status: 500 });
	await signIn(...MARTA);
	// Waits for the attempt to end; otherwise "not logged in" could just mean that it is still
	// running.
	await vi.waitFor(() => expect(firebaseAuth.isSigningIn).toBe(false));
	expect(firebaseAuth.isLoggedIn()).toBe(false);
	retrySignIn();
	await vi.waitFor(() => expect(firebaseAuth.isLoggedIn()).toBe(true));
});

test("reads the stock of a store after a lost answer, and forgets it, also while it is being read", async () => {
	const locator = { isInStore: () => true, getStoreId: () => "1001" };
	Object.assign(context, { locator });
	await add(DRESS_40);
	const { wishlistInStoreStocks: stocks } = context.collections;
	await shop.misbehave({ path: "/stocks/detailed", drop: true });
	await wait(WishlistController.fetchInStoreStocks);
	expect(stocks).toHaveLength(1);
	// Not awaited yet, so that the release falls into the running read. Its late answer must not
	// fill the collection again.
	const next = wait(WishlistController.fetchInStoreStocks);
	WishlistController.releaseInStoreStocks();
	await next;
	expect(stocks).toHaveLength(0);
	Object.assign(context, { locator: undefined });
});

test("reads the number of the customer when the sign-in couldn't", async () => {
	await shop.misbehave({ path: `/users/${MARTA[0]}`, status: 500 });
	// The login to the live database is awaited separately, because it still succeeds when
	// `signIn` rejects.
	const isIn = new Promise((resolve) =>
		context.firebaseAuth.once("login", resolve),
	);
	await expect(signIn(...MARTA)).rejects.toMatchObject({ status: 500 });
	await isIn;
	await wait(WishlistController.fetchWishlist);
	// Without a customer number the address would end in a slash, so the digits show that the
	// fetch obtained it.
	expect(context.collections.wishlist?.url()).toMatch(/\d+$/);
});
