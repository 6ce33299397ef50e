import { plugin } from "./bridge";

/** An iPhone has a page for each; Android shows what it has of the app. */
type Topic = "notification";

interface PhoneSettings {
	open(topic: Topic, done: () => void, failed: () => void): void;
}

declare module "./bridge" {
	interface Plugins {
		phoneSettings: PhoneSettings;
	}
}

/** Shows what the phone's system lets the app do. A browser has no such page. */
export function openPhoneSettings(topic: Topic): void {
	const ignore = () => {};
	plugin("phoneSettings")?.open(topic, ignore, ignore);
}
