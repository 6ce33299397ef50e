/*
 * Follows the sign-in to the live database from the shop's "login" event, through the token
 * request, to reading and writing records, and then its failures and the sign-out. Before each
 * test `install` puts a new service with `autoLogin` off into the context, so a sign-in starts
 * from an event of `context.auth`, a route or an explicit `login`. The tests share `events`, which
 * holds the names of the events raised. The service raises them asynchronously, so a test may
 * start to listen right after the call that leads to one, as long as no await comes between.
 */
import context from "ambientbox";
import { FirebaseCollection, FirebaseModel } from "tidewire";
import { beforeEach, expect, test, vi } from "vitest";
import { restartSignIn, signIn } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import AuthController from "./AuthController";
import FirebaseAuth from "./FirebaseAuth";

/**
 * The path names the customer, so one class serves both for the customer's own records, by
 * default, and for those of somebody else, which must stay closed after the sign-in, too.
 */
class Wishlist extends FirebaseCollection {
	constructor(readonly customerId = "10482233") {
		super();
	}

	override get model() {
		return FirebaseModel;
	}

	override url() {
		return `/wishlists/it/${this.customerId}`;
	}
}

const shop = useApp({ restart: true, database: true });
const events = vi.fn();

beforeEach(async () => {
	install();
	events.mockClear();
	await shop.forgetCalls();
});

function install(options = {}): void {
	// The middleware stops the former service from listening to `context.auth`. Otherwise both
	// would answer the next sign-in to the shop, and the counts of calls would be wrong.
	FirebaseAuth.middleware({ autoLogin: false, ...options })(context, () => {});
	context.firebaseAuth.on("all", (name) => events(name));
}

/** Waits for the next event of the service. */
function hear(name: string): Promise<void> {
	return new Promise((resolve) => context.firebaseAuth.once(name, resolve));
}

/** Signs Giulia in to the shop and to the live database. */
async function signInToBoth(): Promise<void> {
	await Promise.all([hear("login"), signIn()]);
}

function fetch(list: Wishlist): Promise<string> {
	// A refusal resolves, too, so that a test can compare either outcome as text.
	return new Promise((resolve) =>
		list.fetch({
			success: ({ length }) => resolve(`${length} items`),
			error: (_list, error) => resolve(error.message),
		}),
	);
}

test("the customer can read private records from the sign-in to the sign-out", async () => {
	const wishlist = new Wishlist();
	expect(await fetch(wishlist)).toMatch(/^permission_denied/);
	expect(wishlist.fetching).toBe(false);

	signIn();
	await hear("login");
	expect(context.firebaseAuth.isLoggedIn()).toBe(true);
	expect(await fetch(wishlist)).toMatch(/^\d+ items$/);
	const { length } = wishlist;
	wishlist.create({ note: "red" });
	await vi.waitFor(() => expect(wishlist).toHaveLength(length + 1));
	expect(await fetch(new Wishlist("20917745"))).toMatch(/^permission_denied/);

	context.auth.logout();
	await hear("logout");
	expect(context.firebaseAuth.isLoggedIn()).toBe(false);
	expect(await fetch(wishlist)).toMatch(/^permission_denied/);
	expect(events.mock.calls).toEqual([["login"], ["logout"]]);
});

test("a route signs in a customer whom the phone remembers, and only once", async () => {
	const login = vi.spyOn(context.firebaseAuth, "login");
	const open = () => {
		// Dropped before both passes, so that a cached entry can't be what keeps the second one
		// from signing in.
		context.cache.remove("check:firebase:connection");
		AuthController.checkFirebaseConnectionMiddleware(context, () => {});
	};
	const heard = hear("login");
	await signIn();
	open();
	await heard;
	open();
	expect(login).toHaveBeenCalledOnce();

	context.auth.logout({ silent: true });
	await new Promise((done) => context.firebaseAuth.logout(done));
	login.mockClear();
	// Cuts the service off from the shop's "login", so that the one call counted below can come
	// from the route alone.
	context.auth.off();
	await signIn();
	open();
	expect(login).toHaveBeenCalledOnce();
	await hear("login");
});

