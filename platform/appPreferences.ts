import { plugin } from "./bridge";

type Callback = (answer?: unknown) => void;

/** Keeps values where other parts of the phone's system can read them. */
interface AppPreferences {
	store(
		success: Callback,
		failure: Callback,
		key: string,
		value: unknown,
	): void;
}

declare module "./bridge" {
	interface Plugins {
		appPreferences: AppPreferences;
	}
}

/** Does nothing in a browser. */
export function keepPreference(key: string, value: unknown): void {
	const ignore = () => {};
	plugin("appPreferences")?.store(ignore, ignore, key, value);
}
