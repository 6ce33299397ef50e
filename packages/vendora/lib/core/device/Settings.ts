import context from "ambientbox";
import { getCountryCode } from "../country/countries";
import { getLanguage } from "../country/currentLanguage";
import RecordStore from "../helpers/RecordStore";
import CoreModel, { type Attributes } from "../records/CoreModel";
import type { SyncMethod, SyncOptions } from "../requests/hybrisSync";

/** The customer's switches; the app itself keeps country and language up to date. */
interface SettingsAttributes {
	/** Whether the customer wants push messages and the phone allows them. */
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

/** The customer's choices for this device. They are stored on it alone. */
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

	/** While the record has no id, the store answers with a list that has only this record. */
	override parse(answer: Attributes | Attributes[]): Attributes {
		return super.parse(Array.isArray(answer) ? answer[0] : answer);
	}

	/** Whether a switch is on. With `isReadAgain`, the stored state is read first. */
	enabled(key: keyof SettingsAttributes, isReadAgain = false): boolean {
		if (isReadAgain) this.fetch();
		return Number(this.get(key)) === 1;
	}

	pushNotification(value: unknown): this {
		this.save({ pushNotification: value === true });
		return this;
	}

	/** Also switches the position service on or off. */
	geolocation(value: unknown): this {
		const isOn = value === true;
		this.save({ geolocation: isOn });
		if (isOn) context.geolocation.enable();
		else context.geolocation.disable();
		return this;
	}

	/** Stores the choice, tells the phone a moment later, and passes the phone's answer to `done`. */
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
