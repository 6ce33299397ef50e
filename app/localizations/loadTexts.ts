import { loadTexts as loadStoreTexts } from "shelfora";
import { loadTexts as loadCoreTexts } from "vendora";
import { load } from ".";

/** Loads all texts of the app in one language. They can be looked up only afterwards. */
export async function loadTexts(language: string): Promise<void> {
	await Promise.all([
		loadCoreTexts(language),
		loadStoreTexts(language),
		load(language),
	]);
}
