import context from "ambientbox";
import { beforeEach, expect, test, vi } from "vitest";
import { signIn } from "../../../../tests/support/services";
import { useApp } from "../../../../tests/support/useApp";
import type CreditCards from "./CreditCards";
import CreditCardsController from "./CreditCardsController";

const shop = useApp({ restart: true, customer: true });
let cards: CreditCards;

/** As after the start of the app with Giulia signed in. */
beforeEach(async () => {
	for (const name of ["login", "logout"])
		context.auth.on(name, () => context.pubsub.trigger(`auth:${name}`));
	CreditCardsController.initializeMiddleware(context, () => {});
	cards = context.collections.creditCards as CreditCards;
	await vi.waitFor(() => expect(cards.length).toBeGreaterThan(0));
});

const refresh = () => new Promise((done) => CreditCardsController.fetch(done));

/** What became of single cards. */
async function changes() {
	const calls = await shop.calls();
	return calls
		.filter(({ path, method }) => /\d$/.test(path) && method !== "GET")
		.map(
			({ path, method }) => `${method} ${path.replace(/.*creditcard\//, "")}`,
		);
}

test("the cards are there from the start, and gone with the customer", async () => {
	expect(cards.map((card) => card.isFavorite())).toEqual([true, false]);
	expect(cards.getFastCheckout()).toBe(true);
	await shop.forgetCalls();
	context.auth.logout();
	expect([cards.length, cards.getFastCheckout()]).toEqual([0, null]);
	await signIn("marta.rinaldi@calvory.example", "Benvenuta1");
	await vi.waitFor(() => expect(cards.fetching).toBe(false));
	expect(cards).toHaveLength(0);
	expect(await changes()).toEqual([]);
});

test("what the customer chooses is what the shop has, whatever becomes of the answer", async () => {
	const raised = vi.fn();
	context.pubsub.on("error", raised);
	const [first, second] = cards.models;
	/** The shop's list is read after what went wrong. */
	const choose = async (card: typeof first, mishap: object) => {
		await shop.misbehave({ method: "PATCH", path: `/${card?.id}`, ...mishap });
		await shop.forgetCalls();
		cards.setFavorite(String(card?.id));
		await vi.waitFor(async () =>
			expect((await shop.calls()).at(-1)?.method).toBe("GET"),
		);
		await vi.waitFor(() => expect(cards.fetching).toBe(false));
	};
	await choose(second, { loseAnswer: true });
	expect(cards.getFavorite()).toBe(second);
	expect(raised).not.toHaveBeenCalled();
	await choose(first, { status: 500 });
	expect(cards.getFavorite()).toBe(second);
	expect(raised).toHaveBeenCalledOnce();

	await shop.misbehave({ path: "/fastcheckout", status: 500 });
	cards.setFastCheckout(false);
	await vi.waitFor(() => expect(raised).toHaveBeenCalledTimes(2));
	expect(cards.getFastCheckout()).toBe(true);
});

test("a favourite that was chosen elsewhere is saved once more", async () => {
	const [first, second] = cards.models;
	second?.set("favorite", true, { silent: true });
	first?.set("favorite", false, { silent: true });
	await shop.forgetCalls();
	await refresh();
	expect(cards.getFavorite()).toBe(first);
	await vi.waitFor(async () =>
		expect(await changes()).toEqual([`PATCH ${first?.id}`]),
	);
});

test("another card takes the place of a favourite that the shop has removed", async () => {
	const [first, second] = cards.models;
	await shop.forgetCalls();
	await shop.misbehave({ method: "DELETE", status: 500 });
	const destroy = () =>
		new Promise((done) =>
			first?.destroy({ wait: true, success: done, error: done }),
		);
	await destroy();
	expect(cards.getFavorite()).toBe(first);
	await destroy();
	expect(cards.getFavorite()).toBe(second);
	await vi.waitFor(async () =>
		expect(await changes()).toEqual([
			`DELETE ${first?.id}`,
			`DELETE ${first?.id}`,
			`PATCH ${second?.id}`,
		]),
	);
	await refresh();
	expect(cards.pluck("cardPk")).toEqual([second?.id]);
	expect(await changes()).toHaveLength(3);
});
