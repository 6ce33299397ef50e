/*
 * Checks that a class name given to `scrollToElement` is searched for inside the calling view
 * alone.
 */
import context from "ambientbox";
import device from "gadgetinfo";
import { html, setContent } from "paneworks";
import { expect, test, vi } from "vitest";
import CoreView from "./CoreView";

test("a view scrolls to its own element, and not to one of the same class in another view", async () => {
	context.device = device;
	const [beneath, view] = [new CoreView(), new CoreView()];
	for (const { el } of [beneath, view]) {
		// `beneath` comes first in the document, so a search of the whole page would find its
		// paragraph at 100 instead of 400.
		const room = el === view.el ? 400 : 100;
		setContent(
			el,
			html`<p style="margin: 0; height: ${room}px"></p><p class="care" style="margin: 0; height: 900px"></p>`,
		);
		el.style.cssText = "position: relative; height: 300px; overflow: auto";
		document.body.append(el);
	}
	view.scrollToElement(".care");
	await vi.waitFor(() => expect(view.el.scrollTop).toBe(400));
	for (const { el } of [beneath, view]) el.remove();
});
