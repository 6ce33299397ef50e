import type { Middleware } from "routeworks";
import { l } from "../localizations";

/** Set when the app was switched to the test environment. */
const REBOOT_KEY = "show_reboot_message";

/** Tells the analytics service whether this is the real shop, before it gets the first screen. */
export const announceEnvironment: Middleware = ({ pubsub }, next) => {
	pubsub.trigger("analytics", "set_environment");
	next();
};

/** Asks once to close and open the app after a switch to the test environment. */
export const announceReboot: Middleware = ({ dialogs, settings }, next) => {
	if (settings.get(REBOOT_KEY)) {
		const request = {
			title: l("UAT->REBOOT_TITLE"),
			message: l("UAT->REBOOT_MESSAGE"),
			buttonName: l("UAT->REBOOT_BUTTON"),
		};
		dialogs.alert(request, () => settings.remove(REBOOT_KEY));
	}
	next();
};
