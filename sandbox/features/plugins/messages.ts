import { randomUUID } from "node:crypto";
import type { PluginEvent, Tag } from "./Phone";

/** A push message to the customer, before it takes the form of one of the two services. */
export interface Message {
	/** The service that sends it. */
	plugin?: "oneSignal" | "marketingCloud";
	/** Only pages that have sent this tag get the message. */
	tag?: Tag;
	title?: string;
	body?: string;
	/** Tells the app what to do with the message: `url`, `button-{id}`, `action` … */
	data?: Record<string, unknown>;
	buttons?: { id: string; text: string }[];
	/** The customer tapped the message outside the app, which opened the app. */
	isOpened?: boolean;
	/** The id of the button that the customer tapped. */
	button?: string;
	/** The app opens the address without asking. Only the marketing service can do this. */
	opensDirectly?: boolean;
}

/** The event with which the plugin of the service passes a message to the app. */
export function toPluginEvent(message: Message): PluginEvent {
	return message.plugin === "marketingCloud"
		? toMarketingEvent(message)
		: toPushEvent(message);
}

function toPushEvent(message: Message): PluginEvent {
	const { title, body, data, buttons, isOpened, button } = message;
	const plugin = "oneSignal";
	const payload = {
		notificationID: randomUUID(),
		title,
		body,
		additionalData: data,
		actionButtons: buttons,
		rawPayload: JSON.stringify({ title, alert: body, custom: { a: data } }),
	};
	if (!isOpened)
		return {
			plugin,
			operation: "setNotificationWillShowInForegroundHandler",
			args: [{ payload }],
		};
	const action = button && { actionID: button };
	return {
		plugin,
		operation: "setNotificationOpenedHandler",
		args: [{ notification: { payload }, action }],
	};
}

/** For a message without a text, the plugin passes only the address. */
function toMarketingEvent({
	title,
	body,
	data,
	opensDirectly,
}: Message): PluginEvent {
	const plugin = "marketingCloud";
	const url = data?.url;
	if (!title && !body)
		return { plugin, operation: "setOnUrlActionListener", args: [url] };
	const type = opensDirectly ? "openDirect" : undefined;
	return {
		plugin,
		operation: "setOnNotificationOpenedListener",
		args: [{ values: { alert: body, title, url, type } }],
	};
}
