/** The difference between the full and the paid price in per cent, for example "30%". */
export function toDiscountText(full?: number | null, paid?: number | null) {
	if (!full || full === paid) return "0%";
	return `${Math.round((100 * (full - (paid ?? 0))) / full)}%`;
}
