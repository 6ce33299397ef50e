import context from "ambientbox";
import { getCountryCode } from "../country/countries";
import { getLanguage } from "../country/currentLanguage";
import RecordStore from "../helpers/RecordStore";
import CoreModel, { type Attributes } from "../records/CoreModel";
import type { SyncMethod, SyncOptions } from "../requests/hybrisSync";

/** What can be switched; the rest is kept in step by the app. */
interface SettingsAttributes {
	/** Whether push messages are wanted, and allowed by the phone. */
	pushNotification: boolean;
	geolocation: boolean;
	/** Whether the phone may notice that the customer enters a store. */
	geofence: boolean;
	/** Whether a fingerprint signs the customer in. */
	fingerprint: boolean;
	countryCode: string | undefined;
	language: string;
}

const GEOFENCE_DELAY_MS = 150;

const store = new RecordStore("Settings");

/** The customer's choices for this device, which they never leave. */
export default class Settings extends CoreModel<SettingsAttributes> {
	override defaults(): SettingsAttributes {
		return {
			pushNotification: false,
			geolocation: false,
			geofence: false,
			fingerprint: false,
			countryCode: getCountryCode(),
			language: getLanguage(),
		};
	}

	override sync(method: SyncMethod, model: this, options?: SyncOptions) {
		return store.sync(method, model, options);
	}

	/** Before the record has its id, it comes as the only one of a list. */
	override parse(answer: Attributes | Attributes[]): Attributes {
		return super.parse(Array.isArray(answer) ? answer[0] : answer);
	}

	/** Whether it is switched on, on request by what is stored now. */
	enabled(key: keyof SettingsAttributes, isReadAgain = false): boolean {
		if (isReadAgain) this.fetch();
		return Number(this.get(key)) === 1;
	}

	pushNotification(value: unknown): this {
		this.save({ pushNotification: value === true });
		return this;
	}

	/** The position service follows. */
	geolocation(value: unknown): this {
		const isOn = value === true;
		this.save({ geolocation: isOn });
		if (isOn) context.geolocation.enable();
		else context.geolocation.disable();
		return this;
	}

	/** The phone follows a moment later, and `done` hears what it says. */
	geofence(
		value = false,
		done: (outcome?: unknown) => void = () => {},
		silent = false,
	): this {
		this.save({ geofence: value }, { silent });
		context.cache.set("geofence", value);
		setTimeout(() => {
			const { nativeUtilities } = context;
			if (value) nativeUtilities.enableGeofence(() => done(), done);
			else nativeUtilities.disableGeofence(done, done);
		}, GEOFENCE_DELAY_MS);
		return this;
	}
}
