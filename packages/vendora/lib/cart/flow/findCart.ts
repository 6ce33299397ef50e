import context from "ambientbox";
import { create } from "classbin";
import { isRecent } from "platform/isRecent";
import { endGuestPayment } from "../../checkout/payment/endGuestPayment";
import { getCountryCode } from "../../core/country/countries";
import { pause } from "../../core/helpers/pause";
import {
	CANCELLED,
	isUnclear,
	judge,
	NO_CONTENT,
} from "../../core/requests/failures";
import { request } from "../../core/requests/promises";
import { getUserId } from "../../core/signIn/user";
import type Cart from "../Cart";
import { cartUrl } from "../cartUrl";
import { forgetPickUp } from "../pickUp";
import {
	afterFailedStep,
	afterStep,
	begin,
	type CartSearch,
	nextStep,
	type Step,
} from "./cartSearch";
import {
	collectInGuestStore,
	forgetGuestStore,
	isGuestStoreKept,
	keepGuestStore,
} from "./guestStore";

/** For about this time after a change, the shop can still answer with the old cart. */
export const LAG_MS = 1000;
/**
 * The pauses after a merge. They are longer, because the old cart is mostly empty, and the customer
 * would think that all goods are lost.
 */
const MERGE_LAGS_MS = [LAG_MS, 2000, 3000];
/** How long a cart counts as up to date after it was read. */
const FRESH_MS = 5 * 60_000;

/**
 * The settings key for the code of the customer's cart. It is set only after an unclear failure to
 * create a cart: the shop may still create that cart later, empty, and list it first. The value is
 * "" until another cart is created.
 */
const FILLED_CART = "cart:filled";
/**
 * How long that code is kept. By then the shop has surely created the late cart, and the customer
 * may have a newer cart from another device.
 */
const FILLED_LIFETIME = { hours: 1 };

/** The settings key of the guest's cart on this device. Each country has its own. */
function guestCartKey(): string {
	const country = getCountryCode() ?? env.ITALIAN_COUNTRY_CODE;
	const isHome = country === env.ITALIAN_COUNTRY_CODE;
	return isHome ? "cart:code" : `cart:code:${country}`;
}

function findGuestCart(): string | null {
	return context.settings.get<string>(guestCartKey()) ?? null;
}

/**
 * Finds the current user's cart, or creates one, and reads it. If the device still has a guest's
 * cart from before the sign-in, its lines are merged into the customer's cart.
 */
export function findCart(cart: Cart): Promise<void> {
	// When the cart in the app belongs to another user, it doesn't show whether this user's cart
	// is empty.
	if (cart.isEmpty() && cart.owner !== getUserId()) cart.fetched = false;
	if (!context.auth.isLoggedIn())
		return follow(cart, begin({ cart: findGuestCart() }));
	const merge = isMergeDue(cart) ? "due" : "none";
	const store = isGuestStoreKept() ? "due" : "none";
	if (isGuestsHomeDelivery(cart)) forgetPickUp();
	return follow(cart, begin({ isCustomer: true, merge, store }));
}

/**
 * Whether this is still the guest's cart, and goes to the guest's home. Then a store in the
 * settings is from an earlier order.
 */
function isGuestsHomeDelivery(cart: Cart): boolean {
	const isGuests = cart.owner === env.API_USER_ANONYMOUS;
	return isGuests && !cart.deliveryMethod.isNew() && !isCollected(cart);
}

function isCollected({ deliveryMethod }: Cart): boolean {
	return deliveryMethod.isClickAndCollectMethod();
}

/** Returns a function that tells whether the cart still has at least as many pieces as now. */
function hasPiecesOf(cart: Cart): () => boolean {
	const count = () => cart.get("totalUnitCount") ?? 0;
	const least = count();
	return () => count() >= least;
}

/** Whether the device still has a filled guest's cart that belongs to the customer now. */
export function isMergeDue(cart: Cart): boolean {
	const isCustomer = context.auth.isLoggedIn();
	return isCustomer && findGuestCart() !== null && !cart.isGuestCartEmpty;
}

/**
 * Called before every change. Makes sure that the cart is known, belongs to the current user, and
 * has the same lines as at the shop. The lines can differ when the last read has failed, or after a
 * while, when the customer has used another device.
 */
