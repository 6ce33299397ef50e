/*
 * Sends the contact form and the request to close the account through a test shop that fails in
 * chosen ways, and checks what the customer hears and what the shop receives. `write` opens and
 * fills a form, the test then arranges the mishap and taps the send button, and `expectSent`
 * checks the outcome. Toasts are collected in `heard`, which the tests share and which is emptied
 * before each one.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { PageView, type State } from "paneworks";
import { beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import type { Mishap } from "../../../../sandbox/http/mishaps";
import { comeToRest } from "../../../../tests/support/comeToRest";
import { doubleTap } from "../../../../tests/support/doubleTap";
import { gatewayMishaps } from "../../../../tests/support/gatewayMishaps";
import { openScreen, signIn } from "../../../../tests/support/services";
import { useApp } from "../../../../tests/support/useApp";
import ContactUsController from "./ContactUsController";
import DeleteAccountController from "./DeleteAccountController";

const TEXT = "The seam of my new coat has come loose";

const field = (name: string) => page.getByRole("textbox", { name });
/**
 * A locator searches the page when it is used, so the table of forms can hold the send buttons
 * before any page exists.
 */
const button = (name: string) => page.getByRole("button", { name });

interface Form {
	open(state: State): void;
	fill(): Promise<void>;
	send: ReturnType<typeof button>;
	thanks: string;
	/** Whether it closes the account, which can't be done twice. */
	isLast?: boolean;
}

const forms: Record<string, Form> = {
	"a message": {
		open: (state) => ContactUsController.openContactUsPage(state),
		async fill() {
			// The name matches as a part of the label, so "Surname*" fits too; `first` picks the
			// field above it.
			await field("Name*").first().fill("Giulia");
			await field("Surname*").fill("Ferri");
			await field("Email*").fill("giulia@calvory.example");
			await page.getByRole("combobox").selectOptions("A product or its size");
			await field("Write your message here*").fill(TEXT);
		},
		send: button("Send message"),
		thanks: "Thank you for getting in touch",
	},
	"a request to close the account": {
		open: (state) => DeleteAccountController.openDeleteAccountPage(state),
		// The message is enough, because `DeleteAccount` checks just this text and the consent,
		// which `write` ticks.
		fill: () => field("Write your message here*").fill(TEXT),
		send: button("Send request"),
		thanks: "We have received your request",
		isLast: true,
	},
};

const shop = useApp({ shop: "perTest", views: true, customer: true });
/** The toasts. */
const heard = vi.fn();

beforeEach(() => {
	// Passes the sign-in events on to `pubsub` under their prefixed names, for listeners there.
	for (const event of ["login", "logout"])
		context.auth.on(event, () => context.pubsub.trigger(`auth:${event}`));
	// Without this, reasons from an earlier test would end the wait in `write` before the new page
	// had loaded its own.
	context.collections.contactUsReasons = undefined;
	// Drops the listeners of earlier tests first, so that `heard` gets a toast once and not once
	// per test run so far.
	context.pubsub.off("notify error");
	context.pubsub.on("notify", heard).on("error", heard);
	heard.mockClear();
});

async function write({ open, fill }: Form): Promise<void> {
	const state = openScreen();
	// Puts a page under the form, so the stack has 2 pages while the form is open and 1 after it
	// has closed.
	context.viewstack.pushView(new PageView({ state }));
	open(state);
	// The contact form can't be filled before the reasons are there to select from.
	await vi.waitFor(() =>
		expect(context.collections.contactUsReasons?.length).toBeGreaterThan(0),
	);
	await fill();
	// By script: the checkbox itself is invisible, and its drawn box can't be tapped while the page
	// moves in.
	(page.getByRole("checkbox").element() as HTMLElement).click();
}

const isThanked = ({ thanks }: Form) =>
	heard.mock.calls.some(([text]) => text === thanks);

/** Checks the toast, the messages at the shop, and who is signed in. */
async function expectSent(form: Form, times = 1): Promise<void> {
	// The toast is awaited first; the checks after it look just once and would be too early before
	// the answer.
	await vi.waitFor(() => expect(isThanked(form)).toBe(true));
	const received = await shop.letters();
	expect(received.map(({ message }) => message)).toEqual(
		Array(times).fill(expect.stringContaining(TEXT)),
	);
	expect(context.viewstack.size()).toBe(1);
	expect(context.auth.isLoggedIn()).toBe(!form.isLast);
	// A closed account must also refuse a new sign-in, which shows that the shop removed it and
	// the app didn't merely sign out.
	if (form.isLast) await expect(signIn()).rejects.toBeDefined();
}

/**
 * Without a subject the refusal concerns the message as a whole; with one it names the field at
 * fault.
 */
const refusal = (subject?: string) => ({
	status: 400,
	body: { errors: [{ type: "ValidationError", message: "Not so", subject }] },
});

