/** How much less than the full price somebody pays: "30%". */
export function toDiscountText(full?: number | null, paid?: number | null) {
	if (!full || full === paid) return "0%";
	return `${Math.round((100 * (full - (paid ?? 0))) / full)}%`;
}
