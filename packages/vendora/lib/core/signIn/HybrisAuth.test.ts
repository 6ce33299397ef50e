/*
 * Takes `context.auth` through sign-in, renewal, storage and sign-out, also when the shop, the key
 * store or a social network fails or answers late. `shop.misbehave` sets the answer to a coming
 * request by its path, and the phone's plugins are stubs on `window.plugins`. `restartSignIn`
 * plays the restart of the app, after which the service knows just what was stored. The tests
 * share `events`, which gets the name of each event followed by its arguments.
 */
import context from "ambientbox";
import { utils } from "vendora";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { restartSignIn, signIn } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import { restartApp } from "../device/restartApp";
import CoreModel from "../records/CoreModel";
import { CANCELLED } from "../requests/failures";
import { answerOf } from "../requests/promises";

// Vitest moves this call above the imports, so the sign-in gets the stub as well. The rest of the
// module stays real, and a restart is counted instead of carried out.
vi.mock("../device/restartApp", async (load) => ({
	...(await load<object>()),
	restartApp: vi.fn(),
}));

const EMAIL = "giulia.ferri@calvory.example";

const shop = useApp({ restart: true });
const events = vi.fn();

beforeEach(async () => {
	events.mockClear();
	context.auth.on("all", events);
	await shop.forgetCalls();
});

afterEach(() => {
	// A stub left behind would serve the next test as its key store or social network.
	delete window.plugins;
});

test("a customer signs in, is remembered, and signs out", async () => {
	await signIn();
	const { authToken } = context.auth;
	const user = expect.any(CoreModel);
	// The order matters: `fetchUser` raises "fetched" once the record is there, and only then does
	// `completeLogin` raise "login".
	expect(events.mock.calls).toEqual([
		["fetched", user],
		["login", user, authToken],
	]);

	restartSignIn();
	expect(context.auth).toMatchObject({ authToken, loginType: "HYBRIS" });
	// The customer's number isn't part of the token's answer. `fetchUser` takes it from the record
	// and stores it, or it would be missing after the restart.
	expect([utils.getUserId(), utils.getCustomerId()]).toEqual([
		EMAIL,
		"10482233",
	]);

	context.auth.logout();
	expect([utils.getUserId(), utils.getCustomerId()]).toEqual([
		"anonymous",
		null,
	]);
	expect({ ...localStorage }).not.toHaveProperty("auth_token");
	restartSignIn();
	expect(context.auth.isLoggedIn()).toBe(false);
});

test("a wrong password is told in the customer's language", async () => {
	utils.setLanguage("it");
	await expect(signIn(EMAIL, "Margherita7")).rejects.toMatchObject({
		status: 400,
		errors: [{ message: "L'indirizzo email o la password non sono corretti" }],
	});
	await expect(signIn(EMAIL, "")).rejects.toThrow("Password is required");
	await expect(signIn("", "x")).rejects.toThrow("Username is required");
	expect(events).not.toHaveBeenCalled();
});

// Neither form brings a text for the customer, so the app has to supply its own.
test.each([
	["only the name of the error", 400, { error: "invalid_grant" }],
	["no body", 401, ""],
])(
	"a sign-in that is refused with %s asks to check name and password",
	async (_form, status, body) => {
		await shop.misbehave({ path: "/auth/token", status, body });
		await expect(signIn()).rejects.toThrow("Check email and password");
	},
);

test("a customer whose record can't be loaded is signed in all the same", async () => {
	await shop.misbehave({ path: `/users/${EMAIL}`, status: 500, body: {} });
	// The promise rejects although the customer is signed in: the callback gets an error and a
	// token together, and the error concerns the record alone.
	await expect(signIn()).rejects.toMatchObject({ status: 500 });
	// There is no "fetched" here, because `fetchUser` returns on the error before it raises the
	// event. "login" follows with an undefined user.
	expect(events.mock.calls).toEqual([
		["login", undefined, context.auth.authToken],
	]);
	expect(utils.getUserId()).toBe(EMAIL);
	expect(utils.getCustomerId()).toBeNull();

	// Loading the record later makes up for the failure: it stores the number, which then outlasts
	// a restart.
	await new Promise((done) => context.auth.fetchUser(done));
	restartSignIn();
	expect(utils.getCustomerId()).toBe("10482233");
});

