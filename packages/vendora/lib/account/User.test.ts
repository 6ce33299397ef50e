/*
 * Tests User together with UsersController against the shop that useApp provides. A typical test
 * reads the record with fetchUser, lets the shop misbehave for one path, and then checks the
 * record or the calls that the shop received. Before each test the context's user and the recorded
 * calls are cleared, so that no test builds on an earlier one. The tests of stores, ages and
 * validation work on new records without a request of their own.
 */
import context from "ambientbox";
import { beforeEach, expect, test, vi } from "vitest";
import { useApp } from "../../../../tests/support/useApp";
import User from "./User";
import UsersController from "./UsersController";

const EMAIL = "giulia.ferri@calvory.example";

const shop = useApp({ restart: true, customer: true });

beforeEach(async () => {
	// Without a user in the context, every test reads the record for the first time.
	context.user = undefined;
	await shop.forgetCalls();
});

/**
 * Turns the callback into a promise. An answer with neither an error nor a user also counts as a
 * failure.
 */
function fetchUser(): Promise<User> {
	return new Promise((resolve, reject) =>
		UsersController.fetchUser(context, EMAIL, (error, user) =>
			error || !user ? reject(error) : resolve(user),
		),
	);
}

test("reading a customer also reads card, addresses and consents, without waiting for them", async () => {
	// A delay of a minute keeps the addresses under way when fetchUser resolves, so fetching is
	// still true below.
	await shop.misbehave({ path: "/addresses", delayMs: 60_000 });
	// A failure in one of the additional reads must not make the customer's own read fail.
	await shop.misbehave({ path: "/returnreasons", status: 500 });
	const user = await fetchUser();
	expect(user.id).toBe("10482233");
	expect(user.addresses.fetching).toBe(true);
	await shop.behave();
	await vi.waitFor(() => {
		expect(user.fidelityCard.get("code")).toBe("2049381755206");
		expect(user.addresses.pluck("label")).toContain("Casa");
		expect(user.privacy.hasProfilation()).toBe(true);
	});
	// The card's code is left out until the card is known to belong to the customer, so this has
	// to follow the wait above.
	expect(user.toAnalytics()).toMatchObject({ fidelity_card: "2049381755206" });
	const calls = await shop.calls();
	const check = calls.find(({ path }) => path.endsWith("/check_pk"));
	expect(check?.query).toMatchObject({ pk_consumer: "10482233" });
});

test("a record that can't be read gives the shop's own error", async () => {
	const body = { errors: [{ message: "Not today" }] };
	await shop.misbehave({ path: `/users/${EMAIL}`, status: 403, body });
	const failure = { status: 403, responseJSON: body };
	await expect(fetchUser()).rejects.toMatchObject(failure);
	// The additional reads start in the success handler of User.fetch, so a failed read leaves
	// just its own call.
	expect(await shop.calls()).toHaveLength(1);
});

test("only changes are sent, and a message of thanks doesn't get into the record", async () => {
	const user = await fetchUser();
	const save = (...args: Parameters<User["save"]>) =>
		new Promise((success, error) =>
			user.save(args[0], { ...args[1], success, error }),
		);
	await shop.forgetCalls();
	await save({ newsletterComfort: true }, { validate: false });
	await shop.misbehave({ path: "/newsletter", body: '"Grazie!"' });
	const subscription = { email: EMAIL, newsletter: true };
	const customAction = User.USER_ACTION_NEWSLETTER;
	await save(subscription, { validate: false, customAction });
	// Reads of the customer's card, addresses and consents may still be arriving, so only the
	// writes are compared.
	const calls = (await shop.calls()).filter(({ method }) => method !== "GET");
	// The first save is a PATCH because User.save sets patch. The second has a customAction with
	// an endpoint, so User.sync turns it into a create, which is sent as a POST.
	expect(calls.map(({ method, body }) => [method, body])).toEqual([
		["PATCH", { newsletterComfort: true }],
		["POST", subscription],
	]);
	expect(Object.keys(user.attributes)).not.toContain("Grazie!");
	// The answer to the subscription isn't a whole record, so a value that it lacks must stay.
	expect(user.get("newsletterComfort")).toBe(true);
});

