/** The kinds of customers that editors write for on the pages of the loyalty programme. */
export const FidelityUserTypes = Object.freeze({
	Guest: "guest",
	/** Signed in, and without a card. */
	NoFidelity: "no-fidelity",
	/** Has a card. */
	Logged: "logged",
	All: "all",
});

export type FidelityUserType =
	(typeof FidelityUserTypes)[keyof typeof FidelityUserTypes];
