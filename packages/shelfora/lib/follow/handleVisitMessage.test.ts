/*
 * Plays push messages into `handleVisitMessage` with stubbed dialogs and a stubbed locator, and
 * checks what the customer sees and what the callback is given. `remind` builds a reminder around
 * the current time and sums up its effect as the number of questions, the notices and the store
 * that was entered.
 */
import context from "ambientbox";
import { create } from "classbin";
import { loadTexts, StorePickingController } from "shelfora";
import { beforeEach, expect, test, vi } from "vitest";
import { useApp } from "../../../../tests/support/useApp";
import { kept } from "../core/kept";
import { handleVisitMessage } from "./handleVisitMessage";

const HOUR_MS = 3_600_000;
const SECOND = 2;

const alert = vi.fn();
/**
 * Presses the second button at once, the one that agrees, so the action behind a question has run
 * by the time the handler returns.
 */
const confirm = vi.fn((_request: object, done: (button: number) => void) =>
	done(SECOND),
);
const storeIn = vi.fn();

useApp({ shop: "none", restart: true });

beforeEach(async () => {
	vi.clearAllMocks();
	await loadTexts("en");
	const locator = { storeIn, isInStore: () => false, getStoreId: () => "1001" };
	Object.assign(context, { dialogs: { alert, confirm }, locator });
});

/** Plays the reminder for the end of a visit. The visit has ended `agoMs` before. */
function remind({
	agoMs = 0,
	appStarted = false,
	hasLeft = false,
	isBack = false,
}): unknown[] {
	context.locator.isInStore = () => isBack;
	const end = Date.now() - agoMs;
	// The kept time equals `exitAt`, which marks this very visit as ended early.
	if (hasLeft) kept.leftEarly.set([end]);
	// The answer is the same in each case, even when nothing is shown, because the message still
	// counts as handled.
	const answer = vi.fn();
	const data = {
		action: "storepicking-re-check-in",
		storeId: "1001",
		exitAt: new Date(end).toISOString(),
		disableButtonAutoCheckInAt: new Date(end + HOUR_MS / 2).toISOString(),
		messageOutOfTime: "Too late",
	};
	const message = { id: "1", title: "T", body: "B", appStarted, data };
	handleVisitMessage(create("PushNotification", message), answer);
	expect(answer.mock.calls).toEqual([[null, false]]);
	return [
		confirm.mock.calls.length,
		alert.mock.calls.map(([{ message }]) => message).join(),
		storeIn.mock.calls.map(([storeId]) => storeId).join(),
	];
}

// The offer ends half an hour after the visit, so a reminder that comes an hour late gives only
// the notice. After an early end, `appStarted` silences even that, but being back in the store
// 1001 brings the question again.
test.each([
	[{}, [1, "", "1001"]],
	[{ appStarted: true }, [1, "", "1001"]],
	[{ agoMs: HOUR_MS }, [0, "Too late", ""]],
	[{ hasLeft: true }, [0, "Too late", ""]],
	[{ hasLeft: true, appStarted: true }, [0, "", ""]],
	[{ hasLeft: true, appStarted: true, isBack: true }, [1, "", "1001"]],
])(
	"when the time of the visit is over, the customer is asked whether to stay, if that is still possible: %j",
	(when, outcome) => {
		expect(remind(when)).toEqual(outcome);
	},
);

// No arguments means that the message has nothing to do with visits. An unknown action with the
// storepicking mark gets `true` instead, which leaves showing it to the caller.
test.each([
	[undefined, []],
	["storepicking-other", [null, true]],
	["orders", []],
])(
	"a message with the action %s is left to other handlers",
	(action, answers) => {
		const answer = vi.fn();
		const message = create("PushNotification", { id: "1", data: { action } });
		handleVisitMessage(message, answer);
		expect(answer.mock.calls).toEqual([answers]);
		expect(confirm).not.toHaveBeenCalled();
	},
);

test("news of a request open the list only in the store", () => {
	const openSizeRequestPoint = vi.spyOn(
		StorePickingController,
		"openSizeRequestPoint",
	);
	openSizeRequestPoint.mockReturnValue();
	const data = { action: "storepicking-checkstatus" };
	const message = create("PushNotification", { id: "1", body: "Ready", data });
	handleVisitMessage(message, () => {});
	// Outside of the store there is a notice with one button and no question. The missing title
	// becomes an empty text.
	expect(alert.mock.calls).toEqual([
		[{ title: "", message: "Ready", buttonName: "Close" }],
	]);
	context.locator.isInStore = () => true;
	handleVisitMessage(message, () => {});
	expect(openSizeRequestPoint).toHaveBeenCalledOnce();
});
