/*
 * Checks the loyalty card against a simulated shop: how answers become a card, how the card is
 * found, and how it is replaced when requests or answers go wrong. Most tests of a replacement
 * start from a signed-in customer with a loaded card, cause one mishap, and then compare the
 * card's number or the list of requests. The central rule is that the card ends up with the number
 * the shop has.
 */
import context from "ambientbox";
import { beforeAll, expect, test } from "vitest";
import { bareAnswers } from "../../../../tests/support/bareAnswers";
import { gatewayMishaps } from "../../../../tests/support/gatewayMishaps";
import { hurry } from "../../../../tests/support/hurry";
import { signIn } from "../../../../tests/support/services";
import { useApp } from "../../../../tests/support/useApp";
import { request } from "../core/requests/promises";
import { changeCard, loadCard } from "./cardRequests";
import FidelityCard from "./FidelityCard";
import FidelityCardController from "./FidelityCardController";
import FidelityCardTransaction from "./FidelityCardTransaction";

const NUMBER = "2049381755206";

const shop = useApp({ restart: true });

beforeAll(hurry);

/** The requests about cards, as "GET /new". */
async function requests(): Promise<string[]> {
	const calls = await shop.calls();
	return calls.flatMap(({ method, path }) => {
		// Keeps what follows "/fidelity", so a PATCH to ".../fidelity/change" becomes "PATCH
		// /change". Calls to other addresses give an empty list, which flatMap drops.
		const [, name] = path.match(/\/fidelity(\/.+)$/) ?? [];
		return name ? [`${method} ${name}`] : [];
	});
}

/**
 * Forgets the calls made so far, so that requests() later lists just those of the test itself.
 */
async function signInWithCard(): Promise<FidelityCard> {
	const { fidelityCard } = await signIn();
	await loadCard(fidelityCard);
	await shop.forgetCalls();
	return fidelityCard;
}

// Both "-" and null stand for no card. The field "code" wins if both numbers are there, and the
// other one steps in when it is empty.
test.each([
	[{ code: "-" }, undefined],
	[{ code: null, fidelityCardNumber: null }, undefined],
	[{ fidelityCardNumber: NUMBER }, NUMBER],
	[{ code: null, fidelityCardNumber: NUMBER }, NUMBER],
	[{ code: "1", fidelityCardNumber: NUMBER }, "1"],
])("%j is the card %s", (answer, code) => {
	const card = new FidelityCard(answer, { parse: true });
	expect(card.isAssociatedToUser() ? card.id : undefined).toBe(code);
});

test("a check that finds nothing ends without a card", async () => {
	// The body is the JSON value null, so there is no record to read. The card must still count as
	// fetched.
	await shop.misbehave({ path: "/check_pk", body: "null" });
	const { fidelityCard } = await signIn();
	expect(fidelityCard.fetched).toBe(true);
	expect(fidelityCard.isAssociatedToUser()).toBe(false);
});

test("no character of a card's number changes the rest of its address", () => {
	// The slash and the question mark are encoded and the dots stay, so the number remains a
	// single part of the path.
	const card = new FidelityCard({ code: "../1?a" });
	expect(card.url()).toMatch(/\/users\/anonymous\/fidelity\/\.\.%2F1%3Fa$/);
	expect(new FidelityCard({ code: "-" }).url()).toMatch(/\/check_pk$/);
});

// Without a step, or at step 0, contact details aren't asked for. At step 1 one of the two is
// enough, but an email address that is given must be valid. A blank one counts as missing, so the
// phone number suffices in the last row.
test.each([
	[{}, undefined, "firstName lastName fidelityCardNumber"],
	[{ firstName: "E", lastName: "S", fidelityCardNumber: "1" }, 0, ""],
	[
		{ firstName: "E", lastName: "S", fidelityCardNumber: "1" },
		1,
		"email mobilePhone",
	],
	[{ email: "e@", mobilePhone: "3" }, 1, /email$/],
	[{ email: " ", mobilePhone: "3" }, 1, /fidelityCardNumber$/],
])("%j at step %s lacks %s", (attributes, fidelityAskStep, fields) => {
	const card = new FidelityCard();
	const faults = card.validate(attributes, { fidelityAskStep }) ?? [];
	// A string has to match the whole list of fields. The patterns look at its end, because those
	// rows lack the names and the card number as well.
	expect(faults.map(({ field }) => field).join(" ")).toMatch(
		fields instanceof RegExp ? fields : new RegExp(`^${fields}$`),
	);
});

test("an earlier answer doesn't bring back a card that was replaced", async () => {
	const card = await signInWithCard();
	// The read is started but not awaited, so it is still running when the replacement begins. The
	// replacement aborts it, which arrives here as a failure with the text "abort".
	const outcome = new Promise((resolve) =>
		card.fetch({
			success: () => resolve("read"),
			error: (_card, failure) => resolve(failure.statusText),
		}),
	);
	await changeCard(card, "renew");
	expect(await outcome).toBe("abort");
	expect(card.id).not.toBe(NUMBER);
});

