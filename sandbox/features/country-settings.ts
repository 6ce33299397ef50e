import type { Sandbox } from "../sandbox";
import { countries, settingsOf } from "./country-settings/countries";

/** The home country has a place of its own, beside the region of all others. */
export default function countrySettings({ database }: Sandbox): void {
	for (const country of countries) {
		const place = country === "it" ? "it" : `eu/${country}`;
		database.write(`/countrySettings/${place}`, settingsOf(country));
	}
}
