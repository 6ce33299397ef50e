import type { Context } from "ambientbox";
import { create } from "classbin";
import { html } from "paneworks";
import loading from "./loading";

/** Makes the views that stay above all pages. */
export default class ComponentsController {
	/** A step of every route. The first one adds the loading screen and the toasts. */
	static initializeStaticViewMiddleware(
		context: Context,
		next: () => void,
	): void {
		if (!context.loadingScreen) {
			context.loadingScreen = create("LoadingScreenView", {
				template: loading,
				templateSuccess: html`<i class="icon-check"></i>`,
				templateError: html`<i class="icon-delete"></i>`,
			});
			context.viewstack.pushView(context.loadingScreen);
		}
		if (!context.notificationCenter) {
			context.notificationCenter = create("NotificationCenterView");
			context.viewstack.pushView(context.notificationCenter);
		}
		next();
	}
}
