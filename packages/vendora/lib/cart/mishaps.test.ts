/*
 * Takes each customer action against a sandbox shop while requests fail, and compares the cart on
 * screen with the one at the shop. Two tables drive most tests: `journeys` holds the actions with
 * their expected lines, and `mishaps` the ways in which a request can go wrong. The tests share
 * `shop` and the variable `cart`, which `begin` replaces, so journeys must read `cart` when they
 * run and can't keep a reference to it. `begin` has to come before an action, because it builds
 * the known cart and clears the record of calls. `finish` turns a callback into a promise, and
 * `readLines` does the comparison.
 */
import context from "ambientbox";
import { pick } from "underscore";
import { beforeAll, expect, test, vi } from "vitest";
import type { Mishap } from "../../../../sandbox/http/mishaps";
import { bareAnswers } from "../../../../tests/support/bareAnswers";
import { gatewayMishaps } from "../../../../tests/support/gatewayMishaps";
import { hurry } from "../../../../tests/support/hurry";
import { useShop } from "../../../../tests/support/Shop";
import { signIn, startServices } from "../../../../tests/support/services";
import { skuOf } from "../../../../tests/support/skuOf";
import GiftCard from "../giftCards/GiftCard";
import Store from "../stores/Store";
import Cart from "./Cart";
import { removeGiftCard } from "./changes/removeGiftCard";

/**
 * `begin` puts the coat in first and the scarf second, so the journeys reach them as entries 0 and
 * 1. The dress must stay out of that starting cart, or the expected quantities are wrong.
 */
const COAT = skuOf("Arona", "camel");
const SCARF = skuOf("Carnia", "brick");
const DRESS = skuOf("Langhe", "pine");

const GIFT_CARD = "6034512098760050";

/** A store that isn't in the customer's address book yet. */
const STORE = new Store({
	code: "1030",
	name: "Bologna Galleria",
	address: {
		line1: "Galleria Cavour 4",
		postalCode: "40124",
		province: "BO",
		town: "Bologna",
		phoneNumber: "051 2960111",
	},
});

type Lines = Record<string, number>;
type Done = (error?: unknown) => void;

/** One action of a customer whose cart has a coat and a scarf. */
interface Journey {
	/**
	 * Signs in before the cart is filled, so that the coat and the scarf go into the customer's
	 * cart and not into a guest's.
	 */
	isCustomer?: boolean;
	/** Runs before the mishap. */
	prepare?(): unknown;
	take(done: Done): void;
	/** The lines in the end. `linesOfTwo` are the lines after the same action was taken twice at the same time. */
	lines: Lines;
	/**
	 * Left out where a second run must change nothing more; `lines` then counts for both.
	 */
	linesOfTwo?: Lines;
	/**
	 * Tells what the lines can't show, such as a coupon or an address. Without it, the checks with
	 * `not.toBe(false)` pass, because undefined isn't false.
	 */
	isReached?(): boolean;
}

const before = { [COAT]: 1, [SCARF]: 1 };

const shop = useShop();
let cart: Cart;

/**
 * Replaces only the cart model. `context` stays as it is, so the new cart starts without lines and
 * has to find the old one again.
 */
const restart = () => {
	cart = new Cart();
};

const isCollected = () =>
	cart.deliveryMethod.isClickAndCollectMethod() &&
	cart.shippingAddress.get("storeCode") === STORE.get("code");

