import context, { type Models } from "ambientbox";
import { debounceTrailing } from "paneworks";
import type { Middleware } from "routeworks";
import { PushNotificationController } from "vendora";
import { resolveUnanswered } from "./ask/askStaff";
import LocalPendingProductsPicking from "./ask/LocalPendingProductsPicking";
import { handleVisitMessage } from "./follow/handleVisitMessage";
import ProductsRequestedPicking from "./follow/ProductsRequestedPicking";
import {
	startCheckRequestPickingId,
	stopCheckRequestPickingId,
} from "./follow/polling";
import { noteSignIn, noteSignOut } from "./visit/changeCustomer";
import { enterStore } from "./visit/enterStore";
import { followVisits } from "./visit/leftEarly";
import PickingId from "./visit/PickingId";

declare module "ambientbox" {
	interface Models {
		/** The customer's number in the current store. */
		pickingId?: PickingId;
	}
	interface Collections {
		/** The products that the staff were asked for today. */
		productsRequestedPicking?: ProductsRequestedPicking;
		/** The products that wait to be requested. */
		localPendingProductsPicking?: LocalPendingProductsPicking;
	}
}

/** At a door the phone can report several entries and exits at once: the last one counts. */
const DOOR_WAIT_MS = 150;

/**
 * The boot step that creates the records of a visit, and updates them when the customer enters
 * or leaves a store.
 */
export const initializeStorePickingMiddleware: Middleware = (context, next) => {
	context.collections ??= {};
	context.models ??= {} as Models;
	const { collections, models, pubsub } = context;
	const pending = new LocalPendingProductsPicking();
	const requested = new ProductsRequestedPicking();
	models.pickingId = new PickingId();
	collections.localPendingProductsPicking = pending;
	collections.productsRequestedPicking = requested;
	requested.on("sync", () => resolveUnanswered(pending));
	pubsub.on("storepicking:pickingId", receiveNumber);
	pubsub.on("in:locator", forgetLastStore);
	pubsub.on("in:locator", debounceTrailing(enterStore, DOOR_WAIT_MS));
	pubsub.on(
		"out:locator",
		debounceTrailing(stopCheckRequestPickingId, DOOR_WAIT_MS),
	);
	pubsub.on("auth:logout", noteSignOut);
	pubsub.on("auth:login", noteSignIn);
	followVisits(context.locator);
	const { NotificationReceived } = PushNotificationController.Events;
	context.pushNotificationController.register(
		NotificationReceived,
		handleVisitMessage,
	);
	next();
};

/** Drops the number and the lists of another store, or of another day. */
function forgetLastStore(): void {
	const { collections, models, network } = context;
	const { localPendingProductsPicking: pending } = collections;
	if (!pending?.isExpired()) return;
	network?.close("requested-picking");
	models.pickingId?.clear();
	collections.productsRequestedPicking?.reset();
	pending.fetch({ reset: true });
}

/** Reads the lists for the store and the day of a new number, and follows the requests from now on. */
function receiveNumber(pickingId: PickingId): void {
	const { collections, pushNotificationController: controller } = context;
	collections.localPendingProductsPicking?.fetch({ reset: true });
	collections.productsRequestedPicking?.fetch({ reset: true });
	controller.sendTag("storepicking-customer", pickingId.getDeviceToken());
	startCheckRequestPickingId();
}
