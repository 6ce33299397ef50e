import { plugin } from "./bridge";
import { callWhenIdle } from "./idleCalls";
import { remotePlugin } from "./remotePlugins";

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

/** Always gives a service, which does nothing without the plugin. Its calls wait until the page is idle. */
export function getAnalytics(): Analytics {
	const service = plugin("analytics") ?? remotePlugin("analytics") ?? nothing;
	return {
		setUserId: (id) => callWhenIdle(() => service.setUserId(id)),
		setUserProperty: (name, value) =>
			callWhenIdle(() => service.setUserProperty(name, value)),
		setCurrentScreen: (name) =>
			callWhenIdle(() => service.setCurrentScreen(name)),
		logEvent: (name, parameters) =>
			callWhenIdle(() => service.logEvent(name, parameters)),
		setEnabled: (isOn) => callWhenIdle(() => service.setEnabled(isOn)),
	};
}