test("a customer who signs out during a renewal stays signed out", async () => {
	await signIn();
	const renewed = vi.fn();
	context.auth.refresh(renewed);
	// Called without an await, so the renewal is still open. Its late answer must not bring the
	// tokens back.
	context.auth.logout();
	await vi.waitFor(() => expect(renewed).toHaveBeenCalledOnce());
	expect(renewed).toHaveBeenCalledWith(CANCELLED, undefined);
	expect(context.auth.isLoggedIn()).toBe(false);
});

test("a renewal without a new refresh token leaves the old one", async () => {
	await signIn();
	const { refreshToken } = context.auth;
	// `saveResponse` in `CustomerAuth` copies `refresh_token` as it comes, so this answer would
	// wipe the old one, and the next renewal would have nothing to send.
	const body = { access_token: "renewed", expires_in: 3600 };
	await shop.misbehave({ path: "/auth/token/refresh", status: 200, body });
	await answerOf((done) => context.auth.refresh(done));
	expect(context.auth).toMatchObject({ authToken: "renewed", refreshToken });
});

test("all callers get the token, even when one of them throws", async () => {
	// Keeps the mistake that `answerAll` passes on from counting as an uncaught error of the test
	// run.
	const report = vi.spyOn(globalThis, "reportError").mockReturnValue();
	const done = vi.fn();
	// The caller that throws comes first in the queue, since a loop without a catch would then
	// never reach the second one.
	context.auth.anonymousLogin(() => {
		throw new Error("A mistake");
	});
	context.auth.anonymousLogin(done);
	await vi.waitFor(() => expect(done).toHaveBeenCalledOnce());
	expect(done).toHaveBeenCalledWith(null, context.auth.anonymousToken);
	expect(report).toHaveBeenCalledOnce();
});

test("the service starts once a slow key store has answered", async () => {
	const secrets = new Map([
		["auth_token", "t0k3n"],
		["user_id", EMAIL],
	]);
	window.plugins = {
		secureStore: {
			// Answers in a later turn, so `restartSignIn` returns before the sign-in is known, and
			// the test has to wait for the user.
			get: (key, found) => setTimeout(() => found(secrets.get(key))),
			set: (key, text) => secrets.set(key, text),
			remove: (key) => secrets.delete(key),
		},
	};
	restartSignIn();
	await vi.waitFor(() => expect(utils.getUserId()).toBe(EMAIL));
	context.auth.logout();
	// Signing out has to clear the key store itself, or the next start would find the token again.
	expect([...secrets]).toEqual([]);
	expect({ ...localStorage }).not.toHaveProperty("auth_token");
});

test("a sign-in that a locked phone keeps secret is read when the app comes to the front", async () => {
	let isLocked = true;
	// A locked store calls `failed`, which differs from finding nothing: the sign-in may still be
	// there and has to be looked for again.
	const get = vi.fn((key, found, failed) =>
		isLocked ? failed("locked") : found(key === "auth_token" ? "t0k3n" : null),
	);
	window.plugins = { secureStore: { get, set: vi.fn(), remove: vi.fn() } };
	restartSignIn();
	expect(context.auth.isLoggedIn()).toBe(false);
	context.pubsub.trigger("resume");
	// The first "resume" finds the store still locked. A restart would gain nothing then, so it
	// must wait until the token can be read.
	expect(restartApp).not.toHaveBeenCalled();
	isLocked = false;
	context.pubsub.trigger("resume");
	expect(restartApp).toHaveBeenCalledOnce();
});

const facebook = {
	login: vi.fn(),
	getLoginStatus: vi.fn(),
	logout: vi.fn(),
};

