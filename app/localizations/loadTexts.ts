import { loadTexts as loadStoreTexts } from "shelfora";
import { loadTexts as loadCoreTexts } from "vendora";
import { load } from ".";

/** Everything the app says in a language; look-ups give texts from then on. */
export async function loadTexts(language: string): Promise<void> {
	await Promise.all([
		loadCoreTexts(language),
		loadStoreTexts(language),
		load(language),
	]);
}
