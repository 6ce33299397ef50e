/*
 * Tests the customer routes over HTTP, from registration and passwords to addresses, saved cards
 * and closing an account. Visitors send the requests, as a guest or as a signed-in customer: ask
 * goes to the visitor's own records, askBase to the path as given. signIn asks for a token
 * directly, for tests that need a password to work or fail. The sandbox is new for each test, so a
 * closed account or a changed password doesn't reach the next one.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Visitor } from "../../tests/support/Visitor";
import { Sandbox } from "../sandbox";

const GIULIA = "giulia.ferri@calvory.example";
const MARTA = "marta.rinaldi@calvory.example";

let sandbox: Sandbox;
let guest: Visitor;
let giulia: Visitor;

beforeEach(async () => {
	// Port 0 lets the system pick a free port, so test files can run side by side.
	sandbox = await new Sandbox({ port: 0, delayMs: 0 }).start();
	guest = new Visitor(sandbox);
	giulia = new Visitor(sandbox, GIULIA);
});

afterEach(() => sandbox.stop());

/**
 * Resolves to the parsed answer even when the sign-in is refused, since fetch doesn't reject on an
 * error status. Tests therefore look for access_token or errors in the result.
 */
function signIn(username: string, password: string) {
	const { clientId, clientSecret } = sandbox.settings;
	return fetch(`${sandbox.address}${sandbox.gateway.path}/auth/token?lang=en`, {
		method: "POST",
		headers: { client_id: clientId, client_secret: clientSecret },
		body: new URLSearchParams({
			grant_type: "password",
			client_id: clientId,
			client_secret: clientSecret,
			username,
			password,
		}),
	}).then((answer) => answer.json());
}

test.each([
	"",
	"/addresses",
	"/privacy",
	"/creditcard",
	"/fidelity/check_pk",
	"/giftcards/6034512098760050",
])("nobody else can read a customer's records at /users/…%s", async (path) => {
	// Shows first that the path exists and answers its owner, so the 403 below comes from who is
	// asking.
	expect((await giulia.ask(`GET ${path}`)).status).toBe(200);
	for (const other of [guest, new Visitor(sandbox, MARTA)]) {
		const { status } = await other.askBase(`GET /users/${GIULIA}${path}`);
		expect(status).toBe(403);
	}
});

test("customers can change their names, but not their roles", async () => {
	const { body } = await giulia.ask("PATCH", {
		firstName: "Giuliana",
		birthDate: "1986-04-18T00:00:00Z",
		favouriteStoreCodeList: [{ code: "1042", name: "1042" }],
		roles: ["appb2cqagroup"],
	});
	// The time zone is written anew, Z as +0000, the store shrinks from an object to its code, and
	// the roles are dropped without an error.
	expect(body.user).toMatchObject({
		firstName: "Giuliana",
		birthDate: "1986-04-18T00:00:00+0000",
		favouriteStoreCodeList: ["1042"],
		roles: ["customergroup"],
	});
	const refused = await giulia.ask("PATCH", { firstName: "", lastName: "F" });
	// An array must match in length too, so this also shows that the last name "F" is accepted.
	expect(refused.body.errors).toMatchObject([{ subject: "firstName" }]);
});

const newcomer = {
	firstName: "Paola",
	lastName: "Neri",
	email: "Paola.Neri@calvory.example",
	mobilePhone: "3495550171",
	password: "Margherita5",
	privacy: true,
	newsletterProfiling: false,
};

test("a registration creates an account, or returns an error for each wrong field", async () => {
	// Three faults at once: an email that has an account, a day that February never has, and a
	// password without a capital or a digit.
	const wrong = {
		...newcomer,
		email: GIULIA,
		birthDate: "31/02",
		password: "margherita",
	};
	const { status, body } = await guest.askBase("POST /users", wrong);
	expect(status).toBe(400);
	expect(body.errors).toMatchObject([
		{ subject: "email", message: expect.stringContaining("already") },
		{ subject: "birthDate" },
		{ subject: "password" },
	]);

	// An order without an owner was placed by a guest. Giving its buyer the newcomer's email lets
	// the registration claim it through previousOrder.
	const [order] = sandbox.orders.all.filter(({ owner }) => !owner);
	if (!order) throw new Error("No guest has ordered anything");
	order.buyer.email = newcomer.email;
	const registration = { ...newcomer, previousOrder: order.code };
	expect((await guest.askBase("POST /users", registration)).body).toEqual({});
	const { access_token } = await signIn(newcomer.email, newcomer.password);
	expect(access_token).toBeTypeOf("string");
	// The registration and the sign-in had capitals in the email; the account's own path takes the
	// lower-case form.
	const paola = new Visitor(sandbox, newcomer.email.toLowerCase());
	const privacy = await paola.ask("GET /privacy");
	expect(privacy.body.currentProfiling[0]).toEqual({
		brandName: "QZ",
		profiled: false,
	});
	const { status: found } = await paola.ask(`GET /orders/${order.code}`);
	expect(found).toBe(200);
});

test("a new customer keeps the loyalty card from a store", async () => {
	const claim = {
		firstName: "Paola",
		lastName: "Neri",
		fidelityCardNumber: "2049381763188",
	};
	// Name and card number alone find nothing. With the email the same claim succeeds, even though
	// the mobile number is empty.
	expect((await guest.ask("POST /fidelity/check", claim)).status).toBe(404);
	const more = { ...claim, email: newcomer.email, mobilePhone: "" };
	const { body: card } = await guest.ask("POST /fidelity/check", more);
	expect(card).toMatchObject({ PKConsumer: expect.any(String) });

	const { PKConsumer: pkConsumer, fidelityCardNumber } = card;
	const registration = { ...newcomer, pkConsumer, fidelityCardNumber };
	await guest.askBase("POST /users", registration);
	const paola = new Visitor(sandbox, newcomer.email.toLowerCase());
	expect((await paola.ask("GET")).body.user.PKConsumer).toBe(pkConsumer);
	const found = await paola.ask("GET /fidelity/check_pk");
	expect(found.body).toEqual({ fidelityCardNumber });
});

