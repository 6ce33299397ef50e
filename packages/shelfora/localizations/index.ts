/*
 * Gives the catalogue one loader per language, each importing its messages only when called.
 */
import { createCatalogue } from "phrasebook";
import type { en } from "./en";

export const { load, messagesFor } = createCatalogue<typeof en>({
	en: async () => (await import("./en")).en,
	it: async () => (await import("./it")).it,
	es: async () => (await import("./es")).es,
});
