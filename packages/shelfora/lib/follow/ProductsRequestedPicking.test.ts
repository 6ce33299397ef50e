/*
 * Feeds answers through `parse` into the list, and checks which counters see a product, which of
 * two requests for a size survives, the order of the list and the event that marks a finished
 * request. A fresh emitter in the shared context keeps listeners of one test out of the next.
 */
import context from "ambientbox";
import { Emitter } from "modelbase";
import { beforeEach, expect, test } from "vitest";
import "../../index";
import ProductsRequestedPicking from "./ProductsRequestedPicking";

let list: ProductsRequestedPicking;

beforeEach(() => {
	context.pubsub = new Emitter();
	list = new ProductsRequestedPicking();
});

const read = (answer: unknown) =>
	list.reset(list.parse(answer as never), { parse: true });

// A pending product needs no particular state, so null will do. With DONE_OK the product's state
// decides: 9 is done, 3 is a failure and 1 counts nowhere. Neither letter case nor a number given
// as text may matter.
test.each([
	["OPEN", 1, "pending"],
	["OPEN", null, "pending"],
	["done_ok", "6", "done doneAndDelivered"],
	["DONE_OK", 9, "done doneAndDelivered"],
	["DONE_OK", 3, "fail"],
	["DONE_OK", 1, ""],
	["DONE_FAIL", 5, "fail"],
	["DONE_FAIL", 6, ""],
	["CANCELLED", 7, "fail"],
	["DELIVERED", 8, "delivered doneAndDelivered"],
	["DELIVERED", 6, "doneAndDelivered"],
	[5, 6, ""],
	[null, 8, ""],
])("%j with %j counts as %j", (request_status, status, outcomes) => {
	read({ items: [{ sku: "1", request_id: "1", request_status, status }] });
	const counts = {
		pending: list.countRequestPending(),
		done: list.countProductsDone(),
		fail: list.countProductsFail(),
		delivered: list.countProductsDelivered(),
		doneAndDelivered: list.countProductsDoneAndDelivered(),
	};
	const counted = Object.entries(counts).filter(([, count]) => count > 0);
	expect(counted.map(([name]) => name).join(" ")).toBe(outcomes);
});

test("when a size was requested twice the latest request counts, and items without a size are left out", () => {
	const ids = Array.from({ length: 12 }, (_, index) => String(index + 1));
	const items = ids.map((request_id) => ({
		sku: `s${request_id}`,
		request_id,
	}));
	// This one comes before the plain s2 with id 2, which must not replace it. Ids compare as
	// numbers, so 11 is later than 2; as text it would be earlier.
	const again = { sku: "s2", request_id: "11", request_status: "OPEN" };
	read([again, null, { sku: null }, ...items]);
	expect(list.get("s2")?.get("request_status")).toBe("OPEN");
	read({ items });
	// The sort key inverts each character, so 9 leads and 12 comes before 11. The key of 1 is the
	// beginning of the key of 12, which puts 1 ahead of it.
	expect(list.pluck("request_id").join(" ")).toBe("9 8 7 6 5 4 3 2 1 12 11 10");
	for (const nothing of [null, "none", { sku: "1" }]) {
		read({ items: nothing });
		expect(list).toHaveLength(0);
	}
});

test("the analysts are told once that the staff have finished with a product", () => {
	const heard: unknown[] = [];
	context.pubsub.on("analytics", (...event) => heard.push(event));
	const item = { sku: "1", request_id: "1", status: 1 };
	read([{ ...item, request_status: "OPEN" }]);
	const done = { ...item, request_status: "DONE_OK", status: 6 };
	// The record with the same sku goes from OPEN to DONE_OK, which raises the change. The second
	// call brings an equal state, so nothing more is heard.
	list.set([done], { parse: true });
	list.set([done], { parse: true });
	const data = { storeName: "", sku: "1" };
	expect(heard).toEqual([["picking_request_complete", data]]);
});