test("a customer who forgot the password gets a new one by email, and can change it", async () => {
	const known = await guest.askBase("POST /password/forgotten", {
		email: GIULIA,
	});
	const unknown = await guest.askBase("POST /password/forgotten", {
		email: "nobody@calvory.example",
	});
	// Status and body are the same for both, so the answer doesn't tell whether an email has an
	// account.
	expect(known).toEqual(unknown);

	const mails = await fetch(`${sandbox.address}/_sandbox/mails`);
	const [{ to, password }] = await mails.json();
	expect(await signIn(to, password)).toHaveProperty("access_token");
	// Asking for a new password doesn't disable the old one: at this point both work.
	expect(await signIn(to, "Girasole7")).toHaveProperty("access_token");

	const change = {
		currentPassword: password,
		newPassword: "Tulipano8",
		checkNewPassword: "Tulipano8",
	};
	const wrong = { ...change, currentPassword: "Girasole8" };
	const refused = await giulia.ask("PATCH /password", wrong);
	expect(refused.body.errors).toMatchObject([{ subject: "currentPassword" }]);
	expect((await giulia.ask("PATCH /password", change)).status).toBe(200);
	expect(await signIn(to, password)).toHaveProperty("errors");
	expect(await signIn(to, "Tulipano8")).toHaveProperty("access_token");
});

test("a customer with a closed account is signed out, and reads why the sign-in fails", async () => {
	const letter = { email: GIULIA, message: "Goodbye", subjectCode: "1" };
	expect((await giulia.ask("POST /deletion", letter)).body).toEqual({});
	expect((await giulia.ask("GET")).status).toBe(401);
	const { errors } = await signIn(GIULIA, "Girasole7");
	expect(errors[0].message).toContain("closed");
});

test("a changed address keeps its id, and there is one invoice address of each kind", async () => {
	const address = {
		line1: "Via Galliera 12",
		postalCode: "40121",
		town: "Bologna",
		country: "IT",
		shippingAddress: true,
	};
	const { body: added } = await giulia.ask("POST /addresses", address);
	// Keeps the id from the answer, so the comparison with the address book below also fails if
	// the change gave the address another id.
	const moved = { ...added, line1: "Via Galliera 14" };
	await giulia.ask(`PATCH /addresses/${added.id}`, moved);
	const book = await giulia.ask("GET /addresses");
	expect(book.body.addresses).toContainEqual(moved);
	await giulia.ask(`DELETE /addresses/${added.id}`);
	const after = await giulia.ask("GET /addresses");
	expect(after.body.addresses).not.toContainEqual(moved);

	// Four digits are too few for an Italian postal code. The billing type is refused because
	// Giulia already has a private invoice address.
	const { status, body } = await giulia.ask("POST /addresses", {
		...address,
		postalCode: "4012",
		billingAddress: true,
		customerBillingType: "PRIVATE",
	});
	expect(status).toBe(400);
	expect(body.errors).toMatchObject([
		{ subject: "postalCode" },
		{ subject: "customerBillingType" },
	]);
});

test("saved cards are masked, and one is the favourite", async () => {
	const card = {
		nameOnCard: "Giulia",
		surnameOnCard: "Ferri",
		cardNumber: "4000056655665556",
		expiryMonth: "4",
		expiryYear: "2040",
		cardTypeCode: "001",
		issueNumber: "123",
	};
	// The last two digits are swapped. In the Luhn check the pair then adds 3 + 5 = 8 instead of 1
	// + 6 = 7, so the total is 51, not 50, and no longer a multiple of ten.
	const typo = { ...card, cardNumber: "4000056655665565" };
	expect((await giulia.ask("POST /creditcard", typo)).status).toBe(400);
	await giulia.ask("POST /creditcard", card);
	const { body } = await giulia.ask("GET /creditcard");
	const { cardPk, ...saved } = body.cards.at(-1);
	expect(saved.cardNumber).toBe("************5556");
	expect(saved).not.toHaveProperty("issueNumber");

	await giulia.ask(`PATCH /creditcard/${cardPk}`, { favorite: true });
	await giulia.ask("PATCH /creditcard/fastcheckout", { fastCheckout: null });
	const changed = await giulia.ask("GET /creditcard");
	expect(changed.body.defaultCard).toMatchObject({ cardPk, favorite: true });
	// The card with the typo left nothing behind: the card that Giulia had before and the new one
	// make two.
	expect(changed.body.cards).toHaveLength(2);
	expect(changed.body).not.toHaveProperty("userFastCheckout");
});

test("the interests and the occupation of a customer are in the lists of choices", async () => {
	const ids = async (list: string) => {
		const { body } = await guest.askBase(`GET /${list}`);
		return body[list].map(({ id }: { id: string }) => id);
	};
	const { user } = (await giulia.ask("GET")).body;
	// Order and extra choices don't matter: each interest of the customer must be among the ids.
	expect(await ids("interests")).toEqual(
		expect.arrayContaining(user.interests),
	);
	expect(await ids("occupations")).toContain(user.occupation);
	const { stores } = (await guest.askBase("GET /stores")).body;
	const storeIds = stores.map(({ storeId }: { storeId: string }) => storeId);
	expect(storeIds).toEqual(expect.arrayContaining(user.favouriteStoreCodeList));
	const { provinces } = (await guest.askBase("GET /provinces")).body;
	expect(provinces).toContainEqual(
		expect.objectContaining({ code: user.province }),
	);
});
