import { create } from "classbin";
import { afterStart } from "platform/afterStart";
import type { Middleware } from "routeworks";
import { type Optional, readOptional } from "../helpers/readOptional";
import Performance from "../performance/Performance";
import type { CountryAttributes } from "./CountryAttributes";
import CountrySettings from "./CountrySettings";
import { getCountryCode } from "./countries";

type Callback = (error: unknown, settings?: CountrySettings) => void;

interface FetchOptions {
	/** What the record starts with. */
	countrySettingsPresetAttributes?: CountryAttributes;
}

/** Where the last settings are kept for the next start. */
const COPY_KEY = "countrySettings";

/** The first start waits no longer than this for the settings. */
const FIRST_WAIT_MS = 3000;

/** Loads the settings of a country. */
export default class CountrySettingsController {
	/**
	 * The boot step that puts the country's settings in place. With those of the last start
	 * it goes on at once, and reads the new ones later. Without them it waits a while; if
	 * nothing comes, the defaults apply.
	 */
	static initializeMiddleware: Middleware = (context, next) => {
		const countryCode = getCountryCode() ?? env.ITALIAN_COUNTRY_CODE;
		const copy = readCopy(countryCode);
		const params = { countryCode };
		const settings = create("CountrySettings", copy, { params });
		context.countrySettings = settings;
		// Also raised for settings that come after the wait for them has ended.
		settings.on("sync", () => writeCopy(countryCode, settings.attributes));
		const fetch = () => {
			const end = Performance.measure("fetch country settings");
			const { fetchCountrySettingsAndWait } = CountrySettingsController;
			fetchCountrySettingsAndWait(settings, () => {
				end();
				next();
			});
		};
		if (copy) {
			next();
			afterStart(fetch);
		} else {
			fetch();
			setTimeout(next, FIRST_WAIT_MS);
		}
	};

	/** Loads the given record again, or else the record of a country. */
	static fetchCountrySettingsAndWait(
		country: string | CountrySettings,
		...args: Optional<FetchOptions, Callback>
	): void {
		const [options = {}, done] = readOptional(args);
		const settings = toRecord(country, options.countrySettingsPresetAttributes);
		settings.fetch({
			success: () => done(null, settings),
			error: (_settings, _place, { errorThrown }) =>
				done(errorThrown ?? new Error("No country settings")),
		});
	}
}

function toRecord(
	country: unknown,
	preset: CountryAttributes | undefined,
): CountrySettings {
	if (country instanceof CountrySettings) return country;
	if (typeof country !== "string") throw new Error("tipo non supportato");
	return create("CountrySettings", preset, {
		params: { countryCode: country },
	});
}

/** Reads the copy only for the same country, because another country can have another currency. */
function readCopy(country: string): CountryAttributes | undefined {
	try {
		const copy = JSON.parse(localStorage.getItem(COPY_KEY) ?? "null");
		const { countryCode, ...attributes } = copy;
		return countryCode === country ? attributes : undefined;
	} catch {
		return undefined;
	}
}

/** When the storage is full, the next start waits for the settings. */
function writeCopy(countryCode: string, attributes: CountryAttributes): void {
	try {
		const copy = JSON.stringify({ ...attributes, countryCode });
		localStorage.setItem(COPY_KEY, copy);
	} catch {
		localStorage.removeItem(COPY_KEY);
	}
}
