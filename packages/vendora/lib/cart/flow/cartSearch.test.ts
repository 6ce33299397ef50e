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

/** What was done and how it went: "read", "ask for 7", "read: gone". */
type Event = string;

const guest = begin({ cart: "1" });
const customer = begin({ isCustomer: true });
const hasLeftSomething = begin({ isCustomer: true, merge: "due" });

test.each<[string, CartSearch, Event[], "rest" | "give up"]>([
	["a new guest gets a cart", begin({}), ["create for 1", "read"], "rest"],
	["a guest has hers on the device", guest, ["read"], "rest"],
	["the shop knows a customer's", customer, ["ask for 7", "read"], "rest"],
	[
		"a customer can have none",
		customer,
		["ask", "create for 8", "read"],
		"rest",
	],
	["a slip isn't the end of a cart", guest, ["read: gone", "read"], "rest"],
	[
		"one that has expired gives way to another",
		guest,
		["read: gone", "read: gone", "create for 2", "read"],
		"rest",
	],
	[
		"nobody makes carts for ever",
		guest,
		["read: gone", "read: gone", "create for 2", "read: gone", "read: gone"],
		"give up",
	],
	[
		"she may have begun another on her tablet",
		begin({ isCustomer: true, cart: "7" }),
		["read: gone", "ask for 8", "read"],
		"rest",
	],
	[
		"carts that can't be listed are asked for again, and none takes their place",
		customer,
		["ask: unclear", "ask: unclear"],
		"give up",
	],
	["nobody waits twice for a silent line", guest, ["read: silent"], "give up"],
	[
		"what she chose before the sign-in comes over",
		hasLeftSomething,
		["ask for 7", "read", "merge", "read"],
		"rest",
	],
	[
		"it came over, and only the answer got lost",
		hasLeftSomething,
		["ask for 7", "read", "merge: unclear", "read", "merge: gone", "read"],
		"rest",
	],
	[
		"it has to wait for a better day",
		hasLeftSomething,
		["ask for 7", "read", "merge: unclear", "read", "merge: unclear", "read"],
		"rest",
	],
])("%s", (_name, start, events, end) => {
	let search = start;
	for (const event of events) {
		const [, step = "", cart, verdict] =
			/^(\w+)(?: for (\w+))?(?:: (\w+))?$/.exec(event) ?? [];
		expect(nextStep(search)).toBe(step);
		search = verdict
			? afterFailedStep(search, step as Step, verdict as Verdict)
			: afterStep(search, step as Step, cart);
	}
	expect(nextStep(search)).toBe(end);
});

test("only a guest's cart that came over, or is gone, is forgotten", () => {
	const merging = begin({ isCustomer: true, cart: "7", merge: "due again" });
	expect(afterStep(merging, "merge").merge).toBe("done");
	expect(afterFailedStep(merging, "merge", "gone").merge).toBe("done");
	for (const verdict of ["unclear", "refused", "silent"] as const)
		expect(afterFailedStep(merging, "merge", verdict).merge).toBe("failed");
});
