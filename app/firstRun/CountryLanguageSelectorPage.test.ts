/*
 * Drives the country and language screen through its DOM and checks what comes out of it: a call
 * of `next`, or an event on the app's pubsub, which `heard` records. The tests take "it" as the
 * running country, so "es" counts as a change and "it" as the way back. Each test presents the
 * page anew through `open`, then uses its button and country field.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { utils } from "vendora";
import { beforeEach, expect, test, vi } from "vitest";
import { openScreen } from "../../tests/support/services";
import { useApp } from "../../tests/support/useApp";
import { loadTexts } from "../localizations/loadTexts";
import CountryLanguageSelectorPage from "./CountryLanguageSelectorPage";

const next = vi.fn();
const heard = vi.fn();

useApp({ shop: "none", restart: true });

beforeEach(async () => {
	openScreen();
	const countrySettings = { params: { countryCode: "it" }, get: () => [] };
	Object.assign(context, { countrySettings });
	await loadTexts("en");
	vi.clearAllMocks();
	context.pubsub.on("all", heard);
});

function find<E extends Element>(selector: string): E {
	const element = document.querySelector<E>(selector);
	if (!element) throw new Error(`There is no ${selector}`);
	return element;
}

/** Opens the screen, and gives its button and its field for the country. */
async function open() {
	CountryLanguageSelectorPage.present(next);
	// The form fills its fields 50 ms after it is rendered, so the options aren't there yet when
	// `present` returns.
	await vi.waitFor(() => find("#countryIso [value='at']"));
	const countries = find<HTMLSelectElement>("#countryIso");
	return { button: find<HTMLButtonElement>("form button"), countries };
}

function choose(select: HTMLSelectElement, value: string): void {
	select.value = value;
	// Setting `value` from code fires no event, so the change has to be sent by hand.
	select.dispatchEvent(new Event("change", { bubbles: true }));
}

test("the first route waits until the choice is confirmed, once", async () => {
	const { button, countries } = await open();
	expect(countries.value).toBe("it");
	const language = find<HTMLSelectElement>("#language");
	await vi.waitFor(() => expect(language.value).toBe("en"));
	expect(next).not.toHaveBeenCalled();
	button.click();
	// The form debounces its submit and the page listens for "end" with `once`, so a double click
	// still goes on only once.
	button.click();
	expect(next).toHaveBeenCalledOnce();
	expect(context.viewstack.size()).toBe(0);

	// Confirming has marked the choice as made, so this call reaches `next` directly and pushes no
	// page.
	CountryLanguageSelectorPage.present(next);
	expect(next).toHaveBeenCalledTimes(2);
	expect(heard).not.toHaveBeenCalled();
});

test("the app restarts when the customer has chosen another country", async () => {
	const { button } = await open();
	// Set behind the field's back, so no "change:country" is raised: only the comparison at submit
	// can notice that "es" isn't the running "it".
	utils.setCountryCode("es");
	button.click();
	expect(heard.mock.calls).toEqual([["app:restart"]]);
	expect(next).not.toHaveBeenCalled();
});

test("when a country's settings can't be read, the field says so and the customer can go on", async () => {
	const { button, countries } = await open();
	choose(countries, "es");
	expect(heard.mock.calls).toEqual([["change:country", "es"]]);
	expect(button.className).toContain("loading");

	// The page reacts to errors only while it waits, which it does here because "es" differs from
	// the running country.
	context.pubsub.trigger("error", new Error("timeout"));
	expect(find("#countryIso-invalid").textContent).toBe("Internet disconnected");
	expect(button.className).not.toContain("loading");

	choose(countries, "it");
	expect(find("#countryIso-invalid").textContent).toBe("");
	expect(button.className).not.toContain("loading");
});

test("when the phone names no country, the customer has to choose one", async () => {
	utils.setCountryCode("");
	const { button, countries } = await open();
	// Without a country code the form puts an empty option first and renders the button disabled;
	// choosing "at" enables it.
	expect(countries.value).toBe("");
	expect(button.disabled).toBe(true);
	choose(countries, "at");
	expect(button.disabled).toBe(false);
});
