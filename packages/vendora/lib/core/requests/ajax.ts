import { $ } from "modelbase";
import { l } from "../country/localizations";
import { readPlainText } from "./failures";

/** The shop's own error record, or an error with a text; both with the HTTP status. */
export type RequestError = object & { status: number; message?: string };

/** Whole screens wait for a token, so a request for a token gives up after this time. */
const TIMEOUT_MS = 30_000;

type AjaxCallback<Answer> = (
	error: RequestError | null,
	answer?: Answer,
) => void;

type Arguments<Answer> =
	| [done: AjaxCallback<Answer>]
	| [data: object | string | undefined, done: AjaxCallback<Answer>]
	| [
			data: object | string | undefined,
			options: JQuery.AjaxSettings,
			done: AjaxCallback<Answer>,
	  ];

/** Sends one request for JSON: a GET, or with data a POST. */
function ajax<Answer>(
	url: string,
	...rest: Arguments<Answer>
): JQuery.jqXHR<Answer> {
	if (!url) throw new Error("Url not defined for ajax request");
	const done = rest.at(-1) as AjaxCallback<Answer>;
	const [data, options] = rest.slice(0, -1) as [
		(object | string)?,
		JQuery.AjaxSettings?,
	];
	return $.ajax({
		url,
		data,
		method: data ? "POST" : "GET",
		dataType: "json",
		contentType: "application/json",
		timeout: TIMEOUT_MS,
		...options,
		success: (answer: Answer) => done(null, answer),
		error: (request: JQuery.jqXHR) => done(toError(request)),
	});
}

export function toError(request: JQuery.jqXHR): RequestError {
	const { status, statusText, responseJSON, responseText } = request;
	const isRecord = typeof responseJSON === "object" && responseJSON !== null;
	// `judge` needs the text to recognise a web page.
	const error = isRecord
		? responseJSON
		: Object.assign(new Error(messageOf(request)), { responseText });
	// Lets `isCancelled` recognise a request that was cancelled.
	const isAbort = statusText === "abort";
	return Object.assign(error, { status, ...(isAbort && { statusText }) });
}

function messageOf(request: JQuery.jqXHR): string {
	const isOffline = request.status === 0;
	const text = isOffline
		? "ERRORS->INTERNET_DISCONNECTED"
		: "SERVER_ERROR->TEXT";
	return readPlainText(request) ?? l(text);
}

export default Object.assign(ajax, {
	/** Sets defaults for every later request of the app. */
	setup(defaults: JQuery.AjaxSettings): void {
		$.ajaxSetup(defaults);
	},
});
