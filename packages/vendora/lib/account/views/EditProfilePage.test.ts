/*
 * Runs the account menu and the profile form in a browser, against a shop whose answers the tests
 * can delay or make fail. Before each test a customer signs in, the country becomes Italy with
 * invoice addresses, and the stores are loaded. The helpers build on each other: `openProfile`
 * goes through the menu, `save` presses the button and returns what was sent, and `change` alters
 * the stored record behind the page's back.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { StoresController, UsersController, utils } from "vendora";
import { beforeEach, expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";
import { doubleTap } from "../../../../../tests/support/doubleTap";
import { passFrames } from "../../../../../tests/support/passFrames";
import {
	enterCountry,
	openScreen,
	signIn,
} from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import User, { type UserAttributes } from "../User";

const shop = useApp({ shop: "perTest", views: true });
let user: User;

beforeEach(async () => {
	user = await signIn();
	const settings = { region: "it", address: { billing: true } };
	enterCountry(settings);
	// Waits for the stores, so that tests reading the shared collection don't race the request.
	await fetchStores();
});

const fetchStores = () =>
	new Promise<void>((resolve) =>
		StoresController.fetchStoresWithCallback(context, () => resolve()),
	);

const button = (name: string) => page.getByRole("button", { name });

async function openMenu(): Promise<void> {
	UsersController.openProfilePage(openScreen());
	await expect.element(button("Change password")).toBeVisible();
}

async function openProfile(): Promise<void> {
	await openMenu();
	await doubleTap(button("My profile"));
	// Waits for the value and not just the field, so that a test doesn't type into a form that is
	// still being filled.
	await expect
		.element(page.getByLabelText("Name", { exact: true }))
		.toHaveValue("Giulia");
}

/** Changes the record as another device would. */
function change(values: Partial<UserAttributes>): Promise<void> {
	// A separate object, so the test's own `user` doesn't get the new values until it hears from
	// the shop.
	const user = new User({
		email: "giulia.ferri@calvory.example",
		PKConsumer: "1",
	});
	return new Promise((success, error) =>
		user.save(values, { validate: false, success: () => success(), error }),
	);
}

/** Saves the form, and returns the values that the shop got. */
async function save() {
	await button("Save").click();
	// The button goes away with the page, which shows that saving is over. Reading the calls
	// sooner could miss the request.
	await expect.element(button("Save")).not.toBeInTheDocument();
	const calls = await shop.calls();
	// Takes the last one, as a test may have caused other saves before.
	return calls.findLast(({ method }) => method === "PATCH")?.body;
}

// Invoice addresses need both Italy and the billing flag: the third row has the flag but the wrong
// country. Payment options follow the region alone, so the first two rows show them.
test.each([
	["it", "it", true, true],
	["it", "it", false, false],
	["de", "eu", true, false],
])(
	"in %s (%s), with invoices %s, the menu leads to invoice addresses: %s",
	async (country, region, billing, hasInvoices) => {
		utils.setCountryCode(country);
		context.countrySettings.set({ region, address: { billing } });
		await openMenu();
		const names = page
			.getByRole("button")
			.elements()
			.filter((row) => row.checkVisibility())
			.map((row) => row.textContent);
		expect(names.includes("Billing addresses")).toBe(hasInvoices);
		expect(names.includes("Payment options")).toBe(region === "it");
	},
);

test("the menu shows a changed name, and two taps open one page", async () => {
	await openProfile();
	// A second page opened by the double tap would make the stack longer.
	expect(context.viewstack._stack).toHaveLength(2);
	await page.getByLabelText("Surname").fill("Ferri Rossi");
	await page.getByLabelText(/^Date of birth/).fill("");
	// Just the two edited fields are sent, and an emptied date goes out as "" instead of being
	// left out.
	expect(await save()).toEqual({ lastName: "Ferri Rossi", birthDate: "" });
	await expect.element(page.getByText("Giulia Ferri Rossi")).toBeVisible();
});

