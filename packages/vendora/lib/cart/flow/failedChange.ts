import type { Failure, Verdict } from "../../core/requests/failures";

/** Tells whether a line was refused because the whole cart is gone or broken. */
export function faultOfCart({
	responseJSON,
}: Failure): "gone" | "broken" | null {
	const { type, reason = "" } = Object(responseJSON).errors?.[0] ?? {};
	if (type === "CartError" && reason === "notFound") return "gone";
	const isBroken =
		type === "IllegalStateError" ||
		type === "RuntimeError" ||
		(type === "CartError" && reason === "invalid");
	return isBroken ? "broken" : null;
}

/** Decides what to do after a failed change, once the cart was read again. */
export function afterFailedChange({
	verdict,
	isShown,
	wasShown = false,
	isRepeated,
}: {
	verdict: Verdict;
	/** Whether the cart shows the change all the same. Undefined when the cart couldn't be read. */
	isShown: boolean | undefined;
	/** Whether the cart showed it before it was sent, as when the customer chooses the same again. */
	wasShown?: boolean;
	isRepeated: boolean;
}): "succeed" | "repeat" | "fail" {
	if (verdict === "off") return "fail";
	// The shop refuses the second arrival of a repeated request after it has accepted the first.
	if (verdict === "refused") return isShown && !wasShown ? "succeed" : "fail";
	if (isShown) return "succeed";
	const isWorthIt = verdict === "unclear" || verdict === "gone";
	return isWorthIt && isShown === false && !isRepeated ? "repeat" : "fail";
}
