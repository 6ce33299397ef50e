import context, { type Context } from "ambientbox";
import { create } from "classbin";
import {
	getMessageDiagnostic,
	getMessagePermission,
} from "platform/messagePermission";
import { toBoolean } from "../core/helpers/toBoolean";
import type PushNotification from "./PushNotification";
import type { PushNotificationAttributes } from "./PushNotification";
import { followCustomer, sendPreferences } from "./pushTags";
import { showMessage } from "./showMessage";

declare module "ambientbox" {
	interface Context {
		pushNotificationController: PushNotificationController;
	}
}

/** Switches a service on or off, and answers whether that worked. */
type Switch = () => boolean | Promise<boolean>;

/** The handlers that other modules register, by type. */
interface Handlers {
	SendTag: (name: string, value: unknown) => void;
	DeleteTag: (name: string) => void;
	/** Answers `false` when it shows the message itself. */
	Received: (
		notification: PushNotification,
		answer: (error?: unknown, result?: unknown) => void,
	) => void;
	Subscribe: Switch;
	Unsubscribe: Switch;
}

type Type = keyof Handlers;
type Done = (error?: unknown) => void;

/** The first version of Android that asks before an app may notify. */
const ANDROID_THAT_ASKS = 13;

/** This setting is true while the customer wants no messages, whatever the phone allows. */
const UNWANTED = "push:unwanted";

/**
 * Connects the app with the push services, which register their handlers here. It keeps the
 * customer's choice, sends the customer's tags to the services, and shows their messages.
 */
export default class PushNotificationController {
	static readonly Events = Object.freeze({
		SendTag: "SendTag",
		DeleteTag: "DeleteTag",
		NotificationReceived: "Received",
		Subscribe: "Subscribe",
		Unsubscribe: "Unsubscribe",
	} as const);

	readonly subscriptions: { [T in Type]: Handlers[T][] } = {
		SendTag: [],
		DeleteTag: [],
		Received: [],
		Subscribe: [],
		Unsubscribe: [],
	};
	/** The number of requests to `#switch` that are under way. */
	#switching = 0;
	/** The type of the last request. */
	#latest: "Subscribe" | "Unsubscribe" | undefined;

	constructor() {
		context.pubsub.once("app:ready", () => {
			this.listenForEvents();
			this.checkForPermissionsOnBoot();
			sendPreferences(this);
		});
	}

	/** The boot step that creates the controller. */
	static middleware() {
		return (context: Context, next: () => void) => {
			context.pushNotificationController = new PushNotificationController();
			next();
		};
	}

	/** Registers a handler. The same one is called once, however often it is registered. */
	register<T extends Type>(type: T, handler: Handlers[T]): this {
		if (type === undefined || type === null)
			throw new Error("The type is mandatory");
		if (!Object.hasOwn(this.subscriptions, type))
			throw new Error("Subscription type not found");
		const handlers: Handlers[T][] = this.subscriptions[type];
		if (!handlers.includes(handler)) handlers.push(handler);
		return this;
	}

	listenForEvents(): void {
		followCustomer(this);
	}

	/** Switches messages on or off as the phone allows, unless the customer wants none. */
	async checkForPermissionsOnBoot(): Promise<void> {
		const { models, settings } = context;
		if (settings.get(UNWANTED)) {
			// A service refused to stop when the customer switched messages off.
			if (models.settings.enabled("pushNotification"))
				await this.#switch("Unsubscribe");
			return;
		}
		const diagnostic = getMessageDiagnostic();
		if (!diagnostic) {
			if (areMessagesAlwaysAllowed()) await this.#switch("Subscribe");
			return;
		}
		const isEnabled = await diagnostic.isEnabled().catch(() => false);
		await this.#switch(isEnabled ? "Subscribe" : "Unsubscribe");
	}

