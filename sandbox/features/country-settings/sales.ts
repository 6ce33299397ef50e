import type { Database } from "../../database/database";
import { Refusal } from "../../http/failure";
import { countries } from "./countries";

/** With "pre-sales", the prices are reduced already, but the app doesn't announce the sales yet. */
const states = ["sales", "pre-sales", "none"];

/** The path of a country's settings in the live database. */
export function settingsPathOf(country: string): string {
	const isHome = country === "it";
	return `/countrySettings/${isHome ? "it" : `eu/${country}`}`;
}

export function hasSalesPrices(database: Database, country: string): boolean {
	const state = database.read(`${settingsPathOf(country)}/sales`);
	return state === "sales" || state === "pre-sales";
}

/** Begins or ends the sales, in one country or in all. */
export function changeSales(
	database: Database,
	state: unknown,
	country: unknown,
): void {
	const chosen = countries.filter((one) => one === (country ?? one));
	if (!states.includes(String(state)) || chosen.length === 0)
		throw new Refusal(400, {
			type: "UnknownStateError",
			reason: "unknown",
			message: `The state of the sales is one of ${states.join(", ")}, the country one of ${countries.join(", ")}`,
			subject: "state",
		});
	for (const one of chosen)
		database.write(`${settingsPathOf(one)}/sales`, state);
}