const journeys: Record<string, Journey> = {
	"adds a dress": {
		take: (done) => cart.addProduct(DRESS, 1, done),
		lines: { ...before, [DRESS]: 1 },
		linesOfTwo: { ...before, [DRESS]: 2 },
	},
	"adds a dress whose code is a number in the catalogue": {
		// The number goes in against the declared type, hence the cast. The result must still be
		// the line with the text code: one dress, or two after two runs.
		take: (done) => cart.addProduct(Number(DRESS) as never, 1, done),
		lines: { ...before, [DRESS]: 1 },
		linesOfTwo: { ...before, [DRESS]: 2 },
	},
	"adds another coat": {
		take: (done) => cart.addProduct(COAT, 1, done),
		lines: { ...before, [COAT]: 2 },
		linesOfTwo: { ...before, [COAT]: 3 },
	},
	"changes a quantity": {
		// Entry 0 is the coat, and 1 is the amount to add, not the new quantity: 1 + 1 gives 2,
		// and two runs give 3.
		take: (done) => cart.addQuantityToEntry(0, 1, done),
		lines: { ...before, [COAT]: 2 },
		linesOfTwo: { ...before, [COAT]: 3 },
	},
	"removes the scarf": {
		// Two runs at once both aim at entry 1. The second must neither report an error nor take
		// the coat instead.
		take: (done) => cart.removeEntry(1, done),
		lines: { [COAT]: 1 },
	},
	"applies a coupon": {
		take: (done) => cart.toggleCoupon("benvenuta10", done),
		lines: before,
		// This also has to hold after two toggles at the same time, so the second one must not
		// take the coupon off again.
		isReached: () => cart.hasAppliedCoupon(),
	},
	"has it sent to a store": {
		take: (done) =>
			cart.changeDeliveryMethod(env.CLICK_AND_COLLECT_METHOD, done),
		lines: before,
		isReached: () => cart.deliveryMethod.isClickAndCollectMethod(),
	},
	"removes a gift card": {
		async prepare() {
			// The card is added at the shop, behind the app's back. Without the reload, the cart
			// on screen wouldn't know of it, and `isReached` would hold before anything was
			// removed.
			await shop.payWithGiftCard(String(cart.get("code")), GIFT_CARD);
			await finish((done) => cart.reload(done));
		},
		take(done) {
			const card = new GiftCard({ code: GIFT_CARD });
			removeGiftCard(cart, card).then(() => done(), done);
		},
		lines: before,
		isReached: () => cart.giftCards.length === 0,
	},
	"drops the invoice": {
		isCustomer: true,
		async prepare() {
			const invoice = context.user?.addresses.getDefaultBillingAddress();
			await finish((done) => cart.changeBillingAddress(invoice, done));
		},
		take: (done) => cart.changeBillingAddress(null, done),
		lines: before,
		isReached: () => cart.billingAddress.isNew(),
	},
	"signs in": {
		// Signing in belongs to the preparation, so the mishaps meet only the requests of the
		// merge.
		prepare: () => signIn(),
		take: (done) =>
			cart.migrateCartFromAnonymousToLoggedUser().then(() => done(), done),
		lines: before,
		isReached: () => cart.owner !== "anonymous",
	},
	"signs in with an order to collect": {
		async prepare() {
			// The guest chooses the method and the store before the sign-in. The merge in `take`
			// then has to bring both over to the customer's cart.
			await finish((done) =>
				cart.changeDeliveryMethod(env.CLICK_AND_COLLECT_METHOD, done),
			);
			await finish((done) => cart.setStoreAddress(STORE, done));
			await signIn();
		},
		take: (done) =>
			cart.migrateCartFromAnonymousToLoggedUser().then(() => done(), done),
		lines: before,
		isReached: isCollected,
	},
	"signs out": {
		isCustomer: true,
		prepare() {
			// After the logout and the clearing, `take` must end with an empty guest's cart, not
			// with the customer's lines.
			context.auth.logout();
			cart.clear();
		},
		take: (done) => cart.retrieveOrCreateRemoteCart(done),
		lines: {},
	},
	"starts the app again": {
		prepare: restart,
		take: (done) => cart.retrieveOrCreateRemoteCart(done),
		lines: before,
	},
	"starts the app again, signed in,": {
		isCustomer: true,
		prepare: restart,
		take: (done) => cart.retrieveOrCreateRemoteCart(done),
		lines: before,
	},
};

