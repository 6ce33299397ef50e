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

/** Holds the reminder's id as long as the visit lasts. */
const REMINDER = "locator:pushNotificationReminderCheckout";
/** The end of the visit that has its reminder. */
let reminded: number | undefined;
const GRACE_MINUTES = 30;
const TEXT = "PUSH_NOTIFICATION->STORE_PICKING_ALERT_QRCODE_CHECKOUT";

/**
 * Whom the store's code let in gets a message when her time is over, once a visit: the
 * device sends it to itself. It reads the texts under `en`, whatever their language.
 */
export function remindOfVisitsEnd(
	service: OneSignal,
	storeId?: string,
	{ qrcode, exitAt, ttl }: VisitDetails = {},
): void {
	const { settings } = context;
	const device = settings.get<string>("deviceToken");
	if (!storeId || !device || !qrcode || !exitAt) return;
	if (reminded === exitAt.getTime()) return;
	reminded = exitAt.getTime();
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
