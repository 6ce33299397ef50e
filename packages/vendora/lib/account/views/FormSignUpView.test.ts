/*
 * Runs the sign-up form in a real browser, against the services that `useApp` provides. Most tests
 * open the whole sign-up page through `open`, fill it in by label and then look at the visible
 * fields, the marked faults or the body of the last request. The last test puts the form on a bare
 * page instead, to try options directly. The mocks `raised` and `closed` are shared, so they are
 * cleared before each test.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { create } from "classbin";
import { utils } from "vendora";
import { beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { nextTap } from "../../../../../tests/support/nextTap";
import { openScreen } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import CorePage from "../../core/views/CorePage";
import type FormSignUpView from "./FormSignUpView";

const shop = useApp({ restart: true, views: true });
/**
 * Receives the payloads of both "error" and "analytics" events from the shared `pubsub`.
 */
const raised = vi.fn();
/**
 * Stands for a finished registration: the closing of the screen, or the "signup" event in the last
 * test.
 */
const closed = vi.fn();

beforeEach(async () => {
	// The mocks outlive a single test, and `toHaveBeenCalledOnce` would otherwise count the calls
	// of earlier ones.
	vi.clearAllMocks();
	context.pubsub.on("error analytics", raised);
	// Requests made while starting are dropped, so that the last recorded call belongs to the test
	// itself.
	await shop.forgetCalls();
});

async function open(country = "it", step = 0): Promise<FormSignUpView> {
	// The country has to be set before the page is created, because the form reads it when it
	// first draws its stage.
	utils.setCountryCode(country);
	const state = openScreen();
	state.on("close", closed);
	const signUp = create("SignUpPage", { state });
	context.viewstack.pushView(signUp);
	await expect
		.element(page.getByLabelText("Name", { exact: true }))
		.toBeVisible();
	const form = signUp.getSubView<FormSignUpView>("form");
	if (!form) throw new Error("The page has no form");
	// Assigning `step` doesn't redraw anything. The new step shows its effect with the next answer
	// to the card question.
	form.step = step;
	return form;
}

const answer = (text: string) =>
	page
		.getByRole("radiogroup", { name: /Fidelity Card/ })
		.getByText(text, { exact: true })
		.click();
const press = (name: string) => page.getByRole("button", { name }).click();

/** The visible fields and buttons. */
function readParts(form: FormSignUpView): string {
	// Fields give their `data-field` name and buttons their text, in the order of the document.
	const shown = [...form.$("[data-field], .block-button")]
		.filter((element) => element.checkVisibility())
		.map(({ dataset, textContent }) => dataset.field ?? textContent);
	// Several elements can carry the same field name, as in a group of radio buttons, so the `Set`
	// keeps the first of each.
	return [...new Set(shown)].join(" ").trim();
}

/**
 * The names stand in the order in which the form shows them, because the tests compare the whole
 * line of text.
 */
const MORE = "email mobilePhone birthDate password passwordConfirmation";
const REST = "previousOrder privacy newsletterProfiling newsletter";

/**
 * The fields below the names. They depend on the country, on how far the check of the loyalty
 * card has come, and on the answer whether the customer has a card.
 */
test.each<[string, number, string | null, string]>([
	["it", 0, null, "fidelityAsk"],
	["it", 0, "Yes", "fidelityAsk fidelityCardNumber Continue"],
	[
		"it",
		0,
		"No",
		`fidelityAsk ${MORE} fidelityServiceSubscription ${REST} Create your account`,
	],
	["it", 1, null, "fidelityAsk"],
	["it", 1, "Yes", "fidelityAsk fidelityCardNumber email mobilePhone Continue"],
	[
		"it",
		1,
		"No",
		`fidelityAsk ${MORE} fidelityServiceSubscription ${REST} Create your account`,
	],
	["it", 2, "Yes", `fidelityCardNumber ${MORE} ${REST} Create your account`],
	["de", 0, null, `${MORE} ${REST} Create your account`],
])("in %s, at step %i, the answer %s shows %s", async (...row) => {
	const [country, step, reply, parts] = row;
	const form = await open(country, step);
	// `null` means that the question is left unanswered, or, for "de", that it isn't asked at all.
	if (reply) await answer(reply);
	const shown = () => readParts(form);
	// The check is repeated until it fits, since the form may still be changing after the answer.
	await expect.poll(shown).toBe(`firstName lastName ${parts}`);
});

const type = (label: string, text: string) =>
	page.getByLabelText(label, { exact: true }).fill(text);
const tick = (name: string) => page.getByRole("checkbox", { name }).click();
const consent = (name: RegExp, text: string) =>
	page
		.getByRole("radiogroup", { name })
		.getByText(text, { exact: true })
		.click();

