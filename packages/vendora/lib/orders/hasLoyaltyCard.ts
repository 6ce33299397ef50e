import context from "ambientbox";

/** Whoever has one sees points. */
export function hasLoyaltyCard(): boolean {
	return context.user?.fidelityCard.isAssociatedToUser() ?? false;
}
