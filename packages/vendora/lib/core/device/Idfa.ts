import type { Context } from "ambientbox";
import { getAdvertisingId } from "platform/advertisingId";

/** The phone's advertising identifier. */
export default class Idfa {
	static async getId(): Promise<string | undefined> {
		const info = await getAdvertisingId()?.getInfo();
		return info?.idfa || info?.aaid;
	}

	/** The boot step that asks for the permission to track, once, and on iPhones alone. */
	static middleware() {
		return async (context: Context, next: () => void): Promise<void> => {
			if (context?.device?.isIos()) await askForPermission().catch(() => {});
			next();
		};
	}
}

async function askForPermission(): Promise<void> {
	const plugin = getAdvertisingId();
	const info = await plugin?.getInfo();
	if (!plugin || !info?.trackingLimited) return;
	const undecided = plugin.TRACKING_PERMISSION_NOT_DETERMINED;
	if (info.trackingPermission !== undecided) return;
	const permission = await plugin.requestPermission();
	if (permission === plugin.TRACKING_PERMISSION_AUTHORIZED)
		await plugin.getInfo();
}
