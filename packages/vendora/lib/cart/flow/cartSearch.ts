import type { Verdict } from "../../core/requests/failures";

/**
 * What the app knows while it looks for the current user's cart. The search begins with the kind
 * of user, and ends when the cart was read:
 *
 *     let search = begin({ isCustomer: true });
 *     while (nextStep(search) !== "rest") search = afterStep(search, …);
 */
export interface CartSearch {
	/** The shop lists the carts of a customer. A guest's cart is known to the device alone. */
	readonly isCustomer: boolean;
	/** The customer's cart by its code, a guest's by its guid. */
	readonly cart: string | null;
	/** Whether this search has created the cart. */
	readonly isNew: boolean;
	readonly isRead: boolean;
	/** How often the shop answered that the cart is gone, or that there is none. The app believes it the second time. */
	readonly misses: number;
	/** How often a request failed without a clear answer. */
	readonly mishaps: number;
	/** The merge with the cart that the customer filled as a guest, before the sign-in. */
	readonly merge: Task;
	/** The change to the store where the customer, still as a guest, wanted to collect the order. */
	readonly store: Task;
}

/** Something that the cart needs after a sign-in. It is tried twice. */
type Task = "none" | "due" | "due again" | "done" | "failed";

export type Step = "ask" | "create" | "read" | "merge" | "collect";

const MAX_MISSES = 2;
const MAX_MISHAPS = 2;

export function begin(known: Partial<CartSearch>): CartSearch {
	return {
		isCustomer: false,
		cart: null,
		isNew: false,
		isRead: false,
		misses: 0,
		mishaps: 0,
		merge: "none",
		store: "none",
		...known,
	};
}

export function nextStep(search: CartSearch): Step | "rest" | "give up" {
	const { isCustomer, cart, isNew, isRead, misses, mishaps } = search;
	if (mishaps === MAX_MISHAPS) return "give up";
	if (misses === MAX_MISSES) return isNew ? "give up" : "create";
	if (!cart) return isCustomer ? "ask" : "create";
	if (!isRead) return "read";
	if (search.merge.startsWith("due")) return "merge";
	return search.store.startsWith("due") ? "collect" : "rest";
}

/** Returns the search after a successful step. `cart` is what the steps "ask" and "create" have found. */
export function afterStep(
	search: CartSearch,
	step: Step,
	cart: string | null = null,
): CartSearch {
	switch (step) {
		case "ask":
			return { ...search, cart, misses: search.misses + (cart ? 0 : 1) };
		case "create":
			return { ...search, cart, isNew: true, misses: 0 };
		case "read":
			return { ...search, isRead: true };
		case "merge":
			return { ...search, merge: "done", isRead: false };
		case "collect":
			return { ...search, store: "done", isRead: false };
	}
}

export function afterFailedStep(
	search: CartSearch,
	step: Step,
	verdict: Verdict,
): CartSearch {
	if (step === "merge") return afterFailedMerge(search, verdict);
	if (step === "collect") {
		const store = search.store === "due" ? "due again" : "failed";
		return { ...search, store, isRead: false };
	}
	if (step === "read" && verdict === "gone") {
		// A customer may have another cart by now, so the shop is asked for it again.
		const cart = search.isCustomer ? null : search.cart;
		return { ...search, cart, misses: search.misses + 1 };
	}
	// The shop can say so when the customer has no carts.
	if (step === "ask" && verdict === "gone") return afterStep(search, step);
	// A refusal can be about the token. The next try gets a new one.
	const canTryAgain = verdict !== "silent" && verdict !== "cancelled";
	const mishaps = canTryAgain ? search.mishaps + 1 : MAX_MISHAPS;
	return { ...search, mishaps };
}

/**
 * If the shop says twice that the guest's cart is gone, the merge was done, and only its answer
 * was lost. Otherwise the device keeps the guest's cart, and the next search merges it.
 */
function afterFailedMerge(search: CartSearch, verdict: Verdict): CartSearch {
	const canTryAgain = verdict === "gone" || verdict === "unclear";
	if (canTryAgain && search.merge === "due")
		return { ...search, merge: "due again", isRead: false };
	const merge = verdict === "gone" ? "done" : "failed";
	return { ...search, merge, isRead: false };
}
