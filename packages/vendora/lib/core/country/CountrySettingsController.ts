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
	/** The attributes that the record has before the answer comes. */
	countrySettingsPresetAttributes?: CountryAttributes;
}

/** Where the last settings are kept for the next start. */
const COPY_KEY = "countrySettings";

/**
 * The first start waits no longer than this for the settings. Abroad it waits longer, because the
 * defaults lead to Italy's catalogue and stock. The boot page reports a failure after ten seconds.
 */
const FIRST_WAIT_MS = { home: 3000, abroad: 7000 };

/** Loads the settings of a country. */
export default class CountrySettingsController {
	/**
	 * The boot step that puts the country's settings in place. If the last start has stored them,
	 * the start goes on at once, and reads the new ones later. Otherwise it waits a while; if no
	 * settings come, the defaults apply.
	 */
	static initializeMiddleware: Middleware = (context, next) => {
		const countryCode = getCountryCode() ?? env.ITALIAN_COUNTRY_CODE;
		const copy = readCopy(countryCode);
		const params = { countryCode };
		const settings = create("CountrySettings", copy, { params });
		context.countrySettings = settings;
		// Settings that come after `FIRST_WAIT_MS` are stored, too.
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
			const isHome = countryCode === env.ITALIAN_COUNTRY_CODE;
			setTimeout(next, FIRST_WAIT_MS[isHome ? "home" : "abroad"]);
		}
	};

	/** Loads the given record again, or the record of the country with the given code. */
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

/** When the storage is full, no copy is kept, and the next start waits for the settings. */
function writeCopy(countryCode: string, attributes: CountryAttributes): void {
	try {
		const copy = JSON.stringify({ ...attributes, countryCode });
		localStorage.setItem(COPY_KEY, copy);
	} catch {
		localStorage.removeItem(COPY_KEY);
	}
}
