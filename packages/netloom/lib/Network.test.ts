/*
 * Wraps a fake `sync` with `middleware` and checks, with one request labelled "cart", when `close`
 * reaches its `abort`.
 */
import context from "ambientbox";
import { expect, test, vi } from "vitest";
import { middleware } from "./Network";

test("a request can be aborted by its label as long as it runs", () => {
	let end = () => {};
	const request = {
		abort: vi.fn(),
		always: (done: () => void) => {
			end = done;
		},
	};
	const models = { sync: (..._request: unknown[]) => request };
	middleware(models as never)(context, () => {});
	const cart = {};
	models.sync("read", cart, { network: "cart" });
	context.network.close("search");
	// A new `{}` is not the same object as `cart`, so the owner does not match.
	context.network.close("cart", {});
	expect(request.abort).not.toHaveBeenCalled();
	context.network.close("cart");
	expect(request.abort).toHaveBeenCalledOnce();
	end();
	context.network.close("cart");
	expect(request.abort).toHaveBeenCalledOnce();
});
