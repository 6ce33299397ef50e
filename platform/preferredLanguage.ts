import { plugin } from "./bridge";
import { inTime } from "./inTime";

/** Tells the language that the customer has set on the phone. */
interface GlobalizationPlugin {
	getPreferredLanguage(
		found: (language: { value: string }) => void,
		failed: (error: unknown) => void,
	): void;
}

declare module "./bridge" {
	interface Plugins {
		globalization: GlobalizationPlugin;
	}
}

/**
 * Gives the first of the customer's languages as a tag such as "de-DE", or an empty text
 * when the phone doesn't answer in time. An error means that the phone doesn't know it.
 */
export function getPreferredLanguage(
	done: (error: unknown, tag?: string) => void,
): void {
	const globalization = plugin("globalization");
	if (Array.isArray(navigator.languages)) {
		done(null, navigator.languages[0] ?? "");
	} else if (globalization) {
		const answer = inTime(done, null, "");
		globalization.getPreferredLanguage(
			({ value }) => answer(null, value),
			(error) => answer(error ?? new Error("No preferred language")),
		);
	} else {
		done(null, "");
	}
}