test("a change is saved although the shop's answer is empty", async () => {
	const user = await fetchUser();
	await shop.misbehave({ path: `/users/${EMAIL}`, status: 204 });
	const phoneNumber = "0221";
	await new Promise((success, error) =>
		user.save({ phoneNumber }, { validate: false, success, error }),
	);
	expect(user.get("phoneNumber")).toBe(phoneNumber);
});

test("a value that was removed on another device is removed here, too", async () => {
	// With the record in the context, the next read is a repeated one, and its answer lacks most
	// of the values read here.
	context.user = await fetchUser();
	const user = { PKConsumer: "10482233", email: EMAIL, firstName: "Giulia" };
	await shop.misbehave({ path: `/users/${EMAIL}`, body: { user } });
	const { attributes } = await fetchUser();
	// The round trip through JSON drops keys that are undefined, so a removed value may be absent
	// or undefined.
	expect(JSON.parse(JSON.stringify(attributes))).toEqual(user);
});

test("an answer without content doesn't empty the customer's record", async () => {
	context.user = await fetchUser();
	// The answer has none of the names in User's contentNames, so it must count as a failure and
	// not as a record whose values were all removed.
	await shop.misbehave({ path: `/users/${EMAIL}`, body: {} });
	await expect(fetchUser()).rejects.toBeDefined();
	expect(context.user.get("firstName")).toBe("Giulia");
});

test("editing a copy doesn't change the customer's record", async () => {
	const user = await fetchUser();
	const copy = user.clone();
	// The interests are an array. With a shallow copy both records would share it, and the push
	// would show in the original.
	copy.get("interests")?.push("sport");
	expect(user.get("interests")).not.toContain("sport");
	expect(copy.addresses).not.toBe(user.addresses);
});

test("favourite stores are known by their ids, however they are written", () => {
	const favouriteStoreCodeList = ["1024", { code: "1030", name: "1030" }];
	const user = new User({ favouriteStoreCodeList });
	expect(user.getFavouriteStores()).toEqual(["1024", "1030"]);
});

test.each([
	["2000-01-01T00:00:00+0000", 26],
	["2000-12-31", 25],
	["yesterday", 0],
	[undefined, 0],
	[null, 0],
])("the birth date %s gives the age %i", (birthDate, age) => {
	// Months count from 0, so today is 1 June 2026. The birthday of 1 January has passed, which
	// gives 26. That of 31 December is still to come, which gives 25.
	vi.useFakeTimers({ toFake: ["Date"], now: new Date(2026, 5, 1) });
	expect(new User({ birthDate }).getAge()).toBe(age);
	vi.useRealTimers();
});

const { USER_ACTION_NEWSLETTER, USER_ACTION_PAYMENT_OPTIONS } = User;

// The expected fields follow the order of the checks. A birth date may be missing, but "soon"
// isn't a date. For usePaypalToken false is an answer, and only a missing value is a fault.
test.each([
	[{}, undefined, ["firstName", "lastName", "mobilePhone"]],
	[
		{ firstName: "G", lastName: "F", mobilePhone: "3", birthDate: "soon" },
		undefined,
		["birthDate"],
	],
	[{ email: "giulia@" }, USER_ACTION_NEWSLETTER, ["privacy", "email"]],
	[{ usePaypalToken: false }, USER_ACTION_PAYMENT_OPTIONS, []],
	[{}, USER_ACTION_PAYMENT_OPTIONS, ["usePaypalToken"]],
])("%j, to be saved as %s, lacks %j", (attributes, action, fields) => {
	const faults = new User().validate(attributes, { action }) ?? [];
	expect(faults.map(({ field }) => field)).toEqual(fields);
});
