import context from "ambientbox";
import type { PageView } from "paneworks";

/**
 * For a page on which a customer writes: her session may end in the middle of a word. She
 * goes on when she is back, and nobody else does.
 */
export function closeForOthers(page: PageView): void {
	const { auth, pubsub } = context;
	const writer = auth.userId;
	page.listenTo(pubsub, "auth:login", () => {
		if (writer && writer !== auth.userId)
			page.getState()?.get("viewstack")?.popView(page);
	});
}
