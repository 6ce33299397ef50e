/*
 * Plays whole searches for a cart against the pure functions of `cartSearch`, without a shop or a
 * device. Each row has a starting state, the steps with their results, and what `nextStep` must
 * say at the end. The last test looks at the state of the merge alone.
 */
import { expect, test } from "vitest";
import type { Verdict } from "../../core/requests/failures";
import {
	afterFailedStep,
	afterStep,
	begin,
	type CartSearch,
	nextStep,
	type Step,
} from "./cartSearch";

/** A step and its result: "read", "ask for 7" (a cart with this code), "read: gone". */
type Event = string;

const guest = begin({ cart: "1" });
const customer = begin({ isCustomer: true });
/**
 * With a task due, the search goes on after the first read, and the cart is read again after each
 * try of that task.
 */
const hasLeftSomething = begin({ isCustomer: true, merge: "due" });
const hasStore = begin({ isCustomer: true, store: "due" });

// In "only one new cart is created", two misses lead to "create", which sets `misses` back to 0
// and `isNew` to true. Two more misses then end in "give up" instead of another cart. The last row
// ends in "read", because a failed task also makes the cart unread.
test.each<[string, CartSearch, Event[], ReturnType<typeof nextStep>]>([
	["a new guest gets a cart", begin({}), ["create for 1", "read"], "rest"],
	["the device knows a guest's cart", guest, ["read"], "rest"],
	["the shop knows a customer's", customer, ["ask for 7", "read"], "rest"],
	[
		"a customer without a cart gets one",
		customer,
		["ask", "ask", "create for 8", "read"],
		"rest",
	],
	[
		"a guest's cart that is gone is replaced",
		guest,
		["read: gone", "read: gone", "create for 2", "read"],
		"rest",
	],
	[
		"only one new cart is created",
		guest,
		["read: gone", "read: gone", "create for 2", "read: gone", "read: gone"],
		"give up",
	],
	["a single 404 isn't believed", guest, ["read: gone", "read"], "rest"],
	["a refused step is tried again", guest, ["read: refused", "read"], "rest"],
	[
		"a shop that knows no list of the customer's carts has none",
		customer,
		["ask: gone", "ask: gone", "create for 8", "read"],
		"rest",
	],
	[
		"the customer may have another cart from another device",
		begin({ isCustomer: true, cart: "7" }),
		["read: gone", "ask for 8", "read"],
		"rest",
	],
	[
		"while the carts can't be listed, no new one is created",
		customer,
		["ask: unclear", "ask: unclear"],
		"give up",
	],
	["a timeout isn't waited for twice", guest, ["read: silent"], "give up"],
	[
		"the guest's cart is merged",
		hasLeftSomething,
		["ask for 7", "read", "merge", "read"],
		"rest",
	],
	[
		"the merge was done, and only its answer got lost",
		hasLeftSomething,
		["ask for 7", "read", "merge: unclear", "read", "merge: gone", "read"],
		"rest",
	],
	[
		"a merge that fails twice is left for another time",
		hasLeftSomething,
		["ask for 7", "read", "merge: unclear", "read", "merge: unclear", "read"],
		"rest",
	],
	[
		"the cart is sent to the store that was chosen before the sign-in",
		hasStore,
		["ask for 7", "read", "collect: unclear", "read", "collect", "read"],
		"rest",
	],
	[
		"a store that can't be set now is left for another time",
		hasStore,
		["ask for 7", "read", "collect: silent", "read", "collect: unclear"],
		"read",
	],
])("%s", (_name, start, events, end) => {
	let search = start;
	for (const event of events) {
		// "ask for 7" gives the step "ask" and the cart "7", and "read: gone" gives the step
		// "read" and the verdict "gone".
		const [, step = "", cart, verdict] =
			/^(\w+)(?: for (\w+))?(?:: (\w+))?$/.exec(event) ?? [];
		// The order is checked before each event, so a wrong turn fails at its own step.
		expect(nextStep(search)).toBe(step);
		// A plain "ask" passes no cart, which counts as a miss.
		search = verdict
			? afterFailedStep(search, step as Step, verdict as Verdict)
			: afterStep(search, step as Step, cart);
	}
	expect(nextStep(search)).toBe(end);
});

test("only a guest's cart that was merged, or is gone, counts as done", () => {
	// It starts at "due again", since a first "gone" or "unclear" would only lead to another try.
	const merging = begin({ isCustomer: true, cart: "7", merge: "due again" });
	expect(afterStep(merging, "merge").merge).toBe("done");
	expect(afterFailedStep(merging, "merge", "gone").merge).toBe("done");
	for (const verdict of ["unclear", "refused", "silent"] as const)
		expect(afterFailedStep(merging, "merge", verdict).merge).toBe("failed");
});
