import { plugin } from "./bridge";
import { remotePlugin } from "./remotePlugins";

/** A message as the service hands it over. */
export interface PushPayload {
	notificationID?: string;
	title?: string;
	body?: string;
	additionalData?: Record<string, unknown>;
	actionButtons?: { id: string; text: string }[];
	/** As it came from the sender. */
	rawPayload?: unknown;
}

/** Some versions have the message itself in the place of its payload. */
export interface PushEvent {
	payload?: PushPayload | null;
	notification?: PushPayload | null;
}

export interface OpenedPushEvent {
	notification?: (PushPayload & { payload?: PushPayload | null }) | null;
	/** The button by which the customer opened it. */
	action?: { actionID?: string } | null;
}

export interface DeviceState {
	hasNotificationPermission: boolean;
	userId: string;
}

interface Subscription {
	isSubscribed?: boolean;
	userId?: string;
}

/** The service that sends the shop's messages. */
export interface OneSignal {
	sendTag(name: string, value: unknown): void;
	deleteTag(name: string): void;
	setLocationShared(isShared: boolean): void;
	postNotification(
		request: object,
		success: (answer?: { id?: string }) => void,
		failure: (reason: unknown) => void,
	): void;
	provideUserConsent(isGiven: boolean): void;
	getDeviceState(done: (state: DeviceState) => void): void;
	disablePush(isDisabled: boolean): void;
	setRequiresUserPrivacyConsent(isRequired: boolean): void;
	setAppId(id: string): void;
	setNotificationWillShowInForegroundHandler(
		handler: (event?: PushEvent | null) => void,
	): void;
	setNotificationOpenedHandler(
		handler: (event?: OpenedPushEvent | null) => void,
	): void;
	addSubscriptionObserver(
		observer: (change: { from?: Subscription; to?: Subscription }) => void,
	): void;
}

declare module "./bridge" {
	interface Plugins {
		oneSignal: OneSignal;
	}
}

export function getOneSignal(): OneSignal | undefined {
	return plugin("oneSignal") ?? remotePlugin("oneSignal");
}
