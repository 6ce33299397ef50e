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

/** The status for a record that the shop doesn't know, or no longer. */
export const NOT_FOUND = 404;

/** The status of a gateway that can't reach the shop. */
export const BAD_GATEWAY = 502;

/** After this time, a gateway that had lost its way to the shop has mostly found it again. */
export const WAY_FOUND_MS = 1000;

/** The shop no longer serves this version of the app, and answers every request with this status. */
export const UPGRADE_REQUIRED = 426;

/** With these statuses nothing was refused for good: a slow connection was closed, or there were too many requests. */
const TEMPORARY = [408, 429];

/**
 * Judges a failure by its status, because the shop's refusals have many forms: a list of errors, a
 * message, a plain text, or no body. A web page is no refusal: a gateway, a firewall or a hotel's
 * network has answered in the shop's place. Requests of records ask again before they believe a
 * 404, so here it counts in any form.
 */
export function judge(failure: unknown): Verdict {
	const { status = 0, statusText }: Failure = Object(failure);
	if (statusText === CANCELLED.statusText) return "cancelled";
	if (statusText === "timeout") return "silent";
	if (status === NOT_FOUND || isUnknownCart(failure)) return "gone";
	const isRefusal =
		status >= 400 && status < 500 && !TEMPORARY.includes(status);
	return isRefusal && !isWebPage(failure) ? "refused" : "unclear";
}

/** The shop can also say with another status than 404 that a cart is gone. */
function isUnknownCart(failure: unknown): boolean {
	const { errors } = Object(Object(failure).responseJSON);
	const { type, reason } = Object(Object(errors)[0]);
	return type === "CartError" && reason === "notFound";
}

/** Whether the shop may have done what was asked although the request failed. */
export function isUnclear(failure: unknown): boolean {
	return ["unclear", "silent"].includes(judge(failure));
}

/** Whether the app itself has cancelled the request, which is no error for the customer. */
export function isCancelled(failure: unknown): boolean {
	return judge(failure) === "cancelled";
}

/** Whether the shop has refused a request with one of these statuses. */
export function isRefused(failure: Failure, statuses: number[]): boolean {
	return statuses.includes(failure.status ?? 0) && !isWebPage(failure);
}

/**
 * Whether a failure has the form that only the shop's own errors have: a list `errors`, or an
 * `error_description` of its sign-in. A gateway's error can look like all other forms.
 */
export function isOfShop(failure: unknown): boolean {
	const { responseText, responseJSON }: Failure = Object(failure);
	const answer = responseText === undefined ? failure : responseJSON;
	const { errors, error_description } = Object(answer);
	return Array.isArray(errors) || typeof error_description === "string";
}

interface Item {
	message?: string;
}

/** The forms in which services send a message. */
interface Answer extends Item {
	errors?: Item[];
	messages?: Item[];
	error_description?: string;
	details?: string;
	type?: string;
}

/** The message for the customer in the answer to a change, which is a text or a record. Most have none. */
export function readSuccess(answer: unknown): string | undefined {
	if (typeof answer === "string") return answer;
	const { message, messages }: Answer = Object(answer);
	return message || messages?.[0]?.message;
}

/** The message for the customer in an answer or in an error. */
export function readMessage(answer: unknown): string | undefined {
	const record: Answer = Object(answer);
	return (
		record.error_description ||
		record.message ||
		record.errors?.[0]?.message ||
		record.messages?.[0]?.message ||
		record.details ||
		record.type
	);
}

/**
 * The plain text of a refusal, which the customer may read. Web pages, and the texts with which
 * gateways give up, are for technicians.
 */
export function readPlainText(failure: Failure): string | undefined {
	const { status = 0, responseText = "" } = failure;
	const isRefusal = status >= 400 && status < 500 && !isWebPage(failure);
	return (isRefusal && responseText.trim()) || undefined;
}

function isWebPage(failure: unknown): boolean {
	const { responseText = "" }: Failure = Object(failure);
	return responseText.trimStart().startsWith("<");
}