const mishaps: Record<string, Mishap> = {
	"no answer": { drop: true },
	"an answer that got lost": { loseAnswer: true },
	"a server error": { status: 500 },
	"a refused token": { status: 401 },
	"an unknown address": { status: 404 },
	"an address that is unknown for some seconds": { status: 404, times: 3 },
	"a slow answer": { delayMs: 40 },
	"an answer without content": { method: "GET", body: {} },
	...pick(
		gatewayMishaps,
		"a request that arrives twice",
		"an outdated answer",
		"a 504 while the shop goes on working",
		"a firewall's 403",
	),
	...pick(bareAnswers, "a status alone", "no body"),
};

beforeAll(() => {
	hurry();
});

async function begin({ isCustomer, prepare }: Journey): Promise<void> {
	// The last test's search for its cart may still be running. It would merge the new guest's cart.
	cart?.leave();
	await startServices();
	if (isCustomer) await signIn();
	const carts = await shop.carts();
	// Carts that earlier tests left at the shop would bring their lines into this one, above all
	// through a customer's sign-in.
	await Promise.all(carts.map(({ code }) => shop.expireCart(code)));
	cart = new Cart();
	for (const sku of [COAT, SCARF])
		await finish((done) => cart.addProduct(sku, 1, done));
	await prepare?.();
	// The calls made so far are preparation. `takeWithMishaps` counts calls to learn how many
	// requests the action itself sends.
	await shop.forgetCalls();
}

/** Resolves with true when the action calls back with an error. */
const finish = (take: (done: Done) => void) =>
	new Promise<boolean>((resolve) => take((error) => resolve(Boolean(error))));

/** Returns the lines of the cart, and checks that the screen and the shop have the same ones. */
async function readLines(): Promise<Lines> {
	const seen = cart.entries.map(({ attributes: { product, quantity } }) => [
		product?.code,
		quantity,
	]);
	const carts = await shop.carts();
	const atShop = carts.find(({ code }) => code === cart.get("code"));
	// Compares lists, so the order of the lines counts too. If the shop has no cart with this
	// code, the right side is undefined and the check fails, even when the screen shows no lines.
	expect(seen).toEqual(
		atShop?.entries.map(({ sku, quantity }) => [sku, quantity]),
	);
	return Object.fromEntries(seen);
}

/**
 * Repeats the action once for each request that it sends. The mishap meets the first request,
 * then the second, and so on. Each time, `look` gets whether the action called back with an error.
 */
async function takeWithMishaps(
	journey: Journey,
	mishap: Mishap,
	look: (isTold: boolean) => Promise<void>,
): Promise<void> {
	await begin(journey);
	// A first run without a mishap only counts the requests. If the action sent none, `look` would
	// never be called.
	await finish(journey.take);
	const { length } = await shop.calls();
	for (let place = 0; place < length; place++) {
		await begin(journey);
		// A mishap without any delay uses up the requests before the one in question. With `place`
		// 2, the first two pass and the third meets the real mishap.
		if (place > 0) await shop.misbehave({ times: place, delayMs: 0 });
		await shop.misbehave(mishap);
		await look(await finish(journey.take));
	}
}

/**
 * Pairs each journey with each mishap, so a new entry in either table is tested against the whole
 * other one.
 */
const table = Object.entries(journeys).flatMap(([name, journey]) =>
	Object.entries(mishaps).map(
		([mishapName, mishap]) => [name, mishapName, journey, mishap] as const,
	),
);

test.each(table)(
	"the customer %s in spite of %s, whichever request it happens to",
	async (_name, _mishapName, journey, mishap) => {
		await takeWithMishaps(journey, mishap, async (isTold) => {
			expect(isTold).toBe(false);
			expect(await readLines()).toEqual(journey.lines);
			expect(journey.isReached?.()).not.toBe(false);
		});
	},
);

/** The connection breaks for more requests than the app repeats at once. */
const DROP: Mishap = { drop: true, times: 4 };

