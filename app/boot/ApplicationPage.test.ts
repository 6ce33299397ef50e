/*
 * Checks that `openUrl` hands `window.open` the translated close caption, with the language taken
 * from the settings.
 */
import context from "ambientbox";
import { Settings } from "prefkeep";
import { expect, test, vi } from "vitest";
import { load } from "../../packages/vendora/localizations";
import { fillConfiguration } from "../configuration";
import ApplicationPage from "./ApplicationPage";

test("the button that closes the in-app browser is in the customer's language", async () => {
	fillConfiguration();
	context.settings = new Settings();
	// Answers "it" for whatever key is asked.
	vi.spyOn(context.settings, "get").mockReturnValue("it");
	// The Italian texts must be loaded before `openUrl` looks up the caption.
	await load("it");
	const open = vi.spyOn(window, "open").mockReturnValue(null);
	new ApplicationPage().openUrl("https://calvory.example");
	expect(open).toHaveBeenCalledExactlyOnceWith(
		"https://calvory.example",
		"_blank",
		"location=no,closebuttoncaption=Chiudi",
	);
	open.mockRestore();
});
