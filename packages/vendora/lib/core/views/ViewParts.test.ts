/*
 * Follows one `ViewParts` from before its elements exist, through repeated writes, to attribute
 * changes.
 */
import { html, setContent } from "paneworks";
import { expect, test } from "vitest";
import ViewParts from "./ViewParts";

test("a part whose content stays the same keeps its elements, so that a press on it isn't lost", () => {
	const view = document.createElement("div");
	const parts = new ViewParts(view);
	// No element is found yet, and neither the miss nor the text is remembered, so later writes
	// still work.
	parts.write("sizes", "too early");
	setContent(view, html`<p class="js-sizes"></p><img class="js-cloth" hidden>`);
	const draw = (...sizes: string[]) =>
		parts.write("sizes", html`${sizes.map((size) => html`<b>${size}</b>`)}`);
	draw("S", "M");
	const pressed = parts.find("sizes")?.firstChild;
	// The markup gives the same string as before, so `write` returns without replacing the
	// elements.
	draw("S", "M");
	expect(parts.find("sizes")?.firstChild).toBe(pressed);
	draw("S");
	expect(view.textContent).toBe("S");
	expect(pressed?.isConnected).toBe(false);

	parts.setAttribute("cloth", "src", "data:,");
	parts.show("cloth", true);
	expect(view.lastElementChild?.outerHTML).toBe(
		'<img class="js-cloth" src="data:,">',
	);
	parts.setAttribute("cloth", "src", null);
	expect(view.lastElementChild?.outerHTML).toBe('<img class="js-cloth">');
});