test("a customer can sign in through a social network, which then also renews the token", async () => {
	window.plugins = { facebook };
	facebook.login.mockImplementation((_permissions, done) =>
		done({ authResponse: { userID: "7", accessToken: "first" } }),
	);
	facebook.getLoginStatus.mockImplementation((done) =>
		done({ authResponse: { accessToken: "second" } }),
	);
	context.auth.socialRegistrationUrl = `${env.API_URL}/social`;
	await shop.misbehave({ path: "/social", body: { info: EMAIL } });
	// The negative lifetime puts the expiry before the present, so token "one" is out of date at
	// once. Loading the record therefore renews it first: the network gives "second", the shop
	// answers with "two", and `completeLogin` hands out "two", because it reads `authToken` after
	// the record has come.
	const answer = { access_token: "one", expires_in: -1 };
	await shop.misbehave({ path: "/auth/token", body: answer });
	const renewal = { access_token: "two", expires_in: 60 };
	await shop.misbehave({ path: "/auth/token", body: renewal });
	await shop.misbehave({ path: `/users/${EMAIL}`, body: { PKConsumer: "7" } });

	const done = vi.fn();
	context.auth.facebookLogin(done);
	await vi.waitFor(() => expect(done).toHaveBeenCalledOnce());
	expect(done).toHaveBeenCalledWith(null, "two", expect.any(CoreModel));

	const calls = await shop.calls();
	const bodies = calls.filter(({ path }) => path.endsWith("/auth/token"));
	// Later requests renew the token for the customer's other records, which have no answer here.
	expect(bodies.slice(0, 2).map(({ body }) => body)).toMatchObject([
		{ socialAuthorizationCode: "first", username: EMAIL, appUserId: "7" },
		{ socialAuthorizationCode: "second", socialNetworkCode: "FACEBOOK" },
	]);
	context.auth.logout();
	expect(facebook.logout).toHaveBeenCalledOnce();
});

test.each(["the network", "the shop"])(
	"a customer who signs out while %s renews a social sign-in stays signed out",
	async (who) => {
		window.plugins = { facebook };
		await signIn();
		// Makes `refresh` take the way through the network, although the customer signed in with a
		// password.
		context.auth.loginType = "FACEBOOK";
		let answer = () => {};
		facebook.getLoginStatus.mockImplementation((done) => {
			// Held back, so that the test decides whether the customer signs out before the
			// network's answer or after it, while the shop is being asked.
			answer = () => done({ authResponse: { accessToken: "second" } });
		});
		const renewed = vi.fn();
		context.auth.refresh(renewed);
		if (who === "the shop") {
			const body = { access_token: "new" };
			await shop.misbehave({ path: "/auth/token", body });
			answer();
		}
		context.auth.logout();
		if (who === "the network") answer();
		await vi.waitFor(() => expect(renewed).toHaveBeenCalledOnce());
		expect(renewed).toHaveBeenCalledWith(CANCELLED, undefined);
		const { authToken, socialAccessToken } = context.auth;
		// The network's "second" must not stay behind either, even where it arrived before the
		// sign-out.
		expect([authToken, socialAccessToken]).toEqual([undefined, undefined]);
	},
);

// A customer who cancels gets null instead of an error, so there is nothing to report. A failure
// with another code becomes a general error, and other text is passed on as it is.
test.each([
	["User cancelled.", null],
	[{ errorCode: "4201" }, null],
	[{ errorCode: "1" }, new Error("Facebook auth failed")],
	["Offline", "Offline"],
])("Facebook's failure %j ends the sign-in with %s", (failure, error) => {
	window.plugins = { facebook };
	facebook.login.mockImplementation((_permissions, _done, failed) =>
		failed(failure),
	);
	const done = vi.fn();
	context.auth.facebookLogin(done);
	// The stub fails synchronously, so no wait is needed. `done` gets one argument, without a
	// token, also when the error is null.
	expect(done.mock.calls).toEqual([[error]]);
});

// Here the failure can be a bare number, where Facebook's stub wraps its code in an object.
test.each([
	["The user canceled the sign-in flow.", null],
	[12501, null],
	[7, new Error("Google plus auth failed")],
	["Offline", "Offline"],
])("Google's failure %j ends the sign-in with %s", (failure, error) => {
	window.plugins = {
		google: { login: (_options, _done, failed) => failed(failure) },
	};
	const done = vi.fn();
	context.auth.googleLogin(done);
	expect(done.mock.calls).toEqual([[error]]);
});
