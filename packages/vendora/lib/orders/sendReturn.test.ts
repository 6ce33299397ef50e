import context from "ambientbox";
import type { Backbone } from "modelbase";
import { beforeAll, expect, test, vi } from "vitest";
import { useApp } from "../../../../tests/support/useApp";
import Order from "./Order";
import OrderReturn from "./OrderReturn";
import { sendReturn } from "./sendReturn";

useApp({ shop: "none" });

beforeAll(() => {
	vi.spyOn(context.auth, "isLoggedIn").mockReturnValue(true);
});

const LOST = { status: 0 };

const coat = (returned: boolean) => ({
	entryType: "SHIPPING",
	entryNumber: "007841",
	status: "DELIVERED",
	returned,
	product: { code: "60111082620414" },
});

/** The customer has bought two equal pieces and returns the second one. Every answer to it gets lost. */
function begin() {
	const order = new Order({ code: "1", entries: [coat(false), coat(false)] });
	const request = new OrderReturn({ orderCode: "1" });
	const entry = request.entries.add({ motivationCode: "1" });
	entry.orderEntry = order.entries.at(1);
	let hasLine = false;
	// The shop accepts the request, and marks the first of the two pieces.
	let returned = 0;
	vi.spyOn(request, "save").mockImplementation((_values, options) => {
		returned += 1;
		options?.error?.(request, LOST as JQueryXHR, {});
		return undefined as never;
	});
	vi.spyOn(order, "fetch").mockImplementation((options = {}) => {
		const { success, error } = options as Backbone.ModelFetchOptions;
		if (hasLine) {
			order.parse({ entries: [coat(returned > 0), coat(returned > 1)] });
			success?.(order, {}, {});
		} else error?.(order, LOST as JQueryXHR, {});
		return undefined as never;
	});
	const send = () =>
		new Promise((resolve) => sendReturn(request, resolve)).then(Boolean);
	const setLine = (isThere: boolean) => {
		hasLine = isThere;
	};
	return { request, send, setLine };
}

test("one of two equal pieces goes back once, whichever the shop marks", async () => {
	const { request, send, setLine } = begin();
	setLine(true);
	expect(await send()).toBe(false);
	expect(request.entries).toHaveLength(0);
	expect(request.save).toHaveBeenCalledOnce();
});

test("a return without an answer isn't sent again before the order was read", async () => {
	const { request, send, setLine } = begin();
	expect([await send(), await send()]).toEqual([true, true]);
	expect(request.save).toHaveBeenCalledOnce();
	setLine(true);
	expect(await send()).toBe(false);
	expect(request.save).toHaveBeenCalledOnce();
});
