import { type Texts, toLanguage } from "../catalogue/languages";
import type { Call } from "../http/call";
import { Failure, Refusal } from "../http/failure";

export const MISSING: Texts = {
	en: "Please fill this in",
	it: "Compila questo campo",
	es: "Rellena este campo",
};

/** Chooses the text in the language of the request. */
export function inLanguageOf(
	{ query }: Pick<Call, "query">,
	texts: Texts,
): string {
	return texts[toLanguage(query.lang)];
}

/** Makes an error whose message the app shows to the customer. */
export function refusal(
	call: Call,
	status: number,
	error: { type: string; reason?: string; subject: string; message: Texts },
): Refusal {
	const message = inLanguageOf(call, error.message);
	return new Refusal(status, { reason: "invalid", ...error, message });
}

/** Throws when anything is wrong with a form: one error for each of its fields. */
export function checkForm(
	call: Call,
	faults: Record<string, Texts | false | undefined>,
): void {
	const errors = Object.entries(faults).flatMap(([subject, message]) =>
		message
			? {
					type: "ValidationError",
					reason: "invalid",
					message: inLanguageOf(call, message),
					subject,
				}
			: [],
	);
	if (errors.length > 0) throw new Failure(400, { errors });
}
