import context from "ambientbox";
import { debounceTrailing } from "paneworks";
import { keepPreference } from "platform/appPreferences";
import {
	type DeviceState,
	getOneSignal,
	type OneSignal,
	type OpenedPushEvent,
	type PushEvent,
	type PushPayload,
} from "platform/oneSignal";
import type { Middleware } from "routeworks";
import { PushNotificationController, utils } from "vendora";
import { l } from "../localizations";
import { remindOfVisitsEnd } from "./remindOfVisitsEnd";

/** One change of the subscription raises several events. */
const SAVE_WAIT_MS = 400;

/** Connects the push messages with the service that sends most of them. */
export const oneSignalMiddleware: Middleware = (context, next) => {
	const service = getOneSignal();
	if (!service) {
		next();
		return;
	}
	const { locator, models, pushNotificationController: controller } = context;
	const { settings } = models;
	const { Events } = PushNotificationController;
	const shareLocation = () =>
		service.setLocationShared(settings.enabled("geofence"));
	controller.register(Events.SendTag, (name, value) =>
		service.sendTag(name, value),
	);
	controller.register(Events.DeleteTag, (name) => service.deleteTag(name));
	controller.register(Events.Subscribe, () => subscribe(service));
	controller.register(Events.Unsubscribe, () => unsubscribe(service));
	settings.on("change:geofence", shareLocation);
	locator.on("in:locator", (storeId, details) =>
		remindOfVisitsEnd(service, storeId, details),
	);
	service.setRequiresUserPrivacyConsent(true);
	service.setAppId(env.ONE_SIGNAL_APP_KEY);
	service.setNotificationWillShowInForegroundHandler(showInFront);
	service.setNotificationOpenedHandler(showOpened);
	shareLocation();
	service.addSubscriptionObserver(({ from, to }) => {
		if (from?.isSubscribed === undefined || to?.isSubscribed === undefined)
			return;
		if (from.isSubscribed !== to.isSubscribed) keepDevice(to.userId);
	});
	next();
};

/** Stores the id that the device has at the service, also for the native code. */
const keepDevice = debounceTrailing((oneSignalUserId?: string) => {
	if (!oneSignalUserId) return;
	keepPreference("oneSignalUserId", oneSignalUserId);
	context.settings.set("deviceToken", oneSignalUserId);
	context.nativeUtilities.saveData({ oneSignalUserId });
}, SAVE_WAIT_MS);

async function subscribe(service: OneSignal): Promise<boolean> {
	service.provideUserConsent(true);
	const state = await new Promise<DeviceState>((resolve) =>
		service.getDeviceState(resolve),
	);
	if (state.hasNotificationPermission) {
		service.disablePush(false);
		keepDevice(state.userId);
		return true;
	}
	unsubscribe(service);
	const key = "PUSHNOTIFICATION->ERROR_ON_ACTIVATION_NATIVE_PERMISSION";
	context.pubsub.trigger("error", new Error(l(key)));
	return false;
}

function unsubscribe(service: OneSignal): boolean {
	service.disablePush(true);
	service.provideUserConsent(false);
	return true;
}

/** Shows a message that arrives while the app is in front. The phone itself shows the others. */
function showInFront(event?: PushEvent | null): void {
	if (context.cache.get("pause") === true) return;
	const payload = event?.payload ?? event?.notification;
	show(payload, { action: null, appStarted: true });
}

function showOpened(event?: OpenedPushEvent | null): void {
	const payload = event?.notification?.payload ?? event?.notification;
	show(payload, { action: event?.action, appStarted: false });
}

function show(
	given: PushPayload | null | undefined,
	how: { action?: OpenedPushEvent["action"]; appStarted: boolean },
): void {
	const payload = given ?? {};
	const { pushNotificationController: controller } = context;
	const notification = controller.createNotification({
		id: payload.notificationID ?? utils.guid(),
		title: payload.title ?? "",
		body: payload.body ?? "",
		subtitle: null,
		data: payload.additionalData,
		actionButtons: payload.actionButtons,
		raw: payload.rawPayload,
		...how,
	});
	controller.showNotification(notification);
}
