import { requireClass } from "classbin";

/** What shows at each stage of a registration, below the names. */
const STAGES = {
	/** Whether she has a loyalty card decides what comes next. */
	question: ["ask"],
	card: ["ask", "card", "continue"],
	/** The card is known, but under another name. */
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
	/** Where there are no loyalty cards. */
	abroad: ["email", "phone", "account", "previousOrders", "privacy", "create"],
} as const;

export type SignUpStage = keyof typeof STAGES;

interface Progress {
	/** Whether the country has loyalty cards. */
	hasCards: boolean;
	/** Whether she has a card; null until she has said so. */
	hasCard: boolean | null;
	/** How far the check of her card has come, in the steps of `FidelityCard`. */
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

/** Every part is the element with the class "js-…" of its name. */
export function showStage(form: HTMLElement, stage: SignUpStage): void {
	const shown: readonly string[] = STAGES[stage];
	for (const part of new Set(Object.values(STAGES).flat())) {
		const element = form.querySelector<HTMLElement>(`.js-${part}`);
		if (element) element.hidden = !shown.includes(part);
	}
}
