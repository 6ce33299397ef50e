import context from "ambientbox";
import { create, getClass } from "classbin";
import type { BaseViewOptions } from "paneworks";
import { isUndefined, omit } from "underscore";
import { l } from "../../country/localizations";
import { vibrate } from "../../device/vibrate";
import type Notification from "../../records/Notification";
import type { NotificationAttributes } from "../../records/Notification";
import {
	type Failure,
	isCancelled,
	readMessage,
	readPlainText,
	readSuccess,
	UPGRADE_REQUIRED,
} from "../../requests/failures";
import CoreView from "../CoreView";
import type NotificationView from "./NotificationView";
import "./NotificationCenterView.css";

declare module "ambientbox" {
	interface Context {
		/** Missing until the customer has passed the first-run screens. */
		notificationCenter?: NotificationCenterView;
	}
}

const UNKNOWN = "UnknownError";

/**
 * Shows a toast for every "notify" (message or record, attributes) and every "error" (error) of
 * the bus. A new toast replaces the one before.
 */
export default class NotificationCenterView extends CoreView {
	constructor(options?: BaseViewOptions) {
		super(options);
		this.listenTo(context.pubsub, "notify", this.parseNotifications);
		this.listenTo(context.pubsub, "error", this.parseErrors);
	}

	override className(): string {
		return "notification-center";
	}

	add(record: Notification): void {
		this.showSubView("toast", this.createNotificationView(record));
		if (record.get("vibrate")) vibrate();
	}

	/** Hides the toast, when what it says no longer applies. */
	hide(): void {
		this.getSubView<NotificationView>("toast")?.hide();
	}

	/**
	 * If `value` is another object than a `Notification`, only its message is used. `attributes`
	 * say how the toast is shown.
	 */
	parseNotifications(
		value: unknown,
		attributes?: NotificationAttributes,
	): void {
		const record = this.#toRecord(value);
		if (!record) return;
		record.set(omit(attributes ?? {}, isUndefined));
		this.add(record);
	}

	parseErrors(error: unknown): void {
		// The dialog about the old version says enough.
		const isTooOld = Object(error).status === UPGRADE_REQUIRED;
		if (isCancelled(error) || isTooOld) return;
		const record = create(
			"Notification",
			{
				message: this.#readError(error) || UNKNOWN,
				view: "NotificationErrorView",
			},
			{ parse: true },
		);
		const message = record.get("message");
		const toast = this.getSubView<NotificationView>("toast");
		// One fault can reach the customer by several ways, such as the end of a session.
		if (toast?.isSaying(record)) {
			toast.repeat();
			return;
		}
		this.add(record);
		context.pubsub.trigger("analytics", "error", { message });
	}

	/** The message of a fault that a record's validation has found. */
	parseInvalid(item?: { message?: string }): string | undefined {
		return item?.message;
	}

	parseJSON(body: unknown): string {
		return (typeof body === "string" ? body : readMessage(body)) || UNKNOWN;
	}

	/** The message of an answer in JSON, and any other text as it is. */
	parseXHR(text: string): string {
		try {
			return this.parseJSON(JSON.parse(text));
		} catch {
			return text;
		}
	}

	createNotificationView(model: Notification): NotificationView {
		// The name may be that of any toast, also one of another package.
		const name = model.get("view") as "NotificationView";
		return create(name, { model, parent: this });
	}

	#toRecord(value: unknown): Notification | undefined {
		if (value instanceof getClass("Notification")) return value;
		const message = readSuccess(value);
		return message
			? create("Notification", { message }, { parse: true })
			: undefined;
	}

	#readError(error: unknown): string | undefined {
		if (typeof error === "string") return error;
		if (Array.isArray(error)) return this.parseInvalid(error[0]);
		const failure: Failure = Object(error);
		const { status, responseJSON, responseText } = failure;
		if (responseJSON) return this.parseJSON(responseJSON);
		const message = readMessage(failure);
		const isWithoutText = responseText === undefined && status !== 0;
		if (message || isWithoutText) return message;
		const text = readPlainText(failure);
		return text ? this.parseXHR(text) : l("SERVER_ERROR->TEXT");
	}
}
