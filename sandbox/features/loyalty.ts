/*
 * Shows, creates and replaces the loyalty cards of customers, and finds the holder of a card by
 * the details in a request. The card lives on the customer object, so the handlers change it there
 * and then build the answer with `recordOf`. A card that is missing or doesn't fit ends in the one
 * refusal that `unknown` makes.
 */
import type { LoyaltyCard } from "../customers/Customer";
import { newLoyaltyCard, pointsToNextStep } from "../customers/loyaltyCards";
import { ownerOf, ownRecordsOf } from "../customers/ownRecords";
import { inLanguageOf, refusal } from "../customers/refuse";
import { BASE, USER } from "../gateway/paths";
import type { Call } from "../http/call";
import type { Sandbox } from "../sandbox";
import { settingsOf } from "./country-settings/countries";

const ACTIVE = { en: "Active", it: "Attiva", es: "Activa" };

const UNKNOWN = {
	en: "We find no Fidelity Card with these details",
	it: "Non troviamo nessuna Fidelity Card con questi dati",
	es: "No encontramos ninguna Fidelity Card con estos datos",
};

/** The customers' loyalty cards, and the search for a card that somebody got in a store. */
export default function loyalty(sandbox: Sandbox): void {
	const { customers, gateway } = sandbox;
	const own = ownRecordsOf(sandbox);

	own("GET /fidelity/check_pk", ({ loyaltyCard }) => ({
		fidelityCardNumber: loyaltyCard?.number ?? "-",
	}));

	own("GET /fidelity/:code", ({ loyaltyCard }, call, { code, country }) => {
		// A customer without a card ends here too, since `undefined` never equals the code.
		if (loyaltyCard?.number !== code) throw unknown(call);
		return recordOf(loyaltyCard, call, country);
	});

	own("POST /fidelity/new", (customer, call, { country }) => {
		// An existing card stays, so a repeated request returns the same number and keeps the
		// points.
		customer.loyaltyCard ??= newLoyaltyCard();
		return recordOf(customer.loyaltyCard, call, country);
	});

	own("PATCH /fidelity/change", (customer, call, { country }) => {
		if (!customer.loyaltyCard) throw unknown(call);
		const { number } = newLoyaltyCard();
		// Only the number is taken from the new card. Points and expiry date carry over from the
		// old one.
		customer.loyaltyCard = { ...customer.loyaltyCard, number };
		return recordOf(customer.loyaltyCard, call, country);
	});

	gateway.on(`GET ${BASE}/fidelitythresholds`, (_, { country }) => ({
		fidelityThresholds: settingsOf(country.toLowerCase()).fidelity
			.fidelityCardPointsToNextStep,
	}));

	gateway.on(`POST ${USER}/fidelity/check`, (call, { user }) => {
		ownerOf(sandbox, call, user);
		// The search uses the body alone, so the card found may belong to somebody other than the
		// caller. The answer therefore holds just the key and the number, without points.
		const holder = customers.findCardHolder(call.body);
		if (!holder) throw unknown(call);
		const { PKConsumer, card } = holder;
		return { PKConsumer, fidelityCardNumber: card.number };
	});
}

function recordOf(card: LoyaltyCard, call: Call, country: string) {
	return {
		fidelityCardNumber: card.number,
		customerUsablePoints: card.usablePoints,
		customerFrozenPoints: card.frozenPoints,
		pointsLeftToNextStep: pointsToNextStep(card, country.toLowerCase()),
		fidelityCardStatusDisplay: inLanguageOf(call, ACTIVE),
		fidelityCardExpiryDate: card.expiryDate,
	};
}

/**
 * Returns the refusal without throwing it: callers must write `throw unknown(call)`.
 */
function unknown(call: Call) {
	return refusal(call, 404, {
		type: "FidelityCardError",
		reason: "notFound",
		subject: "fidelityCardNumber",
		message: UNKNOWN,
	});
}
