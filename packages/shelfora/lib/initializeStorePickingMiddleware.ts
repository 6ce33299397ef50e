import context, { type Models } from "ambientbox";
import { debounceTrailing } from "paneworks";
import type { Middleware } from "routeworks";
import { PushNotificationController } from "vendora";
import { settleUnanswered } from "./ask/askStaff";
import LocalPendingProductsPicking from "./ask/LocalPendingProductsPicking";
import { hearMessage } from "./follow/hearMessage";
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
		/** The customer's number in the store where she is. */
		pickingId?: PickingId;
	}
	interface Collections {
		/** What she has asked for today. */
		productsRequestedPicking?: ProductsRequestedPicking;
		/** What she wants to ask for. */
		localPendingProductsPicking?: LocalPendingProductsPicking;
	}
}

/** Who passes a door goes in and out again. */
const DOOR_WAIT_MS = 150;

/** The boot step that makes what belongs to a visit, and follows the customer into stores and out. */
export const initializeStorePickingMiddleware: Middleware = (context, next) => {
	context.collections ??= {};
	context.models ??= {} as Models;
	const { collections, models, pubsub } = context;
	const pending = new LocalPendingProductsPicking();
	const requested = new ProductsRequestedPicking();
	models.pickingId = new PickingId();
	collections.localPendingProductsPicking = pending;
	collections.productsRequestedPicking = requested;
	requested.on("sync", () => settleUnanswered(pending));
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
		hearMessage,
	);
	next();
};

/** What another store has said, or this one yesterday, is nothing to go by until the new number comes. */
function forgetLastStore(): void {
	const { collections, models, network } = context;
	const { localPendingProductsPicking: pending } = collections;
	if (!pending?.isExpired()) return;
	network?.close("requested-picking");
	models.pickingId?.clear();
	collections.productsRequestedPicking?.reset();
	pending.fetch({ reset: true });
}

/** All lists are those of the number's store and day from now on, and what changes there is followed. */
function receiveNumber(pickingId: PickingId): void {
	const { collections, pushNotificationController: hub } = context;
	collections.localPendingProductsPicking?.fetch({ reset: true });
	collections.productsRequestedPicking?.fetch({ reset: true });
	hub.sendTag("storepicking-customer", pickingId.getDeviceToken());
	startCheckRequestPickingId();
}
