import { plugin } from "./bridge";
import { distantPlugin } from "./distantPlugins";

/** The service that counts what customers do in the app. */
export interface Analytics {
	setUserId(id: string | null): void;
	setUserProperty(name: string, value: unknown): void;
	setCurrentScreen(name: string | null): void;
	logEvent(name: string, parameters: object): void;
	/** Whether anything is counted. */
	setEnabled(isOn: boolean): void;
}

declare module "./bridge" {
	interface Plugins {
		analytics: Analytics;
	}
}

const nothing: Analytics = {
	setUserId() {},
	setUserProperty() {},
	setCurrentScreen() {},
	logEvent() {},
	setEnabled() {},
};

/** Lets nobody ask whether the plugin is there. */
export function getAnalytics(): Analytics {
	return plugin("analytics") ?? distantPlugin("analytics") ?? nothing;
}
