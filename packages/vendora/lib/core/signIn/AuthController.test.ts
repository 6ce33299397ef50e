import context from "ambientbox";
import { override } from "classbin";
import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { Shop } from "../../../../../tests/support/Shop";
import {
	openScreen,
	restartSignIn,
	signIn,
	startServices,
} from "../../../../../tests/support/services";
import AuthController from "./AuthController";

let shop: Shop;
const showModal = vi.fn();

beforeAll(async () => {
	shop = await Shop.open();
	override("ServerErrorModal", { showModal });
});

afterAll(() => shop.close());

beforeEach(async () => {
	await startServices();
	context.cache.remove("check:connection");
	openScreen();
	await signIn();
});

/** Runs the step of a route that checks the connection. */
function check(): Promise<void> {
	return new Promise((next) =>
		AuthController.checkConnectionMiddleware(context, () => next()),
	);
}

const RECORD = "/users/giulia.ferri@calvory.example";

test.each([
	["whose sign-in has ended", { path: "/auth/token/refresh", status: 400 }],
	["whose record is refused", { path: RECORD, status: 400 }],
	["who may not read the own record", { path: RECORD, status: 403 }],
	["whose record is gone", { path: RECORD, status: 404 }],
])("a customer %s goes on as a guest", async (_case, mishap) => {
	if (mishap.path !== RECORD) await shop.expireTokens();
	await shop.misbehave(mishap);
	await check();
	expect(context.auth.isLoggedIn()).toBe(false);

	await shop.forgetCalls();
	await check();
	expect(await shop.calls()).toEqual([]);
});

test("a customer whose name got lost on the phone goes on as a guest", async () => {
	localStorage.removeItem("user_id");
	restartSignIn();
	expect(context.auth.isLoggedIn()).toBe(true);
	await check();
	expect(context.auth.isLoggedIn()).toBe(false);
});

test("the page of a hotel's network signs nobody out: the shop didn't answer", async () => {
	const body = "<!doctype html><title>Welcome to our Wi-Fi</title>";
	await shop.misbehave({ path: RECORD, status: 403, body });
	check();
	await vi.waitFor(() => expect(showModal).toHaveBeenCalledOnce());
	expect(context.auth.isLoggedIn()).toBe(true);
});
