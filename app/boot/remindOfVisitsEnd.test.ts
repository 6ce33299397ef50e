/*
 * Checks, with a set clock and a push service that answers at once, which visits order a reminder
 * and what the request holds.
 */
import context from "ambientbox";
import { Settings } from "prefkeep";
import { utils } from "vendora";
import { beforeEach, expect, test, vi } from "vitest";
import { load } from "../localizations";
import { remindOfVisitsEnd } from "./remindOfVisitsEnd";

/**
 * Answers before it returns, so the reminder's id is already stored when the next call looks for
 * it.
 */
const postNotification = vi.fn((_request, success) => success({ id: "r1" }));
const service = { postNotification } as never;

beforeEach(async () => {
	localStorage.clear();
	postNotification.mockClear();
	await load("en");
	context.settings = new Settings();
	context.settings.set("deviceToken", "device");
	utils.setLanguage("en");
});

test("a visit that began with a store's code gets one reminder, also when the customer comes back", () => {
	vi.useFakeTimers({ now: new Date("2026-03-03T16:00:00Z") });
	const exitAt = new Date("2026-03-03T18:00:00Z");
	const later = new Date("2026-03-03T20:00:00Z");
	const enter = (exitAt: Date) =>
		remindOfVisitsEnd(service, "1001", {
			qrcode: true,
			exitAt,
			ttl: { hours: 2 },
		});
	// Neither call orders anything: the first lacks the store's code, the second the planned end.
	remindOfVisitsEnd(service, "1001", { exitAt });
	remindOfVisitsEnd(service, "1001", { qrcode: true });
	enter(exitAt);
	enter(later);
	// The id was stored at 16:00 for two hours, so at 18:00 it has lapsed and the same call orders
	// again.
	vi.setSystemTime(exitAt);
	enter(later);
	vi.useRealTimers();
	const data = postNotification.mock.calls.map(([request]) => request.data);
	expect(data).toMatchObject([
		{
			storeId: "1001",
			exitAt: "2026-03-03T18:00:00.000Z",
			disableButtonAutoCheckInAt: "2026-03-03T18:30:00.000Z",
		},
		{ exitAt: "2026-03-03T20:00:00.000Z" },
	]);
});
