/*
 * Drives the account forms in a real browser while the shop is told to refuse, drop, lose, double
 * or delay a request. The table of forms hides their differences: a test opens a form, changes a
 * value, arranges a mishap, sends, and then compares the field, the app's record and the shop's.
 * The signed-in customer, the passwords tried so far, the counter and the error spy are shared by
 * the tests, which also leave their changes at the shop. So the setup before a test restores the
 * session and clears the spy and the request log, but not the saved values.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { create } from "classbin";
import type { BaseView } from "paneworks";
import { utils } from "vendora";
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import type { Mishap } from "../../../../sandbox/http/mishaps";
import { bareAnswers } from "../../../../tests/support/bareAnswers";
import { doubleTap } from "../../../../tests/support/doubleTap";
import { gatewayMishaps } from "../../../../tests/support/gatewayMishaps";
import { openScreen, signIn } from "../../../../tests/support/services";
import { useApp } from "../../../../tests/support/useApp";
import User from "./User";
import UserPrivacy from "./UserPrivacy";

const GIULIA = "giulia.ferri@calvory.example";
/** Another customer of the same phone. */
const MARTA = ["marta.rinaldi@calvory.example", "Benvenuta1"] as const;

/** How late an answer comes: another customer has signed in by then. */
const LATE_MS = 200;

interface Form {
	/** The request that it sends, and a field that the shop can turn down. */
	request: { method: string; path: string };
	subject: string;
	button: string;
	open(): BaseView;
	/** Types a new value into the form, and returns it. The number makes the value unique. */
	change(number: number): Promise<unknown>;
	/** The value in the form, the one that the app knows, and the one at the shop. */
	read(): unknown;
	known?(): unknown;
	atShop(): Promise<unknown>;
	/**
	 * Whether the app tries to sign in with the new password to find out if the request was
	 * accepted.
	 */
	checksPassword?: boolean;
}

const shop = useApp({ views: true, country: {} });
let user: User;
/** All passwords that the customer has had or asked for, the newest first. */
const passwords = ["Girasole7"];
/**
 * Goes up before each test, so a test types something that the earlier ones haven't saved: the
 * third one types "Giulia 3" or "Girasole30".
 */
let count = 0;
const raised = vi.fn();

beforeAll(() => {
	// The app shows no toast for a request that it has cancelled itself.
	context.pubsub.on("error", (error) => {
		if (!utils.isCancelled(error)) raised(error);
	});
	context.auth.on("login", () => context.pubsub.trigger("auth:login"));
	context.auth.on("logout", () => context.pubsub.trigger("auth:logout"));
});

beforeEach(async () => {
	// Some tests end with nobody or another customer signed in. Which password is valid then
	// depends on the changes that got through, so it is looked up instead of assumed.
	if (context.auth.userId !== GIULIA) {
		context.auth.logout();
		user = await signIn(GIULIA, await findPassword());
		// The consents form copies the attributes of this record and flips its value, so a test
		// must not start before it was read.
		await vi.waitFor(() => expect(user.privacy.fetched).toBe(true));
	}
	count += 1;
	raised.mockClear();
	// Signing in makes requests too. Dropping the log here lets the counts below cover the current
	// test alone.
	await shop.forgetCalls();
});

/**
 * Without `exact`, a label also matches as part of a longer one, so "Name" could find more than
 * one field.
 */
const field = (label: string) => page.getByLabelText(label, { exact: true });
const textIn = (label: string) =>
	(field(label).element() as HTMLInputElement).value;

/** Reads the record from the shop, as another device would. */
function fetch<T extends User | UserPrivacy>(record: T): Promise<T> {
	return new Promise((success, error) =>
		record.fetch({ success: () => success(record), error }),
	);
}

const opensAccount = (email: string, candidate: string) =>
	new Promise<boolean>((resolve) =>
		context.auth.checkPassword(
			{ username: email, password: candidate },
			resolve,
		),
	);

async function findPassword(): Promise<string> {
	// Typed passwords are added before they are sent, so the first in the list may have been
	// refused. After a refused "Girasole20", for example, the search goes on to the older ones
	// until one opens the account.
	for (const password of passwords)
		if (await opensAccount(GIULIA, password)) return password;
	throw new Error("None of the known passwords opens the account");
}

