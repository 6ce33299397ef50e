/*
 * Sends an analytics event about the environment, and tells the customer once about a switch.
 */
import type { Middleware } from "routeworks";
import type { Feature } from "../Feature";
import { l } from "../localizations";

/** Set when the app was switched to the test environment. */
const REBOOT_KEY = "show_reboot_message";

const announceEnvironment: Middleware = ({ pubsub }, next) => {
	next();
	pubsub.trigger("analytics", "set_environment");
};

const announceReboot: Middleware = ({ dialogs, settings }, next) => {
	if (settings.get(REBOOT_KEY)) {
		const request = {
			title: l("UAT->REBOOT_TITLE"),
			message: l("UAT->REBOOT_MESSAGE"),
			buttonName: l("UAT->REBOOT_BUTTON"),
		};
		// The key goes only when the alert calls back, so an unanswered message shows again. The
		// steps that follow don't wait for it.
		dialogs.alert(request, () => settings.remove(REBOOT_KEY));
	}
	next();
};

export default (): Feature => ({
	ready: { 1: announceEnvironment, 2: announceReboot },
});
