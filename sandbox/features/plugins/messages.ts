import { randomUUID } from "node:crypto";
import type { News } from "./Phone";

/** A message to the customer, as the marketing department would write it. */
export interface Message {
	/** The service that sends it. */
	plugin?: "oneSignal" | "marketingCloud";
	title?: string;
	body?: string;
	/** What the app does with it: `url`, `button-{id}`, `action` … */
	data?: Record<string, unknown>;
	buttons?: { id: string; text: string }[];
	/** The customer opened it among the phone's messages; it brought her to the app. */
	isOpened?: boolean;
	/** The button with which she opened it. */
	button?: string;
	/** Opens its address without a question. The marketing service alone knows this. */
	opensDirectly?: boolean;
}

/** The way in which the plugin of its service hands a message over. */
export function newsOf(message: Message): News {
	return message.plugin === "marketingCloud"
		? marketingNews(message)
		: pushNews(message);
}

function pushNews(message: Message): News {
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

/** A message without a word is a mere address. */
function marketingNews({ title, body, data, opensDirectly }: Message): News {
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