/**
 * The form edits a clone, so typing leaves `user` as it was until a save succeeds. That is why
 * `known` can be compared with the shop even while a changed value stands in the form.
 */
const copyOf = () => ({
	state: openScreen(),
	animated: false,
	model: user.clone(),
	originalModel: user,
});

const forms: Record<string, Form> = {
	"the name": {
		request: { method: "PATCH", path: GIULIA },
		subject: "firstName",
		button: "Save",
		open: () => create("PersonalInfoPage", copyOf()),
		async change(number) {
			await field("Name").fill(`Giulia ${number}`);
			return `Giulia ${number}`;
		},
		read: () => textIn("Name"),
		known: () => user.get("firstName"),
		// A new record holds nothing but the email, so the name can only come from the shop's
		// answer and not from the app's memory.
		atShop: async () =>
			(await fetch(new User({ email: GIULIA }))).get("firstName"),
	},
	"the password": {
		request: { method: "PATCH", path: "/password" },
		subject: "newPassword",
		button: "Confirm",
		open: () =>
			create("ChangePasswordPage", {
				...copyOf(),
				model: user.makeNewPassword(),
			}),
		async change(number) {
			// Eight letters with a capital, followed by digits, meet the rule for strong
			// passwords. The final 0 also keeps the number 7 from giving "Girasole7", the password
			// that the customer starts with.
			const next = `Girasole${number}0`;
			await field("Current password").fill(await findPassword());
			await field("New password").fill(next);
			await field("Confirm password").fill(next);
			// Noted before the request goes out, because the shop may accept the password even if
			// its answer is lost.
			passwords.unshift(next);
			return next;
		},
		read: () => textIn("New password"),
		atShop: findPassword,
		checksPassword: true,
	},
	"the consents": {
		request: { method: "PATCH", path: "/privacy" },
		subject: "qz-profiled",
		button: "Apply",
		open() {
			const { privacy: originalModel } = user;
			// A separate record with copied attributes takes the place of the cloned user from
			// `copyOf`, so the choice doesn't touch `user.privacy` before it is saved.
			const model = new UserPrivacy({ ...originalModel.attributes });
			return create("UserPrivacyPage", { ...copyOf(), model, originalModel });
		},
		async change() {
			// Picks the opposite of the current consent, so that there is a change to save
			// whatever the earlier tests left behind.
			const isAllowed = !user.privacy.hasProfilation();
			const title = page.getByRole("button", { name: "Calvory" });
			await title.click();
			await page
				.getByRole("radiogroup", { name: /^a\)/ })
				.getByText(isAllowed ? "Yes" : "No")
				.first()
				.click();
			return isAllowed;
		},
		read: () =>
			page
				.getByRole("radio", { name: "Yes" })
				.first()
				.element()
				.matches(":checked"),
		known: () => user.privacy.hasProfilation(),
		atShop: async () => (await fetch(new UserPrivacy())).hasProfilation(),
	},
	"the PayPal option": {
		request: { method: "PATCH", path: GIULIA },
		subject: "usePaypalToken",
		button: "Save",
		open: () => create("PayPalOptionsPage", copyOf()),
		async change() {
			await page.getByRole("switch").click();
			// The tap changes the page's clone only, so `user` still has the old value here and
			// its opposite is what the form now shows.
			return !user.get("usePaypalToken");
		},
		read: isSwitchOn,
		known: () => user.get("usePaypalToken"),
		atShop: async () =>
			(await fetch(new User({ email: GIULIA }))).get("usePaypalToken"),
	},
	"a new account": {
		request: { method: "POST", path: "/users" },
		subject: "email",
		button: "Create your account",
		open() {
			// Registration starts signed out, which is why the setup before the next test has to
			// sign the first customer in again.
			context.auth.logout();
			openScreen();
			return create("SignInModal", { subPage: "SignUpPage" });
		},
		async change(number) {
			const email = `anna${number}@calvory.example`;
			await page.getByText("No", { exact: true }).first().click();
			const values = {
				firstName: "Anna",
				lastName: "Riva",
				email,
				mobilePhone: "347 555 0142",
				password: "Benvenuta1",
				passwordConfirmation: "Benvenuta1",
			};
			for (const [name, value] of Object.entries(values)) type(name, value);
			await page.getByRole("checkbox", { name: "I have read" }).click();
			for (const name of [/^a\)/, /^b\)/])
				await page
					.getByRole("radiogroup", { name })
					.getByText("No", { exact: true })
					.click();
			return email;
		},
		read: () => textIn("Email"),
		// There is no record to read without signing in, so the account counts as present if its
		// password opens it. `count` is the number that `change` got in the same test, so both
		// build the same email.
		async atShop() {
			const email = `anna${count}@calvory.example`;
			return (await opensAccount(email, "Benvenuta1")) ? email : undefined;
		},
		checksPassword: true,
	},
};

