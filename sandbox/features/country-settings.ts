/*
 * Writes the settings of the countries into the live database at the start, and passes later
 * changes of the sales on to changeSales.
 */
import type { Sandbox } from "../sandbox";
import { countries, settingsOf } from "./country-settings/countries";
import { changeSales, settingsPathOf } from "./country-settings/sales";

export default function countrySettings({ controls, database }: Sandbox): void {
	for (const country of countries)
		database.write(settingsPathOf(country), settingsOf(country));

	controls.on("PUT /sales", ({ body }) =>
		changeSales(database, body.state, body.country),
	);
}
