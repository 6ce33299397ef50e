import CoreModel from "../core/records/CoreModel";

export interface PushNotificationAttributes {
	id: string;
	title?: string | null;
	body?: string | null;
	subtitle?: null;
	/** `url`, what each button opens as `button-{id}`, and what a feature needs. */
	data?: Record<string, unknown>;
	actionButtons?: { id: string; text: string }[];
	/** As it came from its service. */
	raw?: unknown;
	/** The button by which the customer opened it outside of the app. */
	action?: { actionID?: string } | null;
	/** Whether it reached the running app; otherwise it brought the customer there. */
	appStarted?: boolean;
	/** Whether its link opens without a question. */
	openURLDirectly?: boolean;
}

/** A message from one of the push services. */
export default class PushNotification extends CoreModel<PushNotificationAttributes> {
	getData(key: string): unknown {
		return this.get("data")?.[key];
	}
}
