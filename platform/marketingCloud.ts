import { plugin } from "./bridge";
import { remotePlugin } from "./remotePlugins";

type Success = (answer?: unknown) => void;
type Failure = (reason?: unknown) => void;

/** Fields without a value are missing or null. */
export interface MarketingEvent {
	values?: {
		/** The message's text. */
		alert?: string | null;
		title?: string | null;
		url?: string | null;
		/** "openDirect" opens the address without a question. */
		type?: string | null;
	} | null;
}

/** The service by which the marketing department reaches customers. */
export interface MarketingCloud {
	setContactKey(key: string, success: Success, failure: Failure): void;
	addTag(tag: string, success: Success, failure: Failure): void;
	removeTag(tag: string, success: Success, failure: Failure): void;
	setAttribute(
		name: string,
		value: string,
		success: Success,
		failure: Failure,
	): void;
	getTags(success: (tags: string[]) => void, failure: Failure): void;
	getDeviceId(success: (id: string) => void, failure: Failure): void;
	getContactKey(success: (key: string) => void, failure: Failure): void;
	getAttributes(success: (values: object) => void, failure: Failure): void;
	enablePush(success: Success, failure: Failure): void;
	disablePush(success: Success, failure: Failure): void;
	/**
	 * Over the remote connection the ending "Listener" decides that the callback stays for each
	 * event; a second one replaces the first.
	 */
	setOnNotificationOpenedListener(
		listener: (event?: MarketingEvent | null) => void,
	): void;
	setOnUrlActionListener(listener: (address?: string) => void): void;
}

declare module "./bridge" {
	interface Plugins {
		marketingCloud: MarketingCloud;
	}
}

/**
 * Undefined without a plugin and before `connectPlugins` has made a connection, so a caller that
 * asks too early gets nothing.
 */
export function getMarketingCloud(): MarketingCloud | undefined {
	return plugin("marketingCloud") ?? remotePlugin("marketingCloud");
}