export async function ensureCart(cart: Cart): Promise<void> {
	const isOwn = !cart.isNew() && cart.owner === getUserId();
	const isFresh = isRecent(cart.readAt, FRESH_MS) && !cart.catchUp.isDue;
	if (!isOwn || !isFresh) await readCart(cart);
}

/**
 * Called before a change of a line, instead of `ensureCart`. Another device may have removed a line
 * since the last read, and then the shop can give the other lines new numbers.
 */
export async function ensureLines(cart: Cart): Promise<void> {
	await ensureCart(cart);
	if (hasCurrentLines(cart)) return;
	await readCart(cart).catch((failure) => {
		// The change would wait for an answer as long again, or the customer's session has ended.
		const { auth } = context;
		if (judge(failure) === "silent" || !auth.isLoggedIn()) throw failure;
	});
}

/** Whether the lines are as at the shop. Only a customer can change a cart on another device. */
export function hasCurrentLines(cart: Cart): boolean {
	return !context.auth.isLoggedIn() || isRecent(cart.readAt, LAG_MS);
}

/** Reads the cart again. */
export async function readCart(cart: Cart, options?: object): Promise<void> {
	if (cart.isNew() || cart.owner !== getUserId()) return findCart(cart);
	const isCustomer = context.auth.isLoggedIn();
	const known = { isCustomer, cart: cart.getCode() ?? null };
	return follow(cart, begin(known), options);
}

/** Creates a new cart for the current user. It takes the place of the one on the screen. */
export async function createCart(cart: Cart): Promise<string | null> {
	// A new cart is sent to the guest's home, so the store of the last cart is forgotten.
	if (!context.auth.isLoggedIn()) forgetPickUp();
	cart.clear();
	const { settings } = context;
	await request((handlers) =>
		cart.save({}, { network: "cart:create", ...handlers }),
	).catch((failure) => {
		if (isUnclear(failure)) settings.set(FILLED_CART, "", FILLED_LIFETIME);
		throw failure;
	});
	// The answer needn't have the new cart in it. A customer's carts are listed by the shop.
	if (cart.isNew() && context.auth.isLoggedIn())
		cart.set({ code: (await askForCart(cart)) ?? undefined });
	if (cart.isNew()) throw NO_CONTENT;
	if (settings.get(FILLED_CART) !== undefined)
		settings.set(FILLED_CART, cart.getCode() ?? "", FILLED_LIFETIME);
	cart.owner = getUserId();
	cart.fetched = true;
	if (!context.auth.isLoggedIn()) cart.isGuestCartEmpty = true;
	keepGuestCart(cart.getCode());
	return cart.getCode() ?? null;
}

/**
 * Creates a new cart because the old one is gone or broken. The copies of old lines are dropped,
 * because only a purchase needs them.
 */
export function replaceCart(cart: Cart): Promise<string | null> {
	const created = createCart(cart);
	cart.flushClearedData();
	return created;
}

/** Asks the shop for the customer's cart, or the device for the guest's. */
export async function askForCart(cart: Cart): Promise<string | null> {
	if (!context.auth.isLoggedIn()) return findGuestCart();
	const carts = create("Carts");
	const network = `${cart.prefixNetwork}:last-cart`;
	await request((handlers) => carts.fetch({ network, ...handlers }));
	const filled = context.settings.get<string>(FILLED_CART);
	const current =
		carts.find((listed) => listed.get("code") === filled) ?? carts.at(0);
	return current?.get("code") ?? null;
}

export function forgetFilledCart(): void {
	context.settings.remove(FILLED_CART);
}

/** Remembers a guest's cart on the device. A customer's cart is listed by the shop. */
export function keepGuestCart(code?: string): void {
	if (code && !context.auth.isLoggedIn())
		context.settings.set(guestCartKey(), code);
}

export function forgetGuestCart(): void {
	context.settings.remove(guestCartKey());
	forgetPickUp();
}

