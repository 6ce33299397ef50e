import "paneworks/styles.css";
import context from "ambientbox";
import type { State } from "paneworks";
import { beforeEach, expect, test, vi } from "vitest";
import { page as screen } from "vitest/browser";
import { comeToRest } from "../../../../../tests/support/comeToRest";
import { doubleTap } from "../../../../../tests/support/doubleTap";
import { nextTap } from "../../../../../tests/support/nextTap";
import {
	enterCountry,
	openScreen,
	signIn,
} from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import FidelityCardController from "../FidelityCardController";
import type FidelityCardPage from "./FidelityCardPage";

const MARTA = ["marta.rinaldi@calvory.example", "Benvenuta1"] as const;
const NUMBER = "2049381755206";
const STEPS = [
	{ points: 500, discount: 10 },
	{ points: 1500, discount: 50 },
];

const shop = useApp({ restart: true, views: true });
let state: State;
/** Stands in for the system's dialog. */
const confirm = vi.fn();
/** Gets all events of the bus. */
const heard = vi.fn();

beforeEach(async () => {
	vi.resetAllMocks();
	const fidelity = { fidelityCardPointsToNextStep: STEPS };
	enterCountry({ fidelity });
	Object.assign(context, {
		dialogs: { confirm },
	});
	state = openScreen();
	context.state = state;
	context.pubsub.on("all", heard);
	context.auth.on("logout", () => context.pubsub.trigger("auth:logout"));
	await shop.forgetCalls();
});

function open(): FidelityCardPage {
	FidelityCardController.openFidelityCardPage(state);
	return context.viewstack.getViewActive() as FidelityCardPage;
}

/** Signs in while the page is open. */
async function signInOnPage(...account: Parameters<typeof signIn>) {
	await signIn(...account);
	context.pubsub.trigger("auth:login");
}

const text = (content: string | RegExp) => screen.getByText(content);
const button = (name: string | RegExp) => screen.getByRole("button", { name });
const events = (name: string) =>
	heard.mock.calls.flatMap(([event, value]) => (event === name ? [value] : []));

async function countCalls(method: string, path: string): Promise<number> {
	const calls = await shop.calls();
	return calls.filter(
		(call) => call.method === method && call.path.endsWith(path),
	).length;
}

test("guests, customers without a card and holders each see their parts", async () => {
	open();
	await expect.element(button("Register")).toBeVisible();
	expect(text(/^N°/).elements()).toHaveLength(0);
	const expectVisits = (...visits: string[]) =>
		vi.waitFor(() => expect(events("analytics")).toEqual(visits));
	await expectVisits();

	// The open page follows each customer who signs in.
	await signInOnPage(...MARTA);
	await expect.element(button("Activate my card")).toBeVisible();
	expect(button("Register").elements()).toHaveLength(0);
	await expectVisits("fidelity_request_page");
	context.auth.logout();
	await expect.element(button("Register")).toBeVisible();
	await signInOnPage();
	await expect.element(text(/^N°/)).toHaveTextContent(NUMBER);
	await expect.element(text("1.240")).toBeVisible();
	expect(button("Activate my card").elements()).toHaveLength(0);
	await expectVisits("fidelity_request_page", "fidelity_page");

	context.auth.logout();
	await expect.element(button("Register")).toBeVisible();
	expect(text(/^N°/).elements()).toHaveLength(0);
});

test("the card shows before its points have come, and stays turned over", async () => {
	const { fidelityCard } = await signIn();
	await expect.poll(() => fidelityCard.id).toBe(NUMBER);
	await shop.misbehave({ path: `/${NUMBER}`, delayMs: 60_000 });
	open();
	const bars = screen.getByRole("img", { name: NUMBER, includeHidden: true });
	// On some phones, the side that is turned away can still be seen unless it is hidden.
	await expect.element(bars).not.toBeVisible();
	await button(/barcode/).click();
	await expect.element(bars).toBeVisible();
	expect(text("1.240").elements()).toHaveLength(0);
	await shop.behave();
	await expect.element(text("1.240")).toBeVisible();
	expect(bars.element().closest(".flip")).not.toBeNull();

	fidelityCard.set({ customerUsablePoints: 1, customerFrozenPoints: null });
	await expect.element(text(/^1 Point$/)).toBeVisible();
	expect(text("Points pending confirmation").elements()).toHaveLength(0);
	fidelityCard.set({ customerUsablePoints: null });
	await expect.element(text("Points accumulated")).not.toBeVisible();
	fidelityCard.set({ code: "C-17" });
	await expect.element(text("C-17").first()).toBeVisible();
	expect(bars.elements()).toHaveLength(0);
});

test("the card shows also when the rest of the page is lost, which then comes by itself", async () => {
	const { fidelityCard } = await signIn();
	await expect.poll(() => fidelityCard.id).toBe(NUMBER);
	await shop.misbehave({ path: `/${NUMBER}`, status: 500 });
	await shop.misbehave({ path: "/pages", status: 500 });
	open();
	await expect.element(text(/^N°/)).toHaveTextContent(NUMBER);
	await expect.element(text("1.240")).toBeVisible();
	await expect.element(button("Replace my card")).toBeVisible();
});

