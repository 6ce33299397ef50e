import type { Failure, Verdict } from "../../core/requests/failures";

/** What is wrong with the cart itself, when nothing can be put into it. */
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

/** What follows a change that failed, once the cart was read again. */
export function afterFailedChange({
	verdict,
	isShown,
	isRepeated,
}: {
	verdict: Verdict;
	/** Whether the cart has it all the same; unknown when it couldn't be read. */
	isShown: boolean | undefined;
	isRepeated: boolean;
}): "succeed" | "repeat" | "fail" {
	if (verdict === "refused" || verdict === "off") return "fail";
	if (isShown) return "succeed";
	const isWorthIt = verdict === "unclear" || verdict === "gone";
	return isWorthIt && isShown === false && !isRepeated ? "repeat" : "fail";
}
