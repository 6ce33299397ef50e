import context from "ambientbox";
import { l } from "../core/country/localizations";
import { parseUrl } from "../core/requests/urls";
import type PushNotification from "./PushNotification";

const SCHEME = "calvory://";

/**
 * Opens what the customer has chosen outside of the app. Otherwise shows the message,
 * with its own buttons or those that it needs, and opens what she chooses now.
 */
export function showMessage(notification: PushNotification): void {
	const { title, body, action, appStarted, openURLDirectly } =
		notification.attributes;
	const link = notification.getData("url");
	const chosen = appStarted ? undefined : action?.actionID;
	const target = notification.getData(`button-${chosen}`);
	if (link && !target && (!appStarted || openURLDirectly)) {
		open(link);
		return;
	}
	if (chosen) open(target);
	const buttons = chosen ? [close()] : listButtons(notification, link);
	const request = {
		title: title ?? "",
		message: body ?? "",
		buttonLabels: buttons.map(({ text }) => text),
		isChoice: true,
	};
	context.dialogs.confirm(request, (number) =>
		open(buttons[number - 1]?.target),
	);
}

interface Button {
	text: string;
	target?: unknown;
}

function listButtons(notification: PushNotification, link: unknown): Button[] {
	const own = notification.get("actionButtons") ?? [];
	if (own.length > 0)
		return own.map(({ id, text }) => ({
			text,
			target: notification.getData(`button-${id}`),
		}));
	if (!link) return [close()];
	const text = l("IN_APP_NOTIFICATION->BUTTON_CLOSE_AND_OPEN_URL");
	return [{ text, target: link }, close()];
}

function close(): Button {
	return { text: l("IN_APP_NOTIFICATION->BUTTON_CLOSE") };
}

/** A path of the app, or an address. It comes from outside, and is checked as such. */
function open(target: unknown): void {
	const link = String(target ?? "").trim();
	if (!link) return;
	window.handleOpenURL?.(parseUrl(link)?.host ? link : SCHEME + link);
}
