/*
 * Runs the controller and the card list against a test shop, and checks both the requests sent and
 * what the list shows afterwards. Before each test the boot step makes a new list and its first
 * fetch fills it. Saves start from events on the list and give the caller nothing to await, so the
 * tests poll the shop's calls or the list's state.
 */
import context from "ambientbox";
import { beforeEach, expect, test, vi } from "vitest";
import { signIn } from "../../../../tests/support/services";
import { useApp } from "../../../../tests/support/useApp";
import type CreditCards from "./CreditCards";
import CreditCardsController from "./CreditCardsController";

const shop = useApp({ restart: true, customer: true });
let cards: CreditCards;

/** Creates the list of cards as the start of the app does, while Giulia is signed in. */
beforeEach(async () => {
	// The controller listens on `pubsub`, so the events of `auth` must be passed on under the
	// names it expects.
	for (const name of ["login", "logout"])
		context.auth.on(name, () => context.pubsub.trigger(`auth:${name}`));
	CreditCardsController.initializeMiddleware(context, () => {});
	cards = context.collections.creditCards as CreditCards;
	await vi.waitFor(() => expect(cards.length).toBeGreaterThan(0));
});

/**
 * Resolves with the callback's first argument, the error, so null means success.
 */
const refresh = () => new Promise((done) => CreditCardsController.fetch(done));

/** The requests that changed single cards. */
async function changes() {
	const calls = await shop.calls();
	// A path that ends in a digit belongs to a single card; this leaves out the list itself and
	// "/fastcheckout".
	return calls
		.filter(({ path, method }) => /\d$/.test(path) && method !== "GET")
		.map(
			({ path, method }) => `${method} ${path.replace(/.*creditcard\//, "")}`,
		);
}

test("the cards are read at the start, and forgotten at the sign-out", async () => {
	expect(cards.map((card) => card.isFavorite())).toEqual([true, false]);
	expect(cards.getFastCheckout()).toBe(true);
	await shop.forgetCalls();
	context.auth.logout();
	expect([cards.length, cards.getFastCheckout()]).toEqual([0, null]);
	await signIn("marta.rinaldi@calvory.example", "Benvenuta1");
	await vi.waitFor(() => expect(cards.fetching).toBe(false));
	expect(cards).toHaveLength(0);
	// Emptying the list must not count as removing the favourite, or `onRemove` would save another
	// one.
	expect(await changes()).toEqual([]);
});

test("after a failed save, the app shows the shop's favourite and the shop's choice", async () => {
	const raised = vi.fn();
	context.pubsub.on("error", raised);
	const [first, second] = cards.models;
	/** Waits until the list was read again after the failure. */
	const choose = async (card: typeof first, mishap: object) => {
		await shop.misbehave({ method: "PATCH", path: `/${card?.id}`, ...mishap });
		await shop.forgetCalls();
		cards.setFavorite(String(card?.id));
		// After a failed PATCH, `askShop` reads the list again, so the last call becomes a GET.
		await vi.waitFor(async () =>
			expect((await shop.calls()).at(-1)?.method).toBe("GET"),
		);
		await vi.waitFor(() => expect(cards.fetching).toBe(false));
	};
	// The shop takes this choice and only the answer is lost; the new read confirms it, so no
	// error is raised.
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

test("a favourite and a choice that come from the shop aren't saved there again", async () => {
	const [first, second] = cards.models;
	second?.set("favorite", true, { silent: true });
	first?.set("favorite", false, { silent: true });
	await shop.forgetCalls();
	// Without `defaultCard`, the favourite comes from each card's own flag, which overrides the
	// `favorite: false` set in `parse`. Without `userFastCheckout`, the choice becomes null.
	const body = { cards: [first?.attributes, second?.attributes] };
	await shop.misbehave({ path: "/creditcard", body });
	await refresh();
	expect(cards.getFastCheckout()).toBeNull();
	await refresh();
	expect([cards.getFavorite(), cards.getFastCheckout()]).toEqual([first, true]);

	cards.setFavorite(String(second?.id));
	await vi.waitFor(async () =>
		expect(await changes()).toEqual([`PATCH ${second?.id}`]),
	);
});

test("an answer without cards is an empty list", async () => {
	await shop.misbehave({ path: "/creditcard", body: {} });
	expect(await refresh()).toBeNull();
	expect(cards).toHaveLength(0);
});

test("of several favourites chosen in a row, the shop has the last one", async () => {
	const [first, second] = cards.models;
	await shop.misbehave({ method: "PATCH", delayMs: 200 });
	await shop.forgetCalls();
	for (const card of [second, first, second, first])
		cards.setFavorite(String(card?.id));
	// Four choices give two requests: the first is still under way when the others arrive, and
	// then only the latest is sent.
	await vi.waitFor(async () =>
		expect(await changes()).toEqual([
			`PATCH ${second?.id}`,
			`PATCH ${first?.id}`,
		]),
	);
	await refresh();
	expect(cards.getFavorite()).toBe(first);
});

test("when the favourite is removed, another card becomes the favourite", async () => {
	const [first, second] = cards.models;
	await shop.forgetCalls();
	await shop.misbehave({ method: "DELETE", status: 500 });
	const destroy = () =>
		new Promise((done) =>
			first?.destroy({ wait: true, success: done, error: done }),
		);
	// With `wait`, the card leaves the list only once the shop agrees, so the failed DELETE keeps
	// the favourite.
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
	// Still three: a favourite that arrives with an answer is not saved again.
	expect(await changes()).toHaveLength(3);
});
