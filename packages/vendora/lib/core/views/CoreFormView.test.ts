import "paneworks/styles.css";
import context from "ambientbox";
import device from "gadgetinfo";
import { html, setContent } from "paneworks";
import { afterEach, expect, test, vi } from "vitest";
import CoreFormView from "./CoreFormView";

const scroller = document.createElement("div");

afterEach(() => scroller.remove());

test("a field rises above the keyboard, a choice stays under the finger", async () => {
	context.device = device;
	const form = new CoreFormView({ scrollPan: 20 });
	setContent(
		form.el,
		html`<p style="height: 400px"></p><input type="radio"><input type="text">`,
	);
	form.el.style.height = "3000px";
	scroller.className = "overflow-scroll";
	scroller.style.height = "600px";
	scroller.append(form.render().el);
	document.body.append(scroller);
	const [radio, text] = scroller.querySelectorAll("input");

	radio?.focus();
	await new Promise((resolve) => setTimeout(resolve, 300));
	expect(scroller.scrollTop).toBe(0);
	text?.focus();
	await vi.waitFor(() => expect(scroller.scrollTop).toBeGreaterThan(350));
});
