import { create } from "classbin";
import type { Middleware } from "routeworks";
import type Settings from "./Settings";

declare module "ambientbox" {
	interface Models {
		/** What the customer has switched on and off on this device. */
		settings: Settings;
	}
}

/** Keeps the settings of this device. */
export default class SettingsController {
	/** The boot step that loads them; others know it under this spelling. */
	static intializeMidleware: Middleware = ({ models }, next) => {
		models.settings = create("Settings");
		const finish = () => next();
		models.settings.fetch({ success: finish, error: finish });
	};
}