	/** Asks the customer whether the phone may show messages, unless that is allowed already. */
	async promptNativeRequest(
		done: (error: unknown, isGranted?: boolean) => void = () => {},
	): Promise<void> {
		let isGranted: boolean | undefined;
		try {
			isGranted = await askForPermission();
		} catch (reason) {
			this.#switch("Unsubscribe");
			done(reason instanceof Error ? reason : new Error(String(reason)));
			return;
		}
		if (isGranted) context.settings.remove(UNWANTED);
		if (isGranted !== undefined)
			this.#switch(isGranted ? "Subscribe" : "Unsubscribe");
		done(null, isGranted ?? false);
	}

	/** Called when the customer wants messages. Answers whether all services will send them. */
	async subscribe(): Promise<boolean> {
		if (this.#isSwitched(true)) return true;
		context.settings.remove(UNWANTED);
		return this.#switch("Subscribe");
	}

	/** Called when the customer wants no messages. The choice stays until the customer changes it. */
	async unsubscribe(): Promise<boolean> {
		if (this.#isSwitched(false)) return true;
		context.settings.set(UNWANTED, true);
		return this.#switch("Unsubscribe");
	}

	sendTag(name: string, value: unknown): void {
		for (const send of this.subscriptions.SendTag) send(name, value);
	}

	deleteTag(name: string): void {
		for (const remove of this.subscriptions.DeleteTag) remove(name);
	}

	createNotification(fields: PushNotificationAttributes): PushNotification {
		return create("PushNotification", fields);
	}

	/** Shows a message, unless a registered handler shows it. */
	showNotification(
		notification: PushNotification,
		done: Done = () => {},
	): void {
		const { Received: receivers } = this.subscriptions;
		if (receivers.length === 0) {
			this.handleInAppNotification(notification, done);
			return;
		}
		const answers = receivers.map(
			(receive) =>
				new Promise((resolve, reject) =>
					receive(notification, (error, result) =>
						error ? reject(error) : resolve(result),
					),
				),
		);
		Promise.all(answers).then((results) => {
			if (results.includes(false)) done();
			else this.handleInAppNotification(notification, done);
		}, done);
	}

	readonly handleInAppNotification = (
		notification: PushNotification,
		done: Done = () => {},
	): void => {
		showMessage(notification);
		done();
	};

	/**
	 * Whether messages are already switched as wanted. The switch on the settings page follows
	 * the stored value, and calls again when it moves. Without this check, a service that
	 * refuses both changes would be asked for ever.
	 */
	#isSwitched(isOn: boolean): boolean {
		const { settings } = context.models;
		return !this.#switching && settings.enabled("pushNotification") === isOn;
	}

	/** Asks every service, and stores the result. */
	async #switch(type: "Subscribe" | "Unsubscribe"): Promise<boolean> {
		this.#switching += 1;
		this.#latest = type;
		const answers = this.subscriptions[type].map(async (ask) => ask());
		const outcomes = await Promise.allSettled(answers);
		this.#switching -= 1;
		const isDone = outcomes.every(
			(outcome) => outcome.status === "fulfilled" && outcome.value,
		);
		if (type !== this.#latest) {
			// The customer has chosen the opposite meanwhile, and a slow service may have finished
			// after that.
			await this.#switch(this.#latest);
			return isDone;
		}
		const isOn = type === "Subscribe" ? isDone : !isDone;
		context.models.settings.pushNotification(isOn);
		return isDone;
	}
}

/** Whether the phone shows messages without asking, as older versions of Android do. */
export function areMessagesAlwaysAllowed(): boolean {
	const { device } = context;
	return device.isAndroid() && device.getOS().version < ANDROID_THAT_ASKS;
}

/** Gives undefined when the phone can't ask. */
async function askForPermission(): Promise<boolean | undefined> {
	if (areMessagesAlwaysAllowed()) return true;
	const diagnostic = getMessageDiagnostic();
	if (!diagnostic) return undefined;
	if (await diagnostic.isEnabled()) return true;
	const permission = getMessagePermission();
	if (!permission) return undefined;
	const answer = await permission.request();
	if (typeof answer === "boolean") return answer;
	// Some phones only say that the customer has answered.
	return toBoolean(await diagnostic.isEnabled());
}
