/** A failed request, or the error that `ajax` makes of one. */
export interface Failure {
	status?: number;
	statusText?: string;
	responseText?: string;
	responseJSON?: unknown;
}

/**
 * - "off": it was called off, and nobody waits for it any more
 * - "gone": the shop doesn't know what it was about
 * - "refused": the shop has understood, and doesn't do it
 * - "silent": nothing came for so long that a second time is no better
 * - "unclear": it may have been done or not
 */
export type Verdict = "off" | "gone" | "refused" | "silent" | "unclear";

/** How a request ends that nobody wants any more, in the words of the HTTP library. */
export const CALLED_OFF: Failure = { status: 0, statusText: "abort" };

/** What a read fails with when its answer lacks what was asked for. */
export const NO_CONTENT: Failure = { status: 200, statusText: "no content" };

/** The status that refuses a token: the shop did nothing, and a new one helps. */
export const UNAUTHORIZED = 401;

export function judge(failure: unknown): Verdict {
	const { status = 0, statusText }: Failure = Object(failure);
	if (statusText === CALLED_OFF.statusText) return "off";
	if (statusText === "timeout") return "silent";
	if (status === 404) return isOfShop(failure) ? "gone" : "unclear";
	const isRefusal = status >= 400 && status < 500 && status !== UNAUTHORIZED;
	return isRefusal ? "refused" : "unclear";
}

/** Whether the shop may have done it, though its answer got lost. */
export function isUnclear(failure: unknown): boolean {
	return ["unclear", "silent"].includes(judge(failure));
}

/** A request that the app itself gave up is no error to the customer. A broken line is one. */
export function isCalledOff(failure: unknown): boolean {
	const { status, statusText }: Failure = Object(failure);
	return status === CALLED_OFF.status && statusText === CALLED_OFF.statusText;
}

/**
 * Whether the shop itself turned a request down, with one of these statuses. It does so
 * with a record: what a proxy or a hotel's network writes is a page, and not its word.
 */
export function isRefused(failure: Failure, statuses: number[]): boolean {
	const { status = 0, responseText, responseJSON } = failure;
	const answer = responseText === undefined ? failure : responseJSON;
	const isRecord = typeof answer === "object" && answer !== null;
	const isGiven = isRecord && !(answer instanceof Error);
	if (!isGiven || !statuses.includes(status)) return false;
	// A token is renewed whoever turned it down.
	return status === UNAUTHORIZED || isOfShop(failure);
}

/** The shop lists what is wrong; its sign-in names the error. A gateway in front has other words. */
function isOfShop(failure: unknown): boolean {
	const { responseText, responseJSON }: Failure = Object(failure);
	const answer = responseText === undefined ? failure : responseJSON;
	const { errors, error_description } = Object(answer);
	return Array.isArray(errors) || typeof error_description === "string";
}

/** Whether an answer is such a page, which nobody is to read. */
export function isPage(text: string): boolean {
	return /^\s*</.test(text);
}
