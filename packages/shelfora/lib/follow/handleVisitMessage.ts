import context from "ambientbox";
import { requireClass } from "classbin";
import { type PushNotification, utils } from "vendora";
import { getStoreId } from "../core/currentVisit";
import { l } from "../core/texts";
import { hasLeftBefore } from "../visit/leftEarly";

type Answer = (error?: unknown, result?: boolean) => void;

/**
 * Shows the push messages about a visit to a store. For these it answers `false`, so that the
 * push notification controller doesn't show them a second time.
 */
export function handleVisitMessage(
	message: PushNotification,
	answer: Answer,
): void {
	const action = message.getData("action");
	if (typeof action !== "string" || !action.includes("storepicking")) {
		answer();
		return;
	}
	if (action === "storepicking-checkstatus") offerRequests(message);
	else if (action === "storepicking-re-check-in") offerToStay(message);
	else {
		answer(null, true);
		return;
	}
	answer(null, false);
}

/** Offers the list of requests after one has changed. Outside of the store there is no list to open. */
function offerRequests(message: PushNotification): void {
	if (!getStoreId()) {
		showNotice(message);
		return;
	}
	context.collections.productsRequestedPicking?.fetch();
	const buttonLabels = [
		l("STOREPICKING->PUSH_NOTIFICATION_BUTTON_CLOSE"),
		l("STOREPICKING->PUSH_NOTIFICATION_BUTTON_VIEW"),
	];
	askToAgree(message, buttonLabels, () =>
		requireClass("StorePickingController").openSizeRequestPoint(),
	);
}

/**
 * When the planned time of the visit is over, asks whether the customer wants to go on with it.
 * A customer who has ended the visit earlier isn't asked, unless the customer is in the store again.
 */
function offerToStay(message: PushNotification): void {
	const readTime = (name: string) => Date.parse(String(message.getData(name)));
	const storeId = String(message.getData("storeId") ?? "");
	const isThere = getStoreId() === storeId;
	const hasLeft = !isThere && hasLeftBefore(readTime("exitAt"));
	if (hasLeft && message.get("appStarted")) return;
	const isInTime = readTime("disableButtonAutoCheckInAt") > Date.now();
	if (hasLeft || !isInTime) {
		showNotice(message, message.getData("messageOutOfTime"));
		return;
	}
	const buttonLabels = [
		l("STOREPICKING->PUSH_NOTIFICATION_BUTTON_EXIT"),
		l("STOREPICKING->PUSH_NOTIFICATION_BUTTON_STAY"),
	];
	askToAgree(message, buttonLabels, () =>
		context.locator.storeIn(storeId, true, { qrcode: true }),
	);
}

/** Shows the message with the button "Close" alone. */
function showNotice(message: PushNotification, text?: unknown): void {
	context.dialogs.alert({
		title: message.get("title") ?? "",
		message: String(text ?? message.get("body") ?? ""),
		buttonName: l("STOREPICKING->PUSH_NOTIFICATION_BUTTON_CLOSE"),
	});
}

function askToAgree(
	message: PushNotification,
	buttonLabels: string[],
	agree: () => void,
): void {
	const request = {
		title: message.get("title") ?? "",
		message: message.get("body") ?? "",
		buttonLabels,
		isChoice: true,
	};
	utils.ask(request, (isConfirmed) => {
		if (isConfirmed) agree();
	});
}
