/** A failed request, or the error that `ajax` makes of one. */
export interface Failure {
	status?: number;
	statusText?: string;
	responseText?: string;
	responseJSON?: unknown;
}

/**
 * - "cancelled": the app itself has cancelled the request
 * - "gone": the shop doesn't know the record
 * - "refused": the shop has refused the request, and changed nothing
 * - "silent": no answer came until the timeout; another try would hardly help
 * - "unclear": the shop may have done what was asked, or not
 */
export type Verdict = "cancelled" | "gone" | "refused" | "silent" | "unclear";

/** The failure of a request that the app has cancelled, as the HTTP library gives it. */
export const CANCELLED: Failure = { status: 0, statusText: "abort" };

/** The failure of a read whose answer lacks the content that was asked for. */
export const NO_CONTENT: Failure = { status: 200, statusText: "no content" };

/** The status that refuses a token. The shop did nothing, and the request can be sent again with a new one. */
export const UNAUTHORIZED = 401;

/** The shop no longer serves this version of the app, and answers every request with this status. */
export const UPGRADE_REQUIRED = 426;

export function judge(failure: unknown): Verdict {
	const { status = 0, statusText }: Failure = Object(failure);
	if (statusText === CANCELLED.statusText) return "cancelled";
	if (statusText === "timeout") return "silent";
	const isRefusal = status >= 400 && status < 500;
	// A gateway or a firewall has answered in the shop's place.
	if (!isRefusal || !isOfShop(failure)) return "unclear";
	return status === 404 ? "gone" : "refused";
}

/** Whether the shop may have done what was asked although the request failed. */
export function isUnclear(failure: unknown): boolean {
	return ["unclear", "silent"].includes(judge(failure));
}

/** Whether the app itself has cancelled the request, which is no error for the customer. */
export function isCancelled(failure: unknown): boolean {
	return judge(failure) === "cancelled";
}

/**
 * Whether the shop itself has refused a request, with one of these statuses. Answers of
 * gateways, firewalls or a hotel's network don't count: they have another form.
 */
export function isRefused(failure: Failure, statuses: number[]): boolean {
	const { status = 0, responseText, responseJSON } = failure;
	const answer = responseText === undefined ? failure : responseJSON;
	const isRecord = typeof answer === "object" && answer !== null;
	const isGiven = isRecord && !(answer instanceof Error);
	if (!isGiven || !statuses.includes(status)) return false;
	// A gateway can also refuse a token, and a new token helps then, too.
	return status === UNAUTHORIZED || isOfShop(failure);
}

/** The shop's errors have a list `errors`, those of its sign-in an `error_description`. */
export function isOfShop(failure: unknown): boolean {
	const { responseText, responseJSON }: Failure = Object(failure);
	const answer = responseText === undefined ? failure : responseJSON;
	const { errors, error_description } = Object(answer);
	return Array.isArray(errors) || typeof error_description === "string";
}