test("the shop is asked for the token of the live database with a fresh token of its own", async () => {
	await signInToBoth();
	await shop.forgetCalls();
	// An expiry in 1970 makes `shouldRefreshToken` true, so the renewal has to come before the
	// request for the database's token.
	context.auth.authTokenExpiresIn = new Date(0);
	context.firebaseAuth.login();
	await hear("login");
	const [renewal, request] = await shop.calls();
	expect(renewal?.path).toMatch(/\/auth\/token\/refresh$/);
	// Read after the sign-in, so this is the renewed token, and the request must carry it in both
	// query and body.
	const { authToken: access_token } = context.auth;
	expect(request).toMatchObject({
		method: "POST",
		path: expect.stringMatching(
			/\/brands\/QZ\/users\/giulia.ferri@calvory.example\/auth\/jwt\/token$/,
		),
		query: { app_version: env.version, access_token },
		body: { access_token },
	});
});

test("a token that the shop refuses before its time is renewed for the live database", async () => {
	await signInToBoth();
	await shop.expireTokens();
	const done = vi.fn();
	context.firebaseAuth.login(done);
	await vi.waitFor(() => expect(done).toHaveBeenCalledExactlyOnceWith());
});

const TOKEN = "/auth/jwt/token";

test.each([
	["no token", { path: TOKEN, body: {} }, { message: "Empty token JWT" }],
	["no answer", { path: TOKEN, status: 500, body: {} }, { status: 500 }],
	[
		"a token that the live database refuses",
		{ path: TOKEN, body: { token: "forged" } },
		{ code: "auth/invalid-custom-token" },
	],
])(
	"%s is an error, and the customer stays signed in",
	async (_, mishap, error) => {
		restartSignIn();
		// Without this the former service would hear the sign-in and could use up the mishap meant
		// for the explicit `login` below.
		context.auth.off();
		await signIn();
		install();
		await shop.misbehave(mishap);
		const done = vi.fn();
		context.firebaseAuth.login(done);
		await vi.waitFor(() => expect(done).toHaveBeenCalledOnce());
		expect(done).toHaveBeenCalledWith(expect.objectContaining(error));
		expect(events).not.toHaveBeenCalled();
		expect(context.auth.isLoggedIn()).toBe(true);
	},
);

test("the sign-in to the live database gives up after a while without an answer", async () => {
	await signInToBoth();
	await shop.misbehave({ path: TOKEN, delayMs: 1000 });
	vi.useFakeTimers({ toFake: ["setTimeout"] });
	const done = vi.fn();
	context.firebaseAuth.login(done);
	// No await stands between `login` and the checks, so `done` has to be called while the faked
	// timers advance.
	vi.advanceTimersByTime(30_000);
	vi.useRealTimers();
	const failure = expect.objectContaining({ status: 0 });
	expect(done).toHaveBeenCalledExactlyOnceWith(failure);
	expect(context.firebaseAuth.isSigningIn).toBe(false);
});

test("a customer who signs out during the sign-in to the live database stays signed out", async () => {
	await signIn();
	const done = vi.fn();
	context.firebaseAuth.login(done);
	context.auth.logout();
	await hear("logout");
	await vi.waitFor(() => expect(done).toHaveBeenCalledOnce());
	// `#whileSignedIn` noted the user when `login` was called. The user differs once the answer is
	// there, so the token isn't used.
	expect(done).toHaveBeenCalledWith(expect.any(Error));
	expect(context.firebaseAuth.isLoggedIn()).toBe(false);
});

test("`autoLogin` signs in a customer whom the phone remembers", async () => {
	await signIn();
	restartSignIn();
	install({ autoLogin: true });
	await hear("login");
	expect(context.firebaseAuth.isLoggedIn()).toBe(true);
	expect(() => {
		// Comes last, since the context has no sign-in to the shop from here on.
		Object.assign(context, { auth: undefined });
		new FirebaseAuth();
	}).toThrow("Auth instance is required");
});
