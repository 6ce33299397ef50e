import type { Verdict } from "../../core/requests/failures";

/**
 * What is known on the way to the cart of whoever shops. It begins with who that is,
 * and ends when the cart was read:
 *
 *     let search = begin({ isCustomer: true });
 *     while (nextStep(search) !== "rest") search = afterStep(search, …);
 */
export interface CartSearch {
	/** The shop knows the carts of a customer; a guest's is known to the device alone. */
	readonly isCustomer: boolean;
	/** By its code, a guest's by its guid. */
	readonly cart: string | null;
	/** Whether the shop has told which cart the customer has. */
	readonly isTold: boolean;
	/** Whether the cart was made just now. */
	readonly isNew: boolean;
	readonly isRead: boolean;
	/** How often the cart was said to be gone. Once may be a slip of the line. */
	readonly misses: number;
	/** How often there was no proper answer. */
	readonly mishaps: number;
	/** How it stands with what the customer put into a cart before she signed in. */
	readonly merge: "none" | "due" | "due again" | "done" | "failed";
}

export type Step = "ask" | "create" | "read" | "merge";

const MAX_MISSES = 2;
const MAX_MISHAPS = 2;

export function begin(known: Partial<CartSearch>): CartSearch {
	return {
		isCustomer: false,
		cart: null,
		isTold: false,
		isNew: false,
		isRead: false,
		misses: 0,
		mishaps: 0,
		merge: "none",
		...known,
	};
}

export function nextStep(search: CartSearch): Step | "rest" | "give up" {
	const { isCustomer, cart, isTold, isNew, isRead, misses, mishaps } = search;
	if (mishaps === MAX_MISHAPS) return "give up";
	if (misses === MAX_MISSES) return isNew ? "give up" : "create";
	if (!cart) return isCustomer && !isTold ? "ask" : "create";
	if (!isRead) return "read";
	return search.merge.startsWith("due") ? "merge" : "rest";
}

/** What is known after a step that gave a cart, or nothing more than that it went well. */
export function afterStep(
	search: CartSearch,
	step: Step,
	cart: string | null = null,
): CartSearch {
	switch (step) {
		case "ask":
			return { ...search, cart, isTold: true };
		case "create":
			return { ...search, cart, isNew: true, misses: 0 };
		case "read":
			return { ...search, isRead: true };
		case "merge":
			return { ...search, merge: "done", isRead: false };
	}
}

export function afterFailedStep(
	search: CartSearch,
	step: Step,
	verdict: Verdict,
): CartSearch {
	if (step === "merge") return afterFailedMerge(search, verdict);
	// The shop may know another cart of the customer by now.
	const again = { ...search, isTold: false };
	if (step === "read" && verdict === "gone") {
		const cart = search.isCustomer ? null : search.cart;
		return { ...again, cart, misses: search.misses + 1 };
	}
	const isWorthIt = verdict === "gone" || verdict === "unclear";
	const mishaps = isWorthIt ? search.mishaps + 1 : MAX_MISHAPS;
	return { ...again, mishaps };
}

/**
 * The guest's cart is gone when the shop says so twice: its lines came over, and only
 * the answer was lost. Otherwise the device keeps it for another time.
 */
function afterFailedMerge(search: CartSearch, verdict: Verdict): CartSearch {
	const isWorthIt = verdict === "gone" || verdict === "unclear";
	if (isWorthIt && search.merge === "due")
		return { ...search, merge: "due again", isRead: false };
	const merge = verdict === "gone" ? "done" : "failed";
	return { ...search, merge, isRead: false };
}
