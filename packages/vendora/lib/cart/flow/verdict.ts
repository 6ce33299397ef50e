/** What a request failed with. */
export interface Failure {
	status?: number;
	statusText?: string;
	responseJSON?: { errors?: { type?: string; reason?: string }[] };
}

/**
 * - "off": it was called off, and nobody waits for it any more
 * - "gone": the shop doesn't know what it was about
 * - "refused": the shop has understood, and doesn't do it
 * - "silent": nothing came for so long that a second time is no better
 * - "unclear": it may have been done or not
 */
export type Verdict = "off" | "gone" | "refused" | "silent" | "unclear";

/** The shop's word for a token that it doesn't take any more: it did nothing, and a new one helps. */
const UNAUTHORIZED = 401;

export function judge({ status = 0, statusText }: Failure): Verdict {
	if (statusText === "abort") return "off";
	if (statusText === "timeout") return "silent";
	if (status === 404) return "gone";
	const isRefusal = status >= 400 && status < 500 && status !== UNAUTHORIZED;
	return isRefusal ? "refused" : "unclear";
}

/** What is wrong with the cart itself, when nothing can be put into it. */
export function faultOfCart({
	responseJSON,
}: Failure): "gone" | "broken" | null {
	const { type, reason = "" } = responseJSON?.errors?.[0] ?? {};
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