async function follow(
	cart: Cart,
	start: CartSearch,
	options?: object,
): Promise<void> {
	const { turns } = cart;
	const user = getUserId();
	let search = start;
	let failure: unknown;
	let hadLines = false;
	/** Whether the merge has taken the guest's cart, or may have done so although its answer got lost. */
	let isTaken = false;
	/** Tells whether the cart, as it was read, has the last change. */
	let isCurrent = () => true;
	/** The pauses before it is read again, as long as it lacks that change. */
	let pausesMs: number[] = [];
	try {
		for (;;) {
			const step = nextStep(search);
			if (step === "rest" || step === "give up") {
				lookAgainIfNeeded(cart, search, failure);
				if (step === "rest") return;
				throw failure;
			}
			if (search.merge === "due") hadLines = cart.entries.length > 0;
			try {
				const found = await steps[step](cart, search, options);
				search = afterStep(search, step, found);
				if (step === "merge") {
					isTaken = true;
					isCurrent = hasPiecesOf(cart);
					pausesMs = [...MERGE_LAGS_MS];
				}
				if (step === "collect") {
					isCurrent = () => isCollected(cart);
					pausesMs = [LAG_MS];
				}
				const pauseMs = step === "read" && !isCurrent() && pausesMs.shift();
				if (pauseMs) {
					await pause(pauseMs);
					search = { ...search, isRead: false };
				}
			} catch (error) {
				failure = error;
				const verdict = judge(error);
				search = afterFailedStep(search, step, verdict);
				const isFirst =
					step === "read" ? search.misses === 1 : search.merge === "due again";
				// The shop can say so for a moment although the cart is there, and is asked again.
				if (verdict === "gone" && isFirst) await pause(LAG_MS);
				if (step === "merge") isTaken ||= isUnclear(error);
			}
			const guestCart = findGuestCart();
			if (search.merge === "done" && guestCart) {
				keepGuestStore();
				forgetGuestCart();
				// A merge that arrives twice is refused, but the customer's cart then has the goods.
				endGuestPayment(guestCart, isTaken || !cart.isEmpty());
				if (isGuestStoreKept()) search = { ...search, store: "due" };
			}
			// After a sign-out nothing waits for this search, and the next user starts another.
			if (cart.turns !== turns) throw CANCELLED;
			if (getUserId() !== user) return await findCart(cart);
		}
	} finally {
		if (search.merge !== "none") {
			const state = { ...cart.attributes, loggedUserCartHasEntries: hadLines };
			cart.trigger("migrate", search.merge === "done" ? state : null);
		}
	}
}

const steps: Record<
	Step,
	(cart: Cart, search: CartSearch, options?: object) => Promise<string | null>
> = {
	ask: askForCart,

	create: replaceCart,

	async read(cart, { cart: code, isCustomer }, options) {
		const network = `${cart.prefixNetwork}:reload`;
		const url = cartUrl(code ?? "");
		const owner = getUserId();
		await request((handlers) =>
			cart.fetch({ network, url, ...options, ...handlers }),
		);
		cart.owner = owner;
		cart.readAt = Date.now();
		if (!isCustomer) cart.isGuestCartEmpty = cart.isEmpty();
		context.pubsub.trigger("cart:reload", cart);
		return null;
	},

	async merge(cart) {
		const anonymousCartGuid = findGuestCart() ?? undefined;
		await request((handlers) =>
			cart.save(
				{ anonymousCartGuid },
				{ customAction: "migrate", ...handlers },
			),
		);
		return null;
	},

	/** If the shop refuses the store, the customer reads why, and has to choose again. */
	async collect(cart) {
		try {
			await collectInGuestStore(cart);
		} catch (failure) {
			const isFinal = failure instanceof Error || !isUnclear(failure);
			if (!isFinal) throw failure;
			context.pubsub.trigger("error", failure);
		}
		forgetGuestStore();
		return null;
	},
};

/** After an unclear failure the cart is looked for again later. After a refusal that would change nothing. */
function lookAgainIfNeeded(
	cart: Cart,
	search: CartSearch,
	failure: unknown,
): void {
	const { isRead, merge, store } = search;
	const isComplete = isRead && merge !== "failed" && store !== "failed";
	// A plain read doesn't do the tasks after a sign-in, so they may still be due.
	const isPlainRead = merge === "none" && store === "none";
	const isMoreDue = isMergeDue(cart) || isGuestStoreKept();
	if (!isComplete && isUnclear(failure)) cart.catchUp.begin();
	else if (!isPlainRead || !isMoreDue) cart.catchUp.end();
}
