import { randomUUID } from "node:crypto";
import type { Call } from "../../http/call";
import type { Service } from "../../http/service";
import { type Message, toPluginEvent } from "./messages";
import type { Phone } from "./Phone";

/** A message that the app schedules for its own phone. */
interface Reminder {
	send_after: string;
	headings: { en: string };
	contents: { en: string };
	data: Message["data"];
}

/**
 * Adds the endpoints of the two plugins for push messages. Returns a function that sends a
 * message to the phone, and returns the number of pages that got it.
 */
export function servePush(
	service: Service,
	phone: Phone,
): (message: Message) => number {
	/** The plugins for which the app has switched push messages on. */
	const wanted = new Set<string>();
	const userId = randomUUID();
	const tags = new Set<string>();
	const attributes: Record<string, unknown> = {};
	let contactKey = "";

	service.on("POST /oneSignal/getDeviceState", () => ({
		hasNotificationPermission: true,
		userId,
	}));
	service.on("POST /oneSignal/disablePush", (call) => {
		const state = () => ({ isSubscribed: wanted.has("oneSignal"), userId });
		const from = state();
		if (argOf(call)) wanted.delete("oneSignal");
		else wanted.add("oneSignal");
		phone.tell({
			plugin: "oneSignal",
			operation: "addSubscriptionObserver",
			args: [{ from, to: state() }],
		});
	});
	service.on("POST /oneSignal/postNotification", (call) => {
		const { send_after, headings, contents, data } = argOf(call) as Reminder;
		const message = { title: headings.en, body: contents.en, data };
		const delayMs = Date.parse(send_after) - Date.now();
		setTimeout(() => send(message), delayMs).unref();
		return { id: randomUUID() };
	});

	service.on("POST /marketingCloud/enablePush", () => {
		wanted.add("marketingCloud");
	});
	service.on("POST /marketingCloud/disablePush", () => {
		wanted.delete("marketingCloud");
	});
	service.on("POST /marketingCloud/addTag", (call) => {
		tags.add(String(argOf(call)));
	});
	service.on("POST /marketingCloud/removeTag", (call) => {
		tags.delete(String(argOf(call)));
	});
	service.on("POST /marketingCloud/getTags", () => [...tags]);
	service.on("POST /marketingCloud/setAttribute", ({ body }) => {
		const [name, value] = body.args as string[];
		attributes[String(name)] = value;
	});
	service.on("POST /marketingCloud/getAttributes", () => attributes);
	service.on("POST /marketingCloud/setContactKey", (call) => {
		contactKey = String(argOf(call));
	});
	service.on("POST /marketingCloud/getContactKey", () => contactKey);
	service.on("POST /marketingCloud/getDeviceId", () => userId);

	/** A message that the customer opened outside the app waits until the app is ready. */
	function send(message: Message): number {
		const { plugin = "oneSignal", isOpened, tag } = message;
		if (isOpened) return phone.keep(toPluginEvent(message));
		return wanted.has(plugin) ? phone.tell(toPluginEvent(message), tag) : 0;
	}

	return send;
}

function argOf({ body }: Call): unknown {
	return (body.args as unknown[])[0];
}
