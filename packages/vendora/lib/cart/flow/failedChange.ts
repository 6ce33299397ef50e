import type { Failure, Verdict } from "../../core/requests/failures";

/** Whether the shop can't change a cart any more, and the customer needs a new one. */
export function isCartBroken({ responseJSON }: Failure): boolean {
	const { type, reason } = Object(responseJSON).errors?.[0] ?? {};
	return (
		type === "IllegalStateError" ||
		type === "RuntimeError" ||
		(type === "CartError" && reason === "invalid")
	);
}

/** Decides what to do after a failed change, once the cart was read again. */
export function afterFailedChange({
	verdict,
	isShown,
	wasShown = false,
	isRepeated,
}: {
	verdict: Verdict;
	/** Whether the cart shows the change although it failed. Undefined when the cart couldn't be read. */
	isShown: boolean | undefined;
	/**
	 * Whether the cart showed the change before it was sent, for example when the customer chooses
	 * the same method again.
	 */
	wasShown?: boolean;
	isRepeated: boolean;
}): "succeed" | "repeat" | "fail" {
	if (verdict === "cancelled") return "fail";
	// When a request arrives twice, the shop may accept the first one and refuse the second.
	if (verdict === "refused") return isShown && !wasShown ? "succeed" : "fail";
	if (isShown) return "succeed";
	const canTryAgain = verdict === "unclear" || verdict === "gone";
	return canTryAgain && isShown === false && !isRepeated ? "repeat" : "fail";
}
