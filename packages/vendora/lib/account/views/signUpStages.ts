import { requireClass } from "classbin";
import type ViewParts from "../../core/views/ViewParts";

/** The parts of the form that each stage of the registration shows, below the names. */
const STAGES = {
	/** Asks whether the customer has a loyalty card, and shows nothing else. */
	question: ["ask"],
	card: ["ask", "card", "continue"],
	/** The shop knows the card under another name. */
	mismatch: ["ask", "card", "mismatch", "email", "or", "phone", "continue"],
	recognised: [
		"card",
		"email",
		"phone",
		"account",
		"previousOrders",
		"privacy",
		"create",
	],
	newcomer: [
		"ask",
		"email",
		"phone",
		"account",
		"service",
		"previousOrders",
		"privacy",
		"create",
	],
	/** For countries without loyalty cards. */
	abroad: ["email", "phone", "account", "previousOrders", "privacy", "create"],
} as const;

export type SignUpStage = keyof typeof STAGES;

interface Progress {
	/** Whether the country has loyalty cards. */
	hasCards: boolean;
	/** Whether the customer has a card; null until the question is answered. */
	hasCard: boolean | null;
	/** How far the check of the card has come, in the steps of `FidelityCard`. */
	step: number;
}

export function findStage({ hasCards, hasCard, step }: Progress): SignUpStage {
	const { FIDELITY_ASK_STEP_2, FIDELITY_ASK_STEP_3 } =
		requireClass("FidelityCard");
	if (!hasCards) return "abroad";
	if (step === FIDELITY_ASK_STEP_3) return "recognised";
	if (hasCard === null) return "question";
	if (!hasCard) return "newcomer";
	return step === FIDELITY_ASK_STEP_2 ? "mismatch" : "card";
}

/** Shows the parts of the stage, and hides all others. */
export function showStage(parts: ViewParts, stage: SignUpStage): void {
	const shown: readonly string[] = STAGES[stage];
	for (const part of new Set(Object.values(STAGES).flat()))
		parts.show(part, shown.includes(part));
}
