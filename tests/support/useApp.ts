import { loadViews } from "vendora";
import { beforeAll, beforeEach } from "vitest";
import { fillConfiguration } from "../../app/configuration";
import type { CountryAttributes } from "../../packages/vendora/lib/core/country/CountryAttributes";
import { Shop, useShop } from "./Shop";
import { enterCountry, openDatabase, signIn, startServices } from "./services";

interface Needs {
	/** "anew" opens another one for every test; with "none", nothing answers a request. */
	shop?: "anew" | "none";
	/** Whether the services start anew for every test: nobody is signed in, nothing is stored. */
	restart?: boolean;
	/** The classes that are made by name. */
	views?: boolean;
	/** The live database. */
	database?: boolean;
	/** The settings of the customer's country. */
	country?: CountryAttributes;
	/** Giulia is signed in, who has some of everything. */
	customer?: boolean;
}

/**
 * Opens a shop for the tests of a file, and starts the services of the app in it. The call
 * stands above the hooks of the file, which then find all of this in place.
 */
export function useApp(needs: Needs = {}): Shop {
	const { shop, restart, views, database, country, customer } = needs;
	const opened = shop === "none" ? new Shop() : useShop(shop);
	if (shop === "none") beforeAll(() => void fillConfiguration());
	if (views) beforeAll(() => loadViews());
	if (database) beforeAll(openDatabase);
	const before = restart || shop === "anew" ? beforeEach : beforeAll;
	before(async () => {
		await startServices();
		if (country) enterCountry(country);
		if (customer) await signIn();
	});
	return opened;
}
