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

const SIZE = "60111082620414";
const REFUSED = { status: 400, errors: [{ type: "ReturnError" }] };

const coat = (returned: boolean) => ({
	entryType: "SHIPPING",
	entryNumber: "007841",
	status: "DELIVERED",
	returned,
	product: { code: SIZE },
});

/**
 * The customer has bought two equal pieces and returns the second one. The shop marks the first
 * one that it finds, and refuses the request because it has arrived twice.
 */
function begin({ returned = 0, takes = 1 } = {}) {
	let count = returned;
	const entries = () => [coat(count > 0), coat(count > 1)];
	const order = new Order({ code: "1", entries: entries() });
	const request = new OrderReturn({ orderCode: "1" });
	const values = { motivationCode: "1", entryNumber: SIZE };
	request.entries.add(values).orderEntry = order.entries.at(1);
	vi.spyOn(request, "save").mockImplementation((_values, options) => {
		count += takes;
		options?.error?.(request, REFUSED as never, {});
		return undefined as never;
	});
	vi.spyOn(Order.prototype, "fetch").mockImplementation(function (
		this: Order,
		options = {},
	) {
		const { success } = options as Backbone.ModelFetchOptions;
		this.parse({ entries: entries() });
		success?.(this, {}, {});
		return undefined as never;
	});
	return new Promise((resolve) => sendReturn(request, resolve)).then(Boolean);
}

test("one of two equal pieces has gone back when the shop marks the other one", async () => {
	expect(await begin()).toBe(false);
});

test("a refusal counts when the piece went back before, from another phone", async () => {
	expect(await begin({ returned: 1, takes: 0 })).toBe(true);
});