test("what is typed as soon as the profile shows stays", async () => {
	await openMenu();
	await button("My profile").click();
	const surname = page.getByLabelText("Surname");
	// Checks frame by frame, to write into the field as early as a customer could. If the form
	// were filled late, the text would be overwritten within the two frames that follow.
	while (!surname.query()) await passFrames(1);
	(surname.element() as HTMLInputElement).value = "Rossi";
	await passFrames(2);
	expect(surname.element()).toHaveValue("Rossi");
});

test("favourite stores change when the profile is saved, and those in other countries stay", async () => {
	// Store 9001 is in another country, so the form can't offer it but must still send it.
	context.settings.set("stores:countries", { 9001: "es" });
	await change({ favouriteStoreCodeList: ["1024", "1030", "9001"] });
	const isMine = (id: string) =>
		context.collections.stores?.get(id)?.isFavourite();
	await openProfile();
	await expect.poll(() => user.getFavouriteStores()).toContain("9001");
	await userEvent.selectOptions(page.getByLabelText(/^Your favourite/), "1001");
	await button("Remove Firenze").click();
	// The shared stores keep the old favourites until the save: 1001 is chosen and 1030 removed in
	// the form, yet the flags turn from [false, true] to [true, false] only afterwards.
	expect([isMine("1001"), isMine("1030")]).toEqual([false, true]);
	const { favouriteStoreCodeList: stores } = Object(await save());
	expect(stores).toHaveLength(3);
	for (const code of ["1001", "1024", "9001"])
		expect(stores).toContainEqual({ code, name: code });
	expect([isMine("1001"), isMine("1030")]).toEqual([true, false]);
});

test("saving the profile keeps what another device has changed meanwhile", async () => {
	await openProfile();
	await page.getByLabelText("Surname").fill("Rossi");
	// The page is already open with the older record. Sending that whole record back would undo
	// this change.
	await change({ mobilePhone: "347 555 0199" });
	await save();
	const { attributes } = user;
	expect(attributes).toMatchObject({
		lastName: "Rossi",
		mobilePhone: "347 555 0199",
	});
});

test("values whose lists can't be loaded stay as they are", async () => {
	for (const path of ["/interests", "/occupations"])
		await shop.misbehave({ path, status: 500, times: 3 });
	await openProfile();
	await page.getByLabelText("Surname").fill("Rossi");
	const sent = await save();
	// With no choices loaded, the form has nothing reliable to send, so the field must be absent
	// and not empty.
	expect(sent).not.toHaveProperty("interests");
	expect(sent).not.toHaveProperty("occupation");
});

test("a list that couldn't be loaded can be loaded again", async () => {
	// Fails the first load; the retry below then gets the list.
	await shop.misbehave({ path: "/interests", status: 500 });
	await openProfile();
	await button("Try again").click();
	await expect.element(page.getByText("Travel")).toBeInTheDocument();
	await expect.element(button("Try again")).not.toBeInTheDocument();
});

test("the profile loads the stores if they couldn't be loaded at the start", async () => {
	// Drops the stores from the setup. The failing fetch still calls back, so the profile opens
	// without them and has to load them itself.
	context.collections = {};
	await shop.misbehave({ path: "/stores", status: 500 });
	await fetchStores();
	await openProfile();
	await expect.element(button("Remove Firenze")).toBeVisible();
});

test("the form follows the record until the customer types", async () => {
	await change({ firstName: "Giuliana" });
	// Holds back the fresh record, so the page opens with the old name, "Giulia", which
	// `openProfile` waits for. Once the shop behaves again, the untouched form must move on to
	// "Giuliana".
	await shop.misbehave({ path: user.get("email"), delayMs: 60_000 });
	await openProfile();
	await shop.behave();
	const name = page.getByLabelText("Name", { exact: true });
	await expect.element(name).toHaveValue("Giuliana");
	await page.getByLabelText("Surname").fill("Rossi");
	// Typing a surname has detached the form from the record, so this newer name must not reach
	// the field.
	user.set({ firstName: "Giulietta" }).trigger("sync");
	await expect.element(name).toHaveValue("Giuliana");
});