function isSwitchOn(): boolean {
	return page.getByRole("switch").first().element().ariaChecked === "true";
}

function type(name: string, value: string): void {
	const input = document.querySelector<HTMLInputElement>(
		`.signup-form [data-field="${name}"]`,
	);
	if (!input) throw new Error(`There is no field ${name}`);
	input.value = value;
	// Setting `value` from a script fires no event, so the form would not notice the text. The
	// event bubbles to reach listeners on parent elements as well.
	input.dispatchEvent(new Event("input", { bubbles: true }));
}

const refuse = (error: object): Mishap => ({
	status: 400,
	body: { errors: [{ type: "ValidationError", reason: "invalid", ...error }] },
});

/** After each of these the customer reads an error, and the typed value is still there. */
const refusals: ((form: Form) => Mishap)[] = [
	({ subject }) => refuse({ subject, message: "Not like this" }),
	() => refuse({ message: "Not today" }),
	() => ({ status: 500 }),
	() => ({ drop: true }),
];

async function open(form: Form) {
	const view = form.open();
	context.viewstack.pushView(view);
	const send = page.getByRole("button", {
		name: form.button,
		includeHidden: true,
	});
	// Waits until the button exists, even if it is still hidden from assistive technology, so the
	// steps after it find a rendered form.
	await expect.element(send).toBeInTheDocument();
	return view;
}

const button = ({ button: name }: Form) => page.getByRole("button", { name });

/**
 * Does the same as a tap on the button. The button itself would ignore a second tap for half a
 * second.
 */
async function send(view: BaseView, form: Form): Promise<void> {
	const edited = view.getSubView("form");
	// A view without a subview named "form" gets a real tap instead.
	if (edited) edited.trigger("save");
	else await button(form).click();
}

const isGone = (view: BaseView) =>
	vi.waitFor(() => expect(view.isDestroyed()).toBe(true));

/** Checks that the app and the shop have the same value. */
async function expectTruth(form: Form, wanted?: unknown): Promise<void> {
	// Repeats both reads until they agree, since the app may still be reading its record again
	// after a failure. A wanted value of undefined, as for an account that doesn't exist yet, is
	// not compared.
	await vi.waitFor(async () => {
		const truth = await form.atShop();
		if (form.known) expect(form.known()).toEqual(truth);
		if (wanted !== undefined) expect(truth).toBe(wanted);
	});
}

test.each(Object.entries(forms))(
	"%s: a typed value stays until the shop has saved it once",
	async (_name, form) => {
		const view = await open(form);
		const before = await form.atShop();
		const wanted = await form.change(count);
		// The same form goes through the four refusals in turn without being typed into again.
		// Clearing the spy at the end of a round is what lets the next one expect exactly one
		// error.
		for (const createMishap of refusals) {
			await shop.misbehave({ ...form.request, ...createMishap(form) });
			await send(view, form);
			await vi.waitFor(() => expect(raised).toHaveBeenCalledOnce());
			expect(form.read()).toBe(wanted);
			await expectTruth(form, before);
			raised.mockClear();
		}
		await shop.misbehave({ ...form.request, loseAnswer: true });
		await send(view, form);
		// The shop has saved the value here, but the app gets no answer. Forms that check the
		// password find this out and close by themselves. The others show one error and keep the
		// text, and a second tap closes them.
		if (!form.checksPassword) {
			await vi.waitFor(() => expect(raised).toHaveBeenCalledOnce());
			expect(form.read()).toBe(wanted);
			await expectTruth(form, wanted);
			await button(form).click();
		}
		await isGone(view);
		await expectTruth(form, wanted);
	},
);

const newAccount = forms["a new account"];

/** Requests that the shop refuses when they arrive a second time. */
const uniqueForms = Object.entries(forms).filter(
	([, form]) => form.checksPassword,
);

