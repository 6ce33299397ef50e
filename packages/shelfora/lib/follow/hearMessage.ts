import context from "ambientbox";
import { requireClass } from "classbin";
import { type PushNotification, utils } from "vendora";
import { l } from "../core/texts";
import { hasLeftBefore } from "../visit/leftEarly";

type Answer = (error?: unknown, result?: boolean) => void;

/** Takes care of the messages that belong to a visit, and tells with `false` that it did. */
export function hearMessage(message: PushNotification, answer: Answer): void {
	const action = message.getData("action");
	if (typeof action !== "string" || !action.includes("storepicking")) {
		answer();
		return;
	}
	if (action === "storepicking-checkstatus") tellOfRequests(message);
	else if (action === "storepicking-re-check-in") offerToStay(message);
	else {
		answer(null, true);
		return;
	}
	answer(null, false);
}

/** The staff have done something about what she asked for. */
function tellOfRequests(message: PushNotification): void {
	context.collections.productsRequestedPicking?.fetch();
	const buttonLabels = [
		l("STOREPICKING->PUSH_NOTIFICATION_BUTTON_CLOSE"),
		l("STOREPICKING->PUSH_NOTIFICATION_BUTTON_VIEW"),
	];
	ask(message, buttonLabels, () =>
		requireClass("StorePickingController").openSizeRequestPoint(),
	);
}

/** Her time in the store is over; maybe she is still there. Who has left long ago isn't asked. */
function offerToStay(message: PushNotification): void {
	const readTime = (name: string) => Date.parse(String(message.getData(name)));
	const hasLeft = hasLeftBefore(readTime("exitAt"));
	if (hasLeft && message.get("appStarted")) return;
	const isInTime = readTime("disableButtonAutoCheckInAt") > Date.now();
	if (hasLeft || !isInTime) {
		const text = message.getData("messageOutOfTime");
		context.dialogs.alert({
			title: message.get("title") ?? "",
			message: String(text ?? message.get("body") ?? ""),
			buttonName: l("STOREPICKING->PUSH_NOTIFICATION_BUTTON_CLOSE"),
		});
		return;
	}
	const buttonLabels = [
		l("STOREPICKING->PUSH_NOTIFICATION_BUTTON_EXIT"),
		l("STOREPICKING->PUSH_NOTIFICATION_BUTTON_STAY"),
	];
	ask(message, buttonLabels, () => {
		const storeId = String(message.getData("storeId") ?? "");
		context.locator.storeIn(storeId, true, { qrcode: true });
	});
}

function ask(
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
