import context from "ambientbox";
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { Shop } from "../../../../../tests/support/Shop";
import { signIn, startServices } from "../../../../../tests/support/services";
import AuthController from "./AuthController";

let shop: Shop;

beforeAll(async () => {
	shop = await Shop.open();
	await startServices();
});

afterAll(() => shop.close());

test("a customer whom the shop no longer knows goes on as a guest", async () => {
	await signIn();
	await shop.expireTokens();
	await shop.misbehave({ path: "/auth/token/refresh", status: 400 });
	const next = vi.fn();
	AuthController.checkConnectionMiddleware(context, next);
	await vi.waitFor(() => expect(next).toHaveBeenCalledExactlyOnceWith());
	expect(context.auth.isLoggedIn()).toBe(false);

	await shop.forgetCalls();
	AuthController.checkConnectionMiddleware(context, next);
	expect(next).toHaveBeenCalledTimes(2);
	expect(await shop.calls()).toEqual([]);
});
