import context from "ambientbox";
import type { PageView } from "paneworks";

/** Nobody who uses the app after a customer sees what is hers. */
export function closeAtSignOut(page: PageView): void {
	page.listenTo(context.pubsub, "auth:logout", () =>
		page.getState()?.get("viewstack")?.popView(page),
	);
}
