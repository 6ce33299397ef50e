/*
 * Runs the newsletter page in a browser and checks that its two switches, the app's record and the
 * shop's record agree after saves, failures, late answers and closing. Each test starts with the
 * first newsletter on and the second off. Tests move switches by position, then wait until all
 * sides show the expected pair; the number of POST requests shows which moves were joined or
 * dropped.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { UsersController } from "vendora";
import { beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import type { Mishap } from "../../../../../sandbox/http/mishaps";
import { allAnswered } from "../../../../../tests/support/requests";
import { openScreen, signIn } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import User from "../User";

const PATH = "/newsletter";

const shop = useApp({ shop: "perTest", views: true });
let user: User;
const raised = vi.fn();

/** Giulia gets the newsletter, but not the one of the plus-size line. */
beforeEach(async () => {
	user = await signIn();
	context.pubsub.on("error", raised);
	// Errors from earlier tests or from signing in must not count in toHaveBeenCalledOnce.
	raised.mockClear();
	UsersController.openNewsletterInfoPage(openScreen());
	await expect.element(page.getByRole("switch").first()).toBeVisible();
});

/**
 * Clicks all switches at the same moment. Clicks by the test browser would be too slow on a busy
 * machine.
 */
async function move(...places: (0 | 1)[]): Promise<void> {
	const switches = places.map((place) => page.getByRole("switch").nth(place));
	// A trial click waits until the switch can be clicked, but doesn't click it. With all the
	// waiting done first, the real clicks fall within the page's 600 ms and become one request.
	for (const one of switches) await one.click({ trial: true });
	for (const one of switches) (one.element() as HTMLElement).click();
}

const requests = async () =>
	(await shop.calls()).filter(
		({ method, path }) => method === "POST" && path.endsWith(PATH),
	);

/** Checks that the switches, the app's record and the shop's record say the same. */
async function expectLetters(...letters: [boolean, boolean]): Promise<void> {
	const read = ({ attributes }: User) => [
		attributes.newsletter,
		attributes.newsletterComfort,
	];
	await vi.waitFor(async () => {
		// A new User is read on each try, so that the check doesn't lean on what the app's own
		// record says.
		const atShop = new User({ email: user.get("email") });
		await new Promise<void>((success, error) =>
			atShop.fetch({ success: () => success(), error }),
		);
		expect(read(atShop)).toEqual(letters);
		expect(read(user)).toEqual(letters);
		const switches = page.getByRole("switch").elements();
		// Once the page has closed there are no switches, and only the two records are compared.
		if (switches.length > 0)
			expect(switches.map((view) => view.ariaChecked === "true")).toEqual(
				letters,
			);
	});
}

test("both switches, moved one after the other, are one request after one read", async () => {
	// Requests from opening the page must be over and forgotten, or they would add to the two
	// calls expected below: one read and one save.
	await allAnswered();
	await shop.forgetCalls();
	await move(0, 1);
	await expect.poll(requests).toHaveLength(1);
	expect(await shop.calls()).toHaveLength(2);
	await expectLetters(false, true);
	expect(await requests()).toMatchObject([
		{
			body: {
				newsletter: false,
				newsletterUnsubscribe: true,
				newsletterComfort: true,
				newsletterComfortUnsubscribe: false,
				privacy: true,
				email: "giulia.ferri@calvory.example",
			},
		},
	]);
});

test.each<[string, Mishap, [boolean, boolean]]>([
	["is refused", { status: 400, body: { errors: [] } }, [true, false]],
	["gets no answer", { drop: true }, [true, false]],
	[
		"was saved although its answer got lost",
		{ loseAnswer: true },
		[true, true],
	],
])(
	"a choice that %s shows as the shop has it",
	async (_name, mishap, letters) => {
		await shop.misbehave({ path: PATH, ...mishap });
		await move(1);
		await vi.waitFor(() => expect(raised).toHaveBeenCalledOnce());
		await expectLetters(...letters);
		// The next move starts from what the shop has. After a lost answer the second newsletter
		// is on, so this turns it off; in the other two cases it is off, and this turns it on.
		await move(1);
		await expectLetters(true, !letters[1]);
	},
);

test("the last choice counts, however late the first answer is", async () => {
	// 900 ms is longer than the page's wait of 600 ms, so the second choice falls due while the
	// first request is still open, and has to wait for its answer.
	await shop.misbehave({ path: PATH, delayMs: 900 });
	await move(1);
	// The first request must have left before the switch moves back, or both moves would be joined
	// in one.
	await vi.waitFor(async () => expect(await requests()).toHaveLength(1));
	await move(1);
	await vi.waitFor(async () => expect(await requests()).toHaveLength(2));
	await expectLetters(true, false);
});

test("a newsletter ordered elsewhere stays when the other one is chosen", async () => {
	await move(0);
	await expectLetters(false, false);
	// This save bypasses the open page's record, which still has the first newsletter as off. Only
	// the read before the page's own save keeps it on.
	const other = new User({ email: user.get("email"), PKConsumer: "1" });
	await new Promise((success, error) =>
		other.save({ newsletter: true }, { validate: false, success, error }),
	);
	await move(1);
	await expectLetters(true, true);
});

test("a choice is saved when the page closes at once, but not after a sign-out", async () => {
	await move(1);
	// The page closes within its 600 ms wait, so the choice is sent from onDestroy and not by the
	// timer.
	context.viewstack.clearStack(0);
	await expectLetters(true, true);

	UsersController.openNewsletterInfoPage(openScreen());
	await move(0);
	context.auth.logout();
	context.viewstack.clearStack(0);

	// If the choice made before the sign-out had been saved, there would be a third request.
	user = await signIn();
	UsersController.openNewsletterInfoPage(openScreen());
	await move(1);
	// The first newsletter is still on, because turning it off was never sent.
	await expectLetters(true, false);
	expect(await requests()).toHaveLength(2);
});
