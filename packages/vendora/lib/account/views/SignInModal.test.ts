/*
 * Opens the sign-in dialog in a browser and checks what its caller is told, and how often. The
 * callback gets three values: whether a customer is signed in, whether that was so before the
 * dialog was asked for, and whether the customer goes on as a guest. One mock records these calls
 * and another the "error" and "notify" events, while the shop's list of calls shows which requests
 * were really sent.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { allAnswered } from "../../../../../tests/support/requests";
import { openScreen, signIn } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import { openSignIn, type SignInOptions } from "../../core/signIn/user";
import type SignInModal from "./SignInModal";

const EMAIL = "giulia.ferri@calvory.example";

const shop = useApp({ restart: true, views: true });
const done = vi.fn();
const raised = vi.fn();

beforeEach(async () => {
	openScreen();
	// The mocks are shared by all tests here, so the calls of the test before must go.
	vi.clearAllMocks();
	context.pubsub.on("error notify", raised);
	await shop.forgetCalls();
});

async function open(options: SignInOptions = {}): Promise<SignInModal> {
	// openSignIn returns undefined when a customer is signed in already, so the cast holds only
	// while nobody is.
	const modal = openSignIn(options, done) as SignInModal;
	await expect.element(page.getByPlaceholder("Email")).toBeVisible();
	return modal;
}

async function type(password: string): Promise<void> {
	await page.getByPlaceholder("Email").fill(EMAIL);
	await page.getByPlaceholder("Password").fill(password);
}

const press = (name: string) => page.getByRole("button", { name }).click();
/**
 * A request counts even while its answer is held back, which the test of an abandoned sign-in
 * relies on.
 */
const countSignIns = async () =>
	(await shop.calls()).filter(({ path }) => path.endsWith("/auth/token"))
		.length;

test.each<[string, SignInOptions, (modal: SignInModal) => unknown, boolean]>([
	["as a guest", {}, () => press("Continue without registering"), true],
	["by its cross", { guestSignIn: false }, () => press("Close"), false],
	["by the phone's back button", {}, (modal) => modal.close(), false],
	[
		"with all that lies above the tabs",
		{},
		() => context.viewstack.clearStack(0),
		false,
	],
])(
	"leaving the dialog %s tells the caller once that nobody is signed in",
	async (_way, options, leave, isGuest) => {
		const modal = await open(options);
		await leave(modal);
		// Closing a dialog that has already gone must not call back a second time.
		modal.close();
		expect(done).toHaveBeenCalledExactlyOnceWith(false, false, isGuest);
	},
);

test("a link to the sign-in opens no second dialog above the first", async () => {
	const first = await open();
	// Opened without a callback, so the one call that is expected below comes from the first
	// dialog, which is taken off the stack as neither signed in nor guest.
	const second = openSignIn() as SignInModal;
	expect(context.viewstack._stack.map(({ view }) => view)).toEqual([second]);
	expect(first.isDestroyed()).toBe(true);
	expect(done).toHaveBeenCalledExactlyOnceWith(false, false, false);
});

test("two taps sign in once, and the dialog closes", async () => {
	const login = vi.fn();
	context.auth.on("login", login);
	await open();
	await type("Girasole7");
	const button = page
		.getByRole("button", { name: "Log in" })
		.element() as HTMLElement;
	// Both clicks come in one go, so the second arrives before the first sign-in can have an
	// answer.
	button.click();
	button.click();
	await vi.waitFor(() => expect(done).toHaveBeenCalled());
	expect(done).toHaveBeenCalledExactlyOnceWith(true, false, false);
	expect(login).toHaveBeenCalledOnce();
	expect(await countSignIns()).toBe(1);

	// With a customer signed in no dialog opens, and the callback comes later from a timeout, with
	// true as its second value. The options may be left out, as here.
	expect(openSignIn(done)).toBeUndefined();
	await vi.waitFor(() => expect(done).toHaveBeenLastCalledWith(true, true));
});

test("a wrong password gives an error, and can be corrected", async () => {
	await open();
	// Nothing has been typed yet, and that must not cost a request.
	await press("Log in");
	expect(await countSignIns()).toBe(0);
	await type("Girasole8");
	await press("Log in");
	await vi.waitFor(() => expect(raised).toHaveBeenCalledOnce());
	expect(raised.mock.lastCall?.[0]).toMatchObject({ status: 400 });
	await expect.element(page.getByPlaceholder("Email")).toHaveValue(EMAIL);
	expect(done).not.toHaveBeenCalled();
	// A password must not stay in the browser's storage, not even after a failed try.
	expect(JSON.stringify(localStorage)).not.toContain("Girasole8");
});

test("a customer whose record can't be read is signed in, and sees an error", async () => {
	// Only reading the record fails. The token is still given, so the customer counts as signed
	// in.
	await shop.misbehave({ path: `/users/${EMAIL}`, status: 500, body: {} });
	await open();
	await type("Girasole7");
	await press("Log in");
	await vi.waitFor(() => expect(raised).toHaveBeenCalledOnce());
	expect(done).toHaveBeenCalledExactlyOnceWith(true, false, false);
});

test("leaving the dialog ends a sign-in that is under way", async () => {
	// A minute is far longer than the steps below take, so the answer is still due when the dialog
	// closes.
	await shop.misbehave({ path: "/auth/token", delayMs: 60_000 });
	const modal = await open();
	await type("Girasole7");
	await press("Log in");
	await vi.waitFor(async () => expect(await countSignIns()).toBe(1));
	modal.close();
	// Lifting the delay and waiting for open requests gives a late answer its chance to sign the
	// customer in, before the checks rule that out.
	await shop.behave();
	await allAnswered();
	expect(done).toHaveBeenCalledExactlyOnceWith(false, false, false);
	expect(context.auth.isLoggedIn()).toBe(false);
});

test("the link to a new password is sent to the typed address", async () => {
	await shop.misbehave({ path: "/password/forgotten", status: 200, body: {} });
	await open();
	await type("");
	await press("Forgotten your password?");
	await expect.element(page.getByText("Password recovery")).toBeVisible();
	await press("Request a new password");
	await vi.waitFor(() => expect(raised).toHaveBeenCalledOnce());
	expect(raised.mock.lastCall?.[0]).toContain("We have sent you a link");
	await expect
		.element(page.getByText("Password recovery"))
		.not.toBeInTheDocument();
	const { body } = (await shop.calls()).at(-1) ?? {};
	expect(body).toEqual({ email: EMAIL });
	// The sign-in dialog is still open, so its caller has nothing to hear yet.
	expect(done).not.toHaveBeenCalled();
});

test("the way to a new password can come first, and leads back to the sign-in", async () => {
	openSignIn({ subPage: "PasswordForgottenPage" }, done);
	const button = page.getByRole("button", { name: "Request a new password" });
	// No address was handed over and none is typed, so there is nothing to send.
	await expect.element(button).toHaveClass("disabled");
	await press("Back");
	await expect.element(button).not.toBeInTheDocument();
	await expect
		.element(page.getByRole("button", { name: "Log in" }))
		.toBeVisible();
	// Signs in past the dialog, which hears the "login" event all the same, closes itself and
	// reports a customer.
	await signIn();
	expect(done).toHaveBeenCalledExactlyOnceWith(true, false, false);
});