/** Fills in the fields that all forms have. */
async function complete(email: string): Promise<void> {
	await type("Email", email);
	await type("Mobile phone number", "+39 347 555 0142");
	await type("Birth date (optional)", "1990-05-17");
	await type("Password", "Benvenuta1");
	await type("Repeat password", "Benvenuta1");
	// The tick must come before the two answers: the consents are locked until then.
	await tick("I have read the");
	// Question a) is sent as `newsletterProfiling` and b) as `newsletter`. The different answers
	// would reveal a mix-up of the two.
	await consent(/^a\)/, "Yes");
	await consent(/^b\)/, "No");
}

test("a card that was checked successfully doesn't open the keyboard", async () => {
	await open();
	await type("Name", "Elena");
	await type("Surname", "Sartori");
	await answer("Yes");
	await type("Fidelity Card number", "2049381762013");
	const onFocus = vi.fn();
	const number = page.getByLabelText("Fidelity Card number").element();
	// Typing the number has focused the field already, so the listener is added afterwards and
	// hears only what follows "Continue".
	number.addEventListener("focus", onFocus);
	await press("Continue");
	const email = page.getByLabelText("Email", { exact: true });
	// The email field appears once the check has succeeded, so waiting for it makes sure that the
	// check is over.
	await expect.element(email).toBeVisible();
	expect(onFocus).not.toHaveBeenCalled();
});

test("only what can be answered is at fault, and screen readers tell it once", async () => {
	const form = await open("de");
	const live = () => form.$("[aria-live], [role=alert], [role=status]").text();
	// The text of the live regions is kept from before the faults, to prove later that marking
	// fields adds no second announcement.
	const before = live();
	const faults = () =>
		form
			.$("[data-field][aria-invalid]")
			.get()
			.map(({ dataset }) => dataset.field);
	await press("Create your account");
	// The consents stand below the privacy box but are still locked, and `invalidateField` passes
	// over locked fields. So the box is the last one marked.
	expect(faults().at(-1)).toBe("privacy");
	expect(live()).toBe(before);
	// The tick unlocks the consents, so from now on a missing answer can be marked.
	await tick("I have read the");
	await nextTap();
	await press("Create your account");
	expect(faults()).toContain("newsletterProfiling");
	expect(faults()).not.toContain("newsletter");
});

/**
 * The values sent when no new card is ordered. Ways with an existing card spread them and add the
 * card's own data.
 */
const NO_CARD = {
	fidelityServiceSubscription: false,
	newFidelityCard: false,
	notFidelityService: true,
};

/**
 * One way through the form. The test types the name, runs `begin`, fills in the common fields,
 * runs `end` and sends.
 */
interface Way {
	/**
	 * Left out, it falls back to the default of `open`, which is "it".
	 */
	country?: string;
	name: [string, string];
	/** The first steps, before the form asks for the email address. */
	begin?(): Promise<void>;
	/** The last steps before the form is sent. */
	end?(): Promise<void>;
	/**
	 * Only what differs between the ways. It is spread last over the common body, so its values
	 * win.
	 */
	sends: object;
}

const ways: Record<string, Way> = {
	"without a card, after typing the number of one": {
		name: ["Anna", "Riva"],
		// The typed number must not be sent once the answer is "No". The test compares the whole
		// body, so a leftover number would fail it.
		async begin() {
			await answer("Yes");
			await type("Fidelity Card number", "2049381762013");
			await answer("No");
		},
		sends: NO_CARD,
	},
	"with a new card": {
		name: ["Bice", "Riva"],
		begin: () => answer("No"),
		end: () => tick("I want to accumulate points"),
		sends: {
			fidelityServiceSubscription: true,
			newFidelityCard: true,
			notFidelityService: false,
		},
	},
	"with a card from a store, after ordering a new one": {
		name: ["Elena", "Sartori"],
		// Ticks the box for a new card and then changes the answer to "Yes". The order must be
		// gone from the request, which `NO_CARD` checks.
		async begin() {
			await answer("No");
			await tick("I want to accumulate points");
			await answer("Yes");
			// The spaces are deliberate: "2049 3817 62013 " has to arrive as "2049381762013".
			await type("Fidelity Card number", "2049 3817 62013 ");
			await press("Continue");
		},
		sends: {
			...NO_CARD,
			pkConsumer: "12604417",
			fidelityCardNumber: "2049381762013",
		},
	},
	"with a card under the maiden name": {
		name: ["Paola", "Neri"],
		// The first "Continue" finds that the name doesn't fit the card, the second proves the
		// owner with a phone number. `complete` then types a different number into the same field,
		// and that one is registered.
		async begin() {
			await answer("Yes");
			await type("Fidelity Card number", "2049381763188");
			await press("Continue");
			// The word "or" belongs to the stage after a mismatch, so seeing it means that the
			// first check has been answered.
			await expect.element(page.getByText("or", { exact: true })).toBeVisible();
			await type("Mobile phone number", "349 555 0171");
			await nextTap();
			await press("Continue");
		},
		sends: {
			...NO_CARD,
			pkConsumer: "12604982",
			fidelityCardNumber: "2049381763188",
		},
	},
	"where there are no cards": {
		country: "de",
		name: ["Greta", "Lang"],
		sends: NO_CARD,
	},
};

