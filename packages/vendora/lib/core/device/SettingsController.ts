import context from "ambientbox";
import { type Classes, create } from "classbin";
import type { State } from "paneworks";
import type { Middleware } from "routeworks";
import { createStep } from "../helpers/createStep";
import type Settings from "./Settings";

declare module "ambientbox" {
	interface Models {
		/** What the customer has switched on and off on this device. */
		settings: Settings;
	}
}

type PageOptions = Partial<ConstructorParameters<Classes["SettingsPage"]>[0]>;

/** Loads the settings of this device, and opens the page on which the customer changes them. */
export default class SettingsController {
	/** The boot step that loads the settings. Misspelt on purpose: others call it by this name. */
	static intializeMidleware: Middleware = ({ models }, next) => {
		models.settings = create("Settings");
		const finish = () => next();
		models.settings.fetch({ success: finish, error: finish });
	};

	static openSettingsMiddleware = createStep<PageOptions>(
		({ tabs }, options, next) => {
			SettingsController.openSettingsPage(tabs.getActiveState(), options);
			next();
		},
	);

	static openSettingsPage(
		state: State | undefined,
		options: PageOptions = {},
		done: () => void = () => {},
	): void {
		const model = context.models.settings;
		const page = create("SettingsPage", { state, model, ...options });
		page.open();
		done();
	}
}
