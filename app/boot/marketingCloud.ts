import context from "ambientbox";
import {
	getMarketingCloud,
	type MarketingCloud,
	type MarketingEvent,
} from "platform/marketingCloud";
import type { Middleware } from "routeworks";
import { PushNotificationController, utils } from "vendora";
import { l } from "../localizations";

/** For calls whose failure makes no difference to the customer. */
const ignore = () => {};

/** Connects the push messages with the service of the marketing department. */
export const marketingCloudMiddleware: Middleware = (context, next) => {
	const service = getMarketingCloud();
	if (!service) {
		next();
		return;
	}
	const { pushNotificationController: controller } = context;
	const { Events } = PushNotificationController;
	controller.register(Events.SendTag, (name, value) =>
		sendTag(service, name, value),
	);
	controller.register(Events.DeleteTag, (name) =>
		service.getTags((tags) => {
			if (tags.includes(name)) service.removeTag(name, ignore, ignore);
		}, ignore),
	);
	controller.register(Events.Subscribe, async () => {
		await askPhone((...answer) => service.enablePush(...answer));
		const id = utils.getCustomerId();
		if (context.auth.isLoggedIn() && id)
			await askPhone((...answer) =>
				service.setContactKey(String(id), ...answer),
			);
		return true;
	});
	controller.register(Events.Unsubscribe, async () => {
		await askPhone((...answer) => service.disablePush(...answer));
		return true;
	});
	service.setOnNotificationOpenedListener(showOpened);
	service.setOnUrlActionListener(openAddress);
	next();
};

/** Two of the app's tags are tags at the service, too. The others are attributes of the customer there. */
function sendTag(service: MarketingCloud, name: string, value: unknown): void {
	if (name === "PKConsumer") {
		if (value) service.setContactKey(String(value), ignore, ignore);
	} else if (name === "curvy") {
		const [last, now] = value
			? ["regular", "comfortable"]
			: ["comfortable", "regular"];
		service.removeTag(last, () => service.addTag(now, ignore, ignore), ignore);
	} else if (name === "fidelityCard") {
		if (value) service.addTag(name, ignore, ignore);
		else service.removeTag(name, ignore, ignore);
	} else if (value !== null && value !== undefined)
		service.setAttribute(name, String(value), ignore, ignore);
}

/** Turns the service on or off. If the phone refuses, the error has the text for the customer. */
function askPhone(
	ask: (success: () => void, failure: () => void) => void,
): Promise<void> {
	const key = "PUSHNOTIFICATION->ERROR_ON_ACTIVATION_NATIVE_PERMISSION";
	return new Promise((resolve, reject) =>
		ask(resolve, () => reject(new Error(l(key)))),
	);
}

function showOpened(event?: MarketingEvent | null): void {
	const { alert: body, title, url, type } = event?.values ?? {};
	if (!title && !body) return;
	show({
		title: title ?? "",
		body: body ?? "",
		data: { url: url ?? "" },
		appStarted: true,
		openURLDirectly: type === "openDirect",
	});
}

function openAddress(url?: string): void {
	if (!url) return;
	show({ title: null, body: null, data: { url }, appStarted: false });
}

function show(
	fields: Omit<
		Parameters<PushNotificationController["createNotification"]>[0],
		"id"
	>,
): void {
	const { pushNotificationController: controller } = context;
	const notification = controller.createNotification({
		id: utils.guid(),
		subtitle: null,
		actionButtons: [],
		...fields,
	});
	controller.showNotification(notification);
}
