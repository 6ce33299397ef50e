import context from "ambientbox";

/** Whether the customer has a loyalty card. Points are shown to holders alone. */
export function hasLoyaltyCard(): boolean {
	return context.user?.fidelityCard.isAssociatedToUser() ?? false;
}