test.each(Object.entries(journeys))(
	"the connection breaks for a second while the customer %s: later the screen shows the shop's cart again",
	async (name, journey) => {
		await takeWithMishaps(journey, DROP, async () => {
			// The action itself may have failed here, so its result isn't checked. The lines are
			// read again and again until screen and shop agree, for ten seconds at most.
			await vi.waitFor(
				async () => {
					const lines = await readLines();
					const pieces = Object.values(lines).reduce((a, b) => a + b, 0);
					expect(cart.get("totalUnitCount")).toBe(pieces);
					if (!name.startsWith("signs in")) return;
					// The guest's cart is merged, however late.
					expect(lines).toEqual(journey.lines);
					expect(journey.isReached?.()).toBe(true);
				},
				{ timeout: 10_000, interval: 20 },
			);
			// Drops that weren't used up must not hit the requests of the next `begin`.
			await shop.behave();
		});
	},
);

test.each(Object.entries(journeys))(
	"the cart is gone at the shop when the customer %s: there is a new one, or an error",
	async (name, journey) => {
		await begin(journey);
		// The carts expire only after `begin`, so the app still holds the code of a cart that the
		// shop no longer knows.
		for (const { code } of await shop.carts()) await shop.expireCart(code);
		const isTold = await finish(journey.take);
		await readLines();
		// Only these two actions may end with an error. The others must succeed, and in both cases
		// `readLines` needs a cart that exists at the shop.
		expect(isTold).toBe(
			["changes a quantity", "applies a coupon"].includes(name),
		);
	},
);

test.each(Object.entries(journeys))(
	"the customer %s twice at the same time",
	async (_name, journey) => {
		await begin(journey);
		const { take, lines, linesOfTwo = lines } = journey;
		const isTold = await Promise.all([finish(take), finish(take)]);
		expect(isTold).toEqual([false, false]);
		expect(await readLines()).toEqual(linesOfTwo);
		expect(journey.isReached?.()).not.toBe(false);
	},
);

test.each(Object.entries(journeys))(
	"the shop can't be reached when the customer %s: there is an error, and later the old cart",
	async (name, journey) => {
		await begin(journey);
		await shop.close();
		const isTold = await finish(journey.take);
		await shop.reopen();
		// A sign-in reports no error although the merge can't reach the shop. The other actions
		// must tell the customer.
		expect(isTold).toBe(!name.startsWith("signs in"));
		await finish((done) => cart.retrieveOrCreateRemoteCart(done));
		expect(await readLines()).toEqual(name === "signs out" ? {} : before);
	},
);

test("a guest's goods show after the sign-in, although reads lag behind for some seconds", async () => {
	await begin({ isCustomer: true, take: () => {}, lines: {} });
	const { code } = cart.attributes;
	// `map` makes a list of its own, so removing lines doesn't disturb the loop. The customer's
	// cart ends up empty, and `code` keeps its address for the lagging reads below.
	for (const { entryNumber } of cart.entries.map((line) => line.attributes))
		await finish((done) => cart.removeEntry(entryNumber, done));
	context.auth.logout();
	cart.leave();
	await finish((done) => cart.addProduct(DRESS, 1, done));
	await signIn();
	// One read before the merge, and three after it.
	await shop.misbehave({ path: `/carts/${code}`, times: 4, lagBehind: true });
	await cart.migrateCartFromAnonymousToLoggedUser();
	expect(await readLines()).toEqual({ [DRESS]: 1 });
});

test("an empty cart that the shop creates late doesn't replace the one that the customer has filled", async () => {
	await begin({ isCustomer: true, take: () => {}, lines: {} });
	for (const { code } of await shop.carts()) await shop.expireCart(code);
	restart();
	await shop.misbehave({ method: "POST", path: "/carts", actAfterMs: 500 });
	await finish((done) => cart.addProduct(DRESS, 1, done));
	// Waits until the late, empty cart exists beside the filled one. Otherwise the restart would
	// have only one cart to find, and the test would prove nothing.
	await vi.waitFor(async () => expect(await shop.carts()).toHaveLength(2));
	restart();
	await finish((done) => cart.retrieveOrCreateRemoteCart(done));
	expect(await readLines()).toEqual({ [DRESS]: 1 });
});
