/** The kinds of customers that editors write for on the pages of the loyalty programme. */
export const FidelityUserTypes = Object.freeze({
	Guest: "guest",
	/** A customer who is signed in and has no card. */
	NoFidelity: "no-fidelity",
	/** A customer who is signed in and has a card. */
	Logged: "logged",
	All: "all",
});

export type FidelityUserType =
	(typeof FidelityUserTypes)[keyof typeof FidelityUserTypes];