test.each(Object.entries(ways))(
	"a customer registers %s",
	async (_way, { country, name, begin, end, sends }) => {
		await open(country);
		await type("Name", name[0]);
		await type("Surname", name[1]);
		await begin?.();
		// Every way has another name and so another address, which keeps one registration from
		// colliding with the next.
		const email = `${name.join(".").toLowerCase()}@calvory.example`;
		await complete(email);
		await end?.();
		await press("Create your account");
		// The screen closes only after the service has answered, so the request is surely recorded
		// by then.
		await vi.waitFor(() => expect(closed).toHaveBeenCalledOnce());

		const { body } = (await shop.calls()).at(-1) ?? {};
		// `toEqual` covers the whole body, so an unexpected extra value fails the test too. The
		// date typed as "1990-05-17" is sent as midnight UTC.
		expect(body).toEqual({
			email,
			firstName: name[0],
			lastName: name[1],
			mobilePhone: "+39 347 555 0142",
			birthDate: "1990-05-17T00:00:00Z",
			password: "Benvenuta1",
			previousOrder: "",
			privacy: true,
			flagProfilation: false,
			newsletterProfiling: true,
			newsletter: false,
			...sends,
		});
		const { notFidelityService: fidelityService } = Object(sends);
		expect(raised).toHaveBeenCalledWith("signup_action", { fidelityService });
		// Registering alone doesn't log the customer in.
		expect(context.auth.isLoggedIn()).toBe(false);
	},
);

test("customers who have an account already read so, also when they type its password", async () => {
	await open("de");
	await type("Name", "Marta");
	await type("Surname", "Rinaldi");
	await complete("marta.rinaldi@calvory.example");
	await press("Create your account");
	const fault = page.getByText("There is already an account");
	// Waiting for the message first gives the check below its meaning: the service has answered,
	// and the screen is still open.
	await expect.element(fault).toBeVisible();
	expect(closed).not.toHaveBeenCalled();
});

/** The options of a form, the fields that it shows, and the values that it sends. */
test.each<[string, object, string, object]>([
	[
		"fewer",
		{
			fidelityAsk: false,
			fidelityServiceSubscription: false,
			birthDate: false,
			passwordConfirmation: false,
			previousOrders: false,
			dataTreatment: false,
		},
		"email mobilePhone password privacy Create your account",
		{ newsletterProfiling: false, newsletter: false, previousOrder: "" },
	],
	[
		"more",
		{
			fidelityAsk: false,
			emailConfirmation: true,
			fiscalCode: true,
			newsletterCheckbox: true,
			newsletterComfortCheckbox: true,
			newsletterSMSCheckbox: true,
			applePay: true,
		},
		`email emailConfirmation mobilePhone flagNewsletterSMS birthDate password passwordConfirmation fiscalCode fidelityServiceSubscription ${REST}`,
		{
			fiscalCode: "LNGGRT90E57Z112K",
			flagNewsletter: false,
			flagNewsletterComfort: false,
			flagNewsletterSMS: true,
		},
	],
])(
	"a form with %s fields sends their values",
	async (name, options, asked, sends) => {
		utils.setCountryCode("it");
		const screen = new CorePage({ state: openScreen() });
		context.viewstack.pushView(screen);
		const model = create("SignUp");
		const form = create("FormSignUpView", { model, ...options });
		screen.showSubView("form", form, screen.cache.content);
		// There is no sign-up page around the form here that could close, so the form's own event
		// is watched.
		form.on("signup", closed);
		await expect.element(page.getByLabelText("Surname")).toBeVisible();
		expect(readParts(form)).toBe(`firstName lastName ${asked}`);

		// Holds values for both forms. `findField` finds nothing for a field that a form lacks,
		// and setting a value on an empty result has no effect.
		const values = {
			firstName: "Greta",
			lastName: "Lang",
			email: `greta.${name}@calvory.example`,
			mobilePhone: "347 555 0142",
			password: "Benvenuta1",
			passwordConfirmation: "Benvenuta1",
			fiscalCode: "LNGGRT90E57Z112K",
		};
		for (const [field, value] of Object.entries(values))
			form.findField(field).val(value);
		// Does nothing in the form with fewer fields, which has no such box.
		form.findField("flagNewsletterSMS").trigger("click");
		await tick("I have read the");
		// The two questions exist only where the consents are shown, and waiting for them
		// elsewhere would fail the test.
		if (asked.includes(REST))
			for (const question of [/^a\)/, /^b\)/]) await consent(question, "No");
		await press("Create your account");
		await vi.waitFor(() => expect(closed).toHaveBeenCalledOnce());
		// `toMatchObject` compares the listed values only, since the common ones are covered by
		// the test above.
		expect((await shop.calls()).at(-1)?.body).toMatchObject(sends);
	},
);
