/*
 * Checks how sendReturn tells a lost or refused request from one that has arrived. A simulated
 * shop keeps a count of returned pieces: the mocked save raises it and then reports a failure, and
 * the mocked fetch fills the order that is read from the same count. So the outcome rests on the
 * counts before and after the request, and send() gives true for a failure and false for success.
 */
import context from "ambientbox";
import type { Backbone } from "modelbase";
import { beforeAll, expect, test, vi } from "vitest";
import { hurry } from "../../../../tests/support/hurry";
import { useApp } from "../../../../tests/support/useApp";
import Order from "./Order";
import OrderReturn from "./OrderReturn";
import { sendReturn } from "./sendReturn";

useApp({ shop: "none" });

beforeAll(() => {
	hurry();
	// Without a session sendReturn doesn't read the order after a failure, so no refusal could
	// count as an arrival.
	vi.spyOn(context.auth, "isLoggedIn").mockReturnValue(true);
});

const SIZE = "60111082620414";
const LOST = { status: 0 };
/** The shop's answer to the second arrival of a request. */
const REFUSED = { status: 400, errors: [{ type: "ReturnError" }] };

const coat = (returned: boolean) => ({
	entryType: "SHIPPING",
	entryNumber: "007841",
	status: "DELIVERED",
	returned,
	product: { code: SIZE },
});

/**
 * The customer has bought two equal pieces and returns the second one. The shop marks the
 * first one as returned.
 */
function begin({ failure = REFUSED as object, returned = 0, takes = 1 } = {}) {
	const shop = { returned, hasLine: true };
	// With a count of 1 the first piece is marked, although the request holds the second.
	const entries = () => [coat(shop.returned > 0), coat(shop.returned > 1)];
	const order = new Order({ code: "1", entries: entries() });
	const request = new OrderReturn({ orderCode: "1" });
	const values = { motivationCode: "1", entryNumber: SIZE };
	request.entries.add(values).orderEntry = order.entries.at(1);
	vi.spyOn(request, "save").mockImplementation((_values, options) => {
		shop.returned += takes;
		shop.hasLine = failure !== LOST;
		options?.error?.(request, failure as never, {});
		return undefined as never;
	});
	// The prototype is mocked because sendReturn also reads through an Order of its own.
	vi.spyOn(Order.prototype, "fetch").mockImplementation(function (
		this: Order,
		options = {},
	) {
		const { success, error } = options as Backbone.ModelFetchOptions;
		if (shop.hasLine) {
			this.parse({ entries: entries() });
			success?.(this, {}, {});
		} else error?.(this, LOST as never, {});
		return undefined as never;
	});
	const send = () =>
		new Promise((resolve) => sendReturn(request, resolve)).then(Boolean);
	return { request, send, shop };
}

test("a return of one of two equal pieces counts when the shop marks the other one", async () => {
	expect(await begin().send()).toBe(false);
});

test("a refusal counts when the piece went back before, from another phone", async () => {
	// The count is 1 before and after, but 2 is expected, so the refusal stands.
	expect(await begin({ returned: 1, takes: 0 }).send()).toBe(true);
});

test("a return without an answer isn't sent again before the order was read", async () => {
	const { request, send, shop } = begin({ failure: LOST });
	expect([await send(), await send()]).toEqual([true, true]);
	shop.hasLine = true;
	// The order now shows the piece as returned, so it leaves the request and nothing is left to
	// save.
	expect(await send()).toBe(false);
	expect(request.save).toHaveBeenCalledOnce();
});