test.each(
	uniqueForms.flatMap(([name, form]) =>
		Object.entries(gatewayMishaps)
			// When a registration arrives twice, the shop is right to refuse the second: the account
			// exists by then.
			.filter(([, what]) => form !== newAccount || !what.arriveTwice)
			.map(([mishap, what]) => [name, mishap, form, what] as const),
	),
)("%s: after %s, the second try succeeds at the latest", async (...row) => {
	const [, , form, mishap] = row;
	const view = await open(form);
	const wanted = await form.change(count);
	await shop.misbehave({ ...form.request, ...mishap });
	await send(view, form);
	// Either ending is fine after the first try, but one must be reached before the next line
	// decides whether to send again.
	await vi.waitFor(() =>
		expect(view.isDestroyed() || raised.mock.calls.length > 0).toBe(true),
	);
	if (!view.isDestroyed()) await send(view, form);
	await isGone(view);
	await expectTruth(form, wanted);
});

test.each(
	Object.entries(forms).flatMap(([name, form]) =>
		Object.entries(bareAnswers).map(
			([answer, mishap]) => [name, answer, form, mishap] as const,
		),
	),
)("%s: %s from the shop is a success", async (...row) => {
	const [, , form, mishap] = row;
	const view = await open(form);
	const wanted = await form.change(count);
	await shop.misbehave({ ...form.request, ...mishap });
	await send(view, form);
	await isGone(view);
	expect(raised).not.toHaveBeenCalled();
	// One request shows that the app took the bare answer as a success at once, without a hidden
	// second try.
	expect(await countRequests(form)).toBe(1);
	await expectTruth(form, wanted);
});

/**
 * Compares the end of the path, so a PATCH to the customer's "/privacy" or "/password" doesn't
 * count for the forms whose path ends with the email.
 */
const countRequests = async ({ request }: Form) =>
	(await shop.calls()).filter(
		({ method, path }) =>
			method === request.method && path.endsWith(request.path),
	).length;

test.each(Object.entries(forms))(
	"%s: two taps send one request, which is repeated with a new token",
	async (_name, form) => {
		const view = await open(form);
		const wanted = await form.change(count);
		await shop.misbehave({ ...form.request, status: 401 });
		await doubleTap(button(form));
		await isGone(view);
		expect(raised).not.toHaveBeenCalled();
		// The first request is answered with 401 and then repeated, which makes two. A second tap
		// that got through would add more.
		expect(await countRequests(form)).toBe(2);
		await expectTruth(form, wanted);
	},
);

test.each(Object.entries(forms))(
	"%s: leaving the form changes nothing",
	async (_name, form) => {
		const view = await open(form);
		const before = await form.atShop();
		await form.change(count);
		context.viewstack.popView(view);
		await isGone(view);
		expect(await countRequests(form)).toBe(0);
		await expectTruth(form, before);
	},
);

test.each(Object.entries(forms))(
	"%s: a late answer doesn't reach the next customer",
	async (_name, form) => {
		const view = await open(form);
		await form.change(count);
		await shop.misbehave({ ...form.request, delayMs: LATE_MS });
		await button(form).click();
		context.auth.logout();
		const marta = await signIn(...MARTA);
		await isGone(view);
		// The view may be gone before the answer is due, so the test waits the full delay again to
		// give a late answer the chance to do harm.
		await new Promise((resolve) => setTimeout(resolve, LATE_MS));
		// Proves that the request did leave before the logout; otherwise there would be no late
		// answer to test.
		expect(await countRequests(form)).toBe(1);
		const { attributes } = await fetch(new User({ email: MARTA[0] }));
		expect(marta.attributes).toEqual(attributes);
		expect(raised).not.toHaveBeenCalled();
	},
);

test("a name typed before the session was lost is saved after the next sign-in, but never for another customer", async () => {
	const form = forms["the name"] as Form;
	for (const isSame of [true, false]) {
		const view = await open(form);
		const name = await form.change(count);
		context.auth.endSession();
		await button(form).click();
		await expect.element(page.getByPlaceholder("Password")).toBeVisible();
		if (isSame) user = await signIn(GIULIA, await findPassword());
		else await signIn(...MARTA);
		await isGone(view);
		if (isSame) await expectTruth(form, name);
		// The log isn't cleared between the rounds. The first round sends the one request, so
		// still finding one after the second means that nothing was sent for the other customer.
		expect(await countRequests(form)).toBe(1);
	}
});
