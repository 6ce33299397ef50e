import { randomInt } from "node:crypto";
import { settingsOf } from "../features/country-settings/countries";
import type { LoyaltyCard } from "./Customer";

/** A person who got a loyalty card in a store, and has no account yet. */
export interface CardHolder {
	PKConsumer: string;
	firstName: string;
	lastName: string;
	email: string;
	mobilePhone: string;
	card: LoyaltyCard;
}

export const cardHolders: CardHolder[] = [
	{
		PKConsumer: "12604417",
		firstName: "Elena",
		lastName: "Sartori",
		email: "elena.sartori@calvory.example",
		mobilePhone: "+39 338 555 0164",
		card: { ...newLoyaltyCard(), number: "2049381762013", usablePoints: 310 },
	},
	/* Paola's name is now Neri, but the store still has her old name. */
	{
		PKConsumer: "12604982",
		firstName: "Paola",
		lastName: "Bianchi",
		email: "paola.neri@calvory.example",
		mobilePhone: "+39 349 555 0171",
		card: { ...newLoyaltyCard(), number: "2049381763188", usablePoints: 85 },
	},
];

export function newLoyaltyCard(): LoyaltyCard {
	const digits = `20493${randomInt(1e6, 1e7)}`;
	return {
		number: digits + checkDigitOf(digits),
		usablePoints: 0,
		frozenPoints: 0,
		expiryDate: `31/12/${new Date().getFullYear() + 2}`,
	};
}

/** How many points are missing for the next higher discount, or 0 when there is none. */
export function pointsToNextStep(
	{ usablePoints }: LoyaltyCard,
	country: string,
): number {
	const { fidelity } = settingsOf(country);
	const steps = fidelity.fidelityCardPointsToNextStep;
	const next = steps.find(({ points }) => points > usablePoints);
	return next ? next.points - usablePoints : 0;
}

/**
 * Returns the digit that makes the sum of all digits a multiple of 10. Every second digit counts
 * three times.
 */
function checkDigitOf(digits: string): number {
	const sum = [...digits].reduce(
		(sum, digit, index) => sum + Number(digit) * (index % 2 ? 3 : 1),
		0,
	);
	return (10 - (sum % 10)) % 10;
}