test("at the registration the shop recognises a card from a store", async () => {
	const card = new FidelityCard();
	const check = (attributes: object) =>
		request((handlers) =>
			card.save(attributes, { customAction: "check", ...handlers }),
		);
	const holder = { firstName: "Elena", lastName: "Sartori" };
	// The shop doesn't recognise this number, and the 404 has to reach the caller. Only the search
	// for a customer's own card treats it as an answer.
	await expect(
		check({ ...holder, fidelityCardNumber: NUMBER }),
	).rejects.toMatchObject({ status: 404 });
	await check({ ...holder, fidelityCardNumber: "2049381762013" });
	// Neither PKConsumer nor code was sent, so both come from the answer of the shop.
	expect(card.attributes).toMatchObject({
		PKConsumer: "12604417",
		code: "2049381762013",
		fidelityCardNumber: "2049381762013",
	});
});

test.each([
	["no answer", { loseAnswer: true }],
	...Object.entries(bareAnswers),
])(
	"a lost card is replaced once, also when the shop gives %s",
	async (_name, mishap) => {
		const card = await signInWithCard();
		await shop.misbehave({ path: "/change", ...mishap });
		await changeCard(card, "renew");
		expect(card.id).toMatch(/^20493\d{8}$/);
		expect(card.id).not.toBe(NUMBER);
		// One PATCH shows that the change isn't sent again. The new number is found by a search
		// for the holder, and the card is then read under it.
		expect(await requests()).toEqual([
			"PATCH /change",
			"GET /check_pk",
			`GET /${card.id}`,
		]);
	},
);

test("a card that the shop couldn't replace stays", async () => {
	const card = await signInWithCard();
	const { id } = card;
	await shop.misbehave({ path: "/change", drop: true });
	// The failure reaches the caller, and the card keeps its number, so the customer can try
	// again.
	await expect(changeCard(card, "renew")).rejects.toBeDefined();
	expect(card.id).toBe(id);
});

test("a card that was replaced on another device is found again", async () => {
	const card = await signInWithCard();
	const { id } = card;
	// Gives the card an outdated number. Reading it fails to settle the matter, so the holder is
	// searched for and the card is read again under the number found.
	card.set({ code: "2049300000000", customerUsablePoints: 0 });
	await loadCard(card);
	expect(card.attributes).toMatchObject({
		code: id,
		customerUsablePoints: 1240,
	});
	expect(await requests()).toEqual([
		"GET /2049300000000",
		"GET /check_pk",
		`GET /${id}`,
	]);
});

test("a customer for whom the shop finds no card has none", async () => {
	const card = await signInWithCard();
	// Without a number the card is looked up by its holder, and the 404 of that search is turned
	// into the code "-".
	card.clear();
	await shop.misbehave({ path: "/check_pk", status: 404, body: "", times: 2 });
	await loadCard(card);
	expect(card.isAssociatedToUser()).toBe(false);
});

test("the shop tells the numbers of points for which there are discounts", async () => {
	// Starts without a collection, because the loader reuses one that is already there.
	context.collections = {};
	const load = FidelityCardController.fetchFidelityCardThresholds;
	// The promise also resolves when the callback gets an error, so it is the comparison of the
	// points that proves the success.
	await new Promise((done) => load(context, done));
	const { fidelityCardThresholds: steps } = context.collections;
	expect(steps?.pluck("points")).toEqual([500, 1000, 1500]);
});

test("the text about a movement of points contains its values", () => {
	const read = (propertyDisplay: string, ...values: (string | null)[]) => {
		const propertyPlaceHolders = values.map((value) => value && { value });
		return new FidelityCardTransaction({
			propertyDisplay,
			propertyPlaceHolders,
		} as object).getPropertyDisplay();
	};
	// Values are inserted in one pass: the "{0}" that comes in as a value isn't replaced again. A
	// repeated placeholder is filled each time, and "{x}" stays because it isn't a number.
	expect(read("{0}: {1} of {1}, {x}", "Arona", "{0}")).toBe(
		"Arona: {0} of {0}, {x}",
	);
	// A number without a value becomes empty, whereas a text without any list of values stays as
	// it is.
	expect(read("{0}: {1}", "Arona")).toBe("Arona: ");
	const bare = new FidelityCardTransaction({ propertyDisplay: "{0}" });
	expect(bare.getPropertyDisplay()).toBe("{0}");
	expect(bare.getActionValue()).toBe("");
});

test.each(Object.entries(gatewayMishaps))(
	"the app shows the number of the new card in spite of %s",
	async (_mishapName, mishap) => {
		const card = await signInWithCard();
		const { id } = card;
		await shop.misbehave({ method: "PATCH", path: "/change", ...mishap });
		// Depending on the mishap, this attempt may fail or succeed, so its outcome is ignored and
		// the number decides what follows.
		await changeCard(card, "renew").catch(() => {});
		await shop.behave();
		// Repeats the replacement only if the old number is still there. Otherwise the card would
		// be replaced twice.
		if (card.id === id) await changeCard(card, "renew");
		const shown = card.id;
		// Reads the card from the shop again, which would reveal a number that differs from the
		// one shown.
		await loadCard(card);
		expect(card.id).toBe(shown);
		expect(shown).not.toBe(id);
	},
);
