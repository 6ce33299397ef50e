import context from "ambientbox";
import type { OneSignal } from "platform/oneSignal";
import type { Lifetime } from "stashbox";
import { utils } from "vendora";
import { l } from "../localizations";

interface VisitDetails {
	qrcode?: boolean;
	exitAt?: Date;
	ttl?: Lifetime;
}

/** The reminder's id is stored under this key until the planned end of the visit. */
const REMINDER = "locator:pushNotificationReminderCheckout";
const GRACE_MINUTES = 30;
const TEXT = "PUSH_NOTIFICATION->STORE_PICKING_ALERT_QRCODE_CHECKOUT";

/**
 * Orders a push message for the end of a visit that began with a store's code. A customer who
 * leaves and comes back in that time gets no second one. The device sends it to itself. The
 * service wants the texts under `en`, whatever their language.
 */
export function remindOfVisitsEnd(
	service: OneSignal,
	storeId?: string,
	{ qrcode, exitAt, ttl }: VisitDetails = {},
): void {
	const { settings } = context;
	const device = settings.get<string>("deviceToken");
	if (!storeId || !device || !qrcode || !exitAt) return;
	if (settings.get(REMINDER)) return;
	const end = utils.dayjs(exitAt);
	const request = {
		send_after: end.format(),
		headings: { en: l(`${TEXT}_TITLE`) },
		contents: { en: l(TEXT) },
		include_player_ids: [device],
		data: {
			action: "storepicking-re-check-in",
			storeId,
			exitAt: end.toISOString(),
			disableButtonAutoCheckInAt: end
				.add(GRACE_MINUTES, "minutes")
				.toISOString(),
			messageOutOfTime: l(`${TEXT}_OUT_OF_TIME`),
		},
	};
	const keep = (answer?: { id?: string }) => {
		if (answer?.id) settings.set(REMINDER, answer.id, ttl);
	};
	service.postNotification(request, keep, () => {});
}
