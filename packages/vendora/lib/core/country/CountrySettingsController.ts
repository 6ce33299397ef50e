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

/** Holds the settings that came last, until fresh ones do. */
const COPY_KEY = "countrySettings";

/** Nobody looks at a placeholder for longer than this. */
const FIRST_WAIT_MS = 3000;

/** Loads how the shop works in a country. */
export default class CountrySettingsController {
	/**
	 * The boot step that puts the country's settings in place. With those of the last
	 * start at hand it goes on at once, and the fresh ones follow; without them it
	 * waits a while, and until they come the defaults serve.
	 */
	static initializeMiddleware: Middleware = (context, next) => {
		const countryCode = getCountryCode() ?? env.ITALIAN_COUNTRY_CODE;
		const copy = readCopy(countryCode);
		const params = { countryCode };
		const settings = create("CountrySettings", copy, { params });
		context.countrySettings = settings;
		const fetch = () => {
			const end = Performance.measure("fetch country settings");
			const { fetchCountrySettingsAndWait } = CountrySettingsController;
			fetchCountrySettingsAndWait(settings, (error) => {
				end();
				if (!error) writeCopy(countryCode, settings.attributes);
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

	/** Loads a record anew, or that of a country. */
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

/** Another country's copy would show the wrong money. */
function readCopy(country: string): CountryAttributes | undefined {
	try {
		const copy = JSON.parse(localStorage.getItem(COPY_KEY) ?? "null");
		const { countryCode, ...attributes } = copy;
		return countryCode === country ? attributes : undefined;
	} catch {
		return undefined;
	}
}

/** A storage that is full costs the next start its head start, and no more. */
function writeCopy(countryCode: string, attributes: CountryAttributes): void {
	try {
		const copy = JSON.stringify({ ...attributes, countryCode });
		localStorage.setItem(COPY_KEY, copy);
	} catch {
		localStorage.removeItem(COPY_KEY);
	}
}
