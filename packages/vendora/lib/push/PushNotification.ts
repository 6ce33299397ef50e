import CoreModel from "../core/records/CoreModel";

export interface ActionButton {
	id: string;
	text: string;
}

export interface PushNotificationAttributes {
	id: string;
	title?: string | null;
	body?: string | null;
	subtitle?: null;
	/** `url`, the address of each button as `button-{id}`, and values of other features. */
	data?: Record<string, unknown>;
	actionButtons?: ActionButton[];
	/** The message as its service sent it. */
	raw?: unknown;
	/** The button that the customer tapped outside of the app. */
	action?: { actionID?: string } | null;
	/** True when the message reached the running app, false when a tap on it opened the app. */
	appStarted?: boolean;
	/** Whether its link opens without a dialog. */
	openURLDirectly?: boolean;
}

/** A message from one of the push services. */
export default class PushNotification extends CoreModel<PushNotificationAttributes> {
	getData(key: string): unknown {
		return this.get("data")?.[key];
	}
}
