import { loadViews } from "vendora";
import { beforeAll, beforeEach } from "vitest";
import { fillConfiguration } from "../../app/configuration";
import type { CountryAttributes } from "../../packages/vendora/lib/core/country/CountryAttributes";
import { Shop, useShop } from "./Shop";
import { enterCountry, openDatabase, signIn, startServices } from "./services";

interface Needs {
	/** With "perTest", every test has a new shop. With "none" there is no shop. */
	shop?: "perTest" | "none";
	/** Whether the services start again before every test, with nobody signed in and nothing stored. */
	restart?: boolean;
	/** Whether the classes that are made by name are loaded. */
	views?: boolean;
	/** Whether the live database is connected. */
	database?: boolean;
	/** The settings of the customer's country. */
	country?: CountryAttributes;
	/** Whether Giulia is signed in, a customer with orders, addresses, a card and points. */
	customer?: boolean;
}

/**
 * Opens a shop for the tests of a file, and starts the services of the app. Call it above the
 * hooks of the file, which need all of this.
 */
export function useApp(needs: Needs = {}): Shop {
	const { shop, restart, views, database, country, customer } = needs;
	const opened = shop === "none" ? new Shop() : useShop(shop);
	if (shop === "none") beforeAll(() => void fillConfiguration());
	if (views) beforeAll(() => loadViews());
	if (database) beforeAll(openDatabase);
	const before = restart || shop === "perTest" ? beforeEach : beforeAll;
	before(async () => {
		await startServices();
		if (country) enterCountry(country);
		if (customer) await signIn();
	});
	return opened;
}
