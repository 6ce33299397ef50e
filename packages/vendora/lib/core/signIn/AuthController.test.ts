/*
 * Runs the route steps that check the connection against a shop that can be told to refuse, drop
 * or garble its answers. The tests show which failures end the customer's session, which only lead
 * to another try, and which open the error dialog. The steps remember in the cache that they have
 * run, so a test must remove that entry before it can check again.
 */
import context from "ambientbox";
import { override } from "classbin";
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import {
	openScreen,
	restartSignIn,
} from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import AuthController from "./AuthController";
import FirebaseAuth from "./FirebaseAuth";

const shop = useApp({ restart: true, customer: true, database: true });
const showModal = vi.fn();
/**
 * The spy still calls the real method, so the dialog's own mock is reached through it.
 */
const tellFailure = vi.spyOn(AuthController, "openServerErrorModal");

beforeAll(() => {
	override("ServerErrorModal", { showModal });
});

beforeEach(() => {
	tellFailure.mockClear();
	context.cache.remove("check:connection");
	FirebaseAuth.middleware({ autoLogin: false })(context, () => {});
	openScreen();
});

/** Runs the step of a route that checks the connection. */
function check(): Promise<void> {
	// Settles only when the step lets the route go on; after a check that ends in a dialog it
	// stays pending.
	return new Promise((next) =>
		AuthController.checkConnectionMiddleware(context, () => next()),
	);
}

const RECORD = "/users/giulia.ferri@calvory.example";

/** Refusals in the form of the shop and of its sign-in. */
const refusal = { errors: [{ type: "ForbiddenError", message: "Not so" }] };
const ended = { error: "invalid_grant", error_description: "Expired" };

// A 400 or 404 counts as a refusal at the first try; only a 403 must also have the shop's own
// form.
test.each([
	["whose sign-in has ended", "/auth/token/refresh", 400, ended],
	["whose record is refused", RECORD, 400, refusal],
	["who may not read the record", RECORD, 403, refusal],
	["whose record is gone", RECORD, 404, refusal],
	["whose account was deleted", RECORD, 404, { message: "Unknown user" }],
])("a customer %s goes on as a guest", async (_case, path, status, body) => {
	if (path !== RECORD) await shop.expireTokens();
	await shop.misbehave({ path, status, body, times: 2 });
	await check();
	expect(context.auth.isLoggedIn()).toBe(false);
	await shop.behave();

	// The first check left its entry in the cache, so this one goes on without a request.
	await shop.forgetCalls();
	await check();
	expect(await shop.calls()).toEqual([]);
});

test("a customer whose user name is missing in the phone's storage goes on as a guest", async () => {
	localStorage.removeItem("user_id");
	restartSignIn();
	expect(context.auth.isLoggedIn()).toBe(true);
	await check();
	expect(context.auth.isLoggedIn()).toBe(false);
});

test("a check whose request gets lost is made once more", async () => {
	await shop.misbehave({ path: RECORD, drop: true });
	await check();
	const token = "/auth/jwt/token";
	await shop.misbehave({ path: token, drop: true });
	context.cache.remove("check:firebase:connection");
	// The step doesn't wait for the sign-in, so the test listens for its event, and does so before
	// the step starts.
	const login = new Promise<void>((done) =>
		context.firebaseAuth.once("login", done),
	);
	AuthController.checkFirebaseConnectionMiddleware(context, () => {});
	await login;
	expect(tellFailure).not.toHaveBeenCalled();
});

test("a firewall that forbids one request doesn't sign the customer out", async () => {
	const body = { message: "Forbidden" };
	await shop.misbehave({ path: RECORD, status: 403, body });
	await check();
	expect(context.auth.isLoggedIn()).toBe(true);
});

test("the page of a hotel's network doesn't sign the customer out, because it isn't the shop's answer", async () => {
	const body = "<!doctype html><title>Wi-Fi</title>";
	await shop.misbehave({ path: RECORD, status: 403, body, times: 2 });
	// Not awaited, because the route never goes on once the dialog is open.
	check();
	await vi.waitFor(() => expect(tellFailure).toHaveBeenCalledOnce());
	expect(showModal).toHaveBeenCalledOnce();
	expect(context.auth.isLoggedIn()).toBe(true);
	await shop.behave();
});