test("without content from the editors a guest can try again, and a customer sees the card", async () => {
	const body = { components: [] };
	await shop.misbehave({ path: "/pages", times: 9, status: 200, body });
	open();
	await expect.element(button("Try again")).toBeVisible();
	await signInOnPage();
	await expect.element(text(/^N°/)).toHaveTextContent(NUMBER);
	expect(button("Try again").elements()).toHaveLength(0);
});

test("the points are read again when the customer comes back to the page", async () => {
	const { fidelityCard } = await signIn();
	const page = open();
	await expect.element(text("1.240")).toBeVisible();
	fidelityCard.set({ customerUsablePoints: 7 });
	await expect.element(text(/^7 /)).toBeVisible();
	page.onActivate(false);
	await expect.element(text("1.240")).toBeVisible();
});

test("when the check for a card fails, the customer can try again", async () => {
	await shop.misbehave({ path: "/check_pk", times: 100, status: 500 });
	await signIn();
	const page = open();
	await expect.element(button("Try again")).toBeVisible();
	const retry = page.$(".js-retry");
	await shop.behave();
	// On a slow machine, the page may already have tried again by itself.
	retry.trigger("click");
	await expect.element(text(/^N°/)).toHaveTextContent(NUMBER);
	expect(button("Try again").elements()).toHaveLength(0);
});

test("a lost card is replaced once, after the customer has agreed, and the new number shows", async () => {
	await signIn();
	open();
	const replace = button("Replace my card");
	await replace.click();
	const [request, answer] = confirm.mock.lastCall ?? [];
	expect(request.buttonLabels).toHaveLength(2);
	answer(1);
	expect(await countCalls("PATCH", "/change")).toBe(0);

	await nextTap();
	confirm.mockImplementation((_request, done) => done(2));
	await shop.misbehave({ path: "/change", loseAnswer: true });
	await doubleTap(replace);
	await expect.element(text(/^N°/)).not.toHaveTextContent(NUMBER);
	await expect.element(text("1.240")).toBeVisible();
	expect(await countCalls("PATCH", "/change")).toBe(1);
	await expect.poll(() => events("notify")).toHaveLength(1);
});

test("a new card is created once, also when the answer gets lost, and shows on the page", async () => {
	await signIn(...MARTA);
	open();
	await button("Activate my card").click();
	await shop.misbehave({ path: "/new", loseAnswer: true, delayMs: 300 });
	await doubleTap(button("New Fidelity Card"));
	await expect.element(text(/^N°/)).toBeVisible();
	await expect.element(text("Points accumulated")).toBeVisible();
	expect(await countCalls("POST", "/new")).toBe(1);
	const { fidelityCard } = context.user ?? {};
	expect(events("user:newFidelityCard")).toEqual([fidelityCard?.id]);
	await expect.poll(() => context.viewstack.size()).toBe(1);
});

test("editors' markup keeps its formatting, and loses scripts", async () => {
	const bad = `<b>Bold</b><img src="x" onerror="window.broken = true"><script>window.broken = true</script>`;
	const types = ["cta", "text", "info-box", "thresholds"];
	const components = types.map((type) => ({
		type: `fidelity-${type}`,
		title: bad,
		text: bad,
		visibleForUsers: null,
		body: [{ title: bad, text: bad }, null, { text: null, title: 7 }],
	}));
	await shop.misbehave({ path: "/pages", status: 200, body: { components } });
	const page = open();
	await expect.poll(() => page.$("b").length).toBeGreaterThan(types.length);
	expect(page.$("[onerror], script")).toHaveLength(0);
	expect(page.$(".fidelity-widget-view")).toHaveLength(types.length);
});

test("a part of an unknown type is visible to its editors, and reported", async () => {
	const report = vi.spyOn(globalThis, "reportError").mockReturnValue();
	const components = [
		{ type: "fidelity-quiz", visibleForUsers: ["logged"] },
		{ type: "fidelity-quizz" },
	];
	await shop.misbehave({ path: "/pages", status: 200, body: { components } });
	open();
	await expect.element(text("template implementation required")).toBeVisible();
	expect(report.mock.calls.map(([{ message }]) => message)).toEqual([
		'There is no loyalty widget "fidelity-quizz"',
	]);
	report.mockRestore();
});

test("a box with several items shows one at a time", async () => {
	const page = open();
	await expect.element(text("Collect")).toBeVisible();
	const arrows = page.$(".slides").first().find("button");
	expect(arrows.get().map((arrow) => arrow.matches(":disabled"))).toEqual([
		true,
		false,
	]);
	arrows.last().trigger("click");
	await comeToRest();
	expect(arrows.first().is(":disabled")).toBe(false);
	await button("See the steps").click();
	await expect.element(text("€ 50,00")).toBeInViewport();
});