interface MishapCase {
	/**
	 * Is laid over a default of method POST, so an entry that names its own method, as the one for
	 * the consents does, hits another request.
	 */
	happens: Mishap;
	/** For each of the two forms: whether the customer sees an error, and has to send it again. */
	isTold: [contact: boolean, deletion: boolean];
	/** How many messages reach the shop. A second copy does no harm. */
	messages?: number;
}

const mishaps: Record<string, MishapCase> = {
	"a field is refused": { happens: refusal("message"), isTold: [true, true] },
	"it is refused": { happens: refusal(), isTold: [true, true] },
	"no answer comes": { happens: { drop: true }, isTold: [true, false] },
	"the answer gets lost": {
		happens: { loseAnswer: true },
		isTold: [true, false],
		messages: 2,
	},
	"the shop breaks down": { happens: { status: 500 }, isTold: [true, false] },
	"the token is refused": {
		happens: { status: 401, body: {} },
		isTold: [false, false],
	},
	"the answer has no body": {
		happens: { answer: { body: "" } },
		isTold: [false, false],
	},
	"the shop knows no consents": {
		happens: { method: "GET", path: "/privacy", status: 404, times: 2 },
		isTold: [false, false],
	},
};

/**
 * Pairs each form with each mishap: 2 forms and 8 mishaps give 16 tests.
 */
const table = Object.entries(forms).flatMap(([name, form]) =>
	Object.entries(mishaps).map(
		([mishapName, mishap]) => [name, mishapName, form, mishap] as const,
	),
);

test.each(table)(
	"%s: it is sent although %s",
	async (_name, _mishapName, form, mishap) => {
		await write(form);
		// Comes after the form is filled, so that the mishap can't disturb the loading of the
		// reasons.
		await shop.misbehave({ method: "POST", ...mishap.happens });
		await form.send.click();
		const isTold = mishap.isTold[form.isLast ? 1 : 0];
		if (isTold) {
			await vi.waitFor(() => expect(heard).toHaveBeenCalled());
			// After an error the customer must still be signed in and find the text in place,
			// because the second try sends it without typing.
			expect(isThanked(form)).toBe(false);
			expect(context.auth.isLoggedIn()).toBe(true);
			await expect.element(field("Write your message here*")).toHaveValue(TEXT);
			// The form scrolls slowly to the field that was refused.
			await comeToRest();
			await form.send.click();
		}
		// An account is closed once, so its form expects one message whatever the mishap says.
		// Where `messages` is missing, the default of 1 applies.
		await expectSent(form, form.isLast ? 1 : mishap.messages);
		// Thanks must be the last toast, with no error after it.
		expect(heard.mock.lastCall).toEqual([form.thanks]);
	},
);

test.each(Object.entries(gatewayMishaps))(
	"after %s, the second try to close the account succeeds at the latest",
	async (_name, mishap) => {
		const form = forms["a request to close the account"] as Form;
		await write(form);
		await shop.misbehave({ method: "POST", ...mishap });
		await form.send.click();
		await vi.waitFor(() => expect(heard).toHaveBeenCalled());
		// The first try may already have closed the account, and then the form is gone. It is sent
		// again just while the customer is signed in.
		if (context.auth.isLoggedIn()) await form.send.click();
		await vi.waitFor(() => expect(isThanked(form)).toBe(true));
		expect(context.auth.isLoggedIn()).toBe(false);
		await expect(signIn()).rejects.toBeDefined();
	},
);

test("without the reasons to choose from, the customer can load them again", async () => {
	const form = forms["a message"] as Form;
	// `write` can't be used in this test, since it waits for reasons that don't come. That `fill`
	// can select one at the end proves that the second loading worked.
	await shop.misbehave({ path: "/contactreasons", body: {}, times: 2 });
	form.open(openScreen());
	await button("Try again").click();
	await form.fill();
});

const each = Object.entries(forms);

test.each(each)("%s: two taps send it once", async (_name, form) => {
	await write(form);
	await doubleTap(form.send);
	await expectSent(form);
});

test.each(each)(
	"%s: the typed text stays while another page is open, and goes at the sign-out",
	async (_name, form) => {
		await write(form);
		const content = { collections: context.collections, tabs: {} };
		Object.assign(context, content);
		await button("Privacy Policy").click();
		// The three pages are the one underneath, the form, and the privacy policy on top.
		await vi.waitFor(() => expect(context.viewstack.size()).toBe(3));
		context.viewstack.popView();
		await expect.element(field("Write your message here*")).toHaveValue(TEXT);
		await expect.element(form.send).toBeEnabled();

		context.auth.logout();
		// Another customer signs in, who must find neither the form nor its text; the empty list
		// of letters shows that nothing was sent on the way.
		await signIn("marta.rinaldi@calvory.example", "Benvenuta1");
		expect(context.viewstack.size()).toBe(1);
		expect(await shop.letters()).toEqual([]);
	},
);
