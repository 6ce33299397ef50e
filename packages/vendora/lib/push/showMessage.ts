import context from "ambientbox";
import { l } from "../core/country/localizations";
import { readRecords } from "../core/records/readRecords";
import { parseUrl } from "../core/requests/urls";
import type PushNotification from "./PushNotification";
import type { ActionButton } from "./PushNotification";

const SCHEME = "calvory://";

/**
 * Opens the link of the message, or of the button that the customer has tapped outside of the
 * app. Otherwise it shows the message with buttons, and opens the link of the tapped button.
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
	const own = readRecords<ActionButton>(notification.get("actionButtons"));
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

/**
 * Opens a path of the app or a whole address. `handleOpenURL` checks it, because it comes
 * from outside.
 */
function open(target: unknown): void {
	const link = String(target ?? "").trim();
	if (!link) return;
	window.handleOpenURL?.(parseUrl(link)?.host ? link : SCHEME + link);
}
