/*
 * Signs in to the sandbox with the official Firebase client, to show that its own requests and
 * listeners work against the local services. A test gets a custom token from the commerce back
 * end, trades it for a sign-in, and then reads or listens in the live database. The client objects
 * are made anew for each test and share one app, so signing in through auth also changes what
 * database may read.
 */
import { deleteApp, initializeApp } from "firebase/app";
import {
	type Auth,
	connectAuthEmulator,
	getAuth,
	signInWithCustomToken,
	signOut,
} from "firebase/auth";
import {
	type Database,
	get,
	getDatabase,
	onValue,
	ref,
	set,
} from "firebase/database";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { readPass } from "../database/passes";
import { Sandbox } from "../sandbox";

const GIULIA = "10482233";
const OWN = `/wishlists/it/${GIULIA}`;
const OTHER = "/wishlists/it/20917745";

let sandbox: Sandbox;
let auth: Auth;
let database: Database;

beforeEach(async () => {
	sandbox = await new Sandbox({ port: 0, delayMs: 0 }).start();
	const { address, databaseAddress: databaseURL } = sandbox;
	const app = initializeApp({ apiKey: "any", databaseURL });
	auth = getAuth(app);
	// Sends the client's sign-in requests to the sandbox instead of Google's servers. It has to
	// come before the first use of auth.
	connectAuthEmulator(auth, address, { disableWarnings: true });
	database = getDatabase(app);
});

// The client is closed before its server. Deleting the app also frees the default name, which
// initializeApp would refuse to give to an app with different options in the next test.
afterEach(async () => {
	await signOut(auth);
	await deleteApp(auth.app);
	await sandbox.stop();
});

/** Asks the commerce back end for the token that signs a customer in to the live database. */
async function askForToken(user: string, caller = user) {
	const { address, gateway, settings } = sandbox;
	// Issues the caller's token directly, without a login. The caller is normally the user, and a
	// different one lets a test ask for somebody else's token.
	const { access_token } = gateway.tokens.issue(caller);
	const path = `/brands/QZ/users/${user}/auth/jwt/token`;
	const response = await fetch(
		`${address}${gateway.path}${path}?access_token=${access_token}`,
		{
			method: "POST",
			headers: {
				client_id: settings.clientId,
				client_secret: settings.clientSecret,
			},
		},
	);
	return response.json();
}

async function signIn(): Promise<void> {
	const { token } = await askForToken("giulia.ferri@calvory.example");
	await signInWithCustomToken(auth, token);
}

test("only the customer gets the token for the live database", async () => {
	const { errors } = await askForToken(
		"giulia.ferri@calvory.example",
		"marta.rinaldi@calvory.example",
	);
	expect(errors).toMatchObject([{ type: "ForbiddenError" }]);
	await expect(signInWithCustomToken(auth, "forged")).rejects.toMatchObject({
		code: "auth/invalid-custom-token",
	});
});

test("a sign-in is renewed", async () => {
	await signIn();
	// The argument true forces a renewal although the present token is still valid, so the request
	// really reaches the renewal service.
	const renewed = await auth.currentUser?.getIdToken(true);
	// The renewed token must be a pass of the kind "access" and still name the same customer.
	expect(readPass(renewed, "access")).toBe(GIULIA);
});

// The columns are the path, whether a guest may read it, and whether the customer may. Own records
// open together with everything below them, but the parents stay closed, since they would include
// other customers' lists.
test.each([
	["/countrySettings/it/currency", true, true],
	["/wishlists", false, false],
	["/wishlists/it", false, false],
	[OWN, false, true],
	[`${OWN}/82227776050422`, false, true],
	[OTHER, false, false],
	["/", false, false],
])(
	"%s is open to a guest: %s, to the customer %s",
	async (path, guest, customer) => {
		// Turns a refused read into false, so both outcomes can be compared with the table.
		const isOpen = () =>
			get(ref(database, path)).then(
				() => true,
				() => false,
			);
		// The guest's turn has to come first, because the sign-in below changes the rights of the
		// same connection.
		expect(await isOpen()).toBe(guest);
		await signIn();
		expect(await isOpen()).toBe(customer);
	},
);

test("after the sign-out, a client gets no more changes of the customer's records", async () => {
	await signIn();
	const heard = vi.fn();
	const refused = vi.fn();
	onValue(ref(database, OWN), (value) => heard(value.val()), refused);
	await set(ref(database, OWN), { one: 1 });
	expect(heard).toHaveBeenLastCalledWith({ one: 1 });

	await signOut(auth);
	// The client reports the loss of the right to read through the listener's error callback.
	// Waiting for it makes sure that the write below happens after the listener has been cut off.
	await vi.waitFor(() => expect(refused).toHaveBeenCalledOnce());
	sandbox.database.write(`${OWN}/two`, 2);
	// A round trip to the server gives a stray change time to arrive; without it, the last check
	// could pass too early.
	await get(ref(database, "/countrySettings/it/currency"));
	expect(heard).toHaveBeenLastCalledWith({ one: 1 });
});
