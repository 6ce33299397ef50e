import { plugin } from "./bridge";

/** An iPhone has a page of settings for each topic, Android one for the whole app. */
type Topic = "notification";

interface PhoneSettings {
	open(topic: Topic, done: () => void, failed: () => void): void;
}

declare module "./bridge" {
	interface Plugins {
		phoneSettings: PhoneSettings;
	}
}

/** Opens the phone's settings for this app. Does nothing in a browser. */
export function openPhoneSettings(topic: Topic): void {
	const ignore = () => {};
	plugin("phoneSettings")?.open(topic, ignore, ignore);
}
