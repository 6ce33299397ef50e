import "paneworks/styles.css";
import context from "ambientbox";
import device from "gadgetinfo";
import { Model } from "modelbase";
import { html, type Markup, setContent } from "paneworks";
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { fillConfiguration } from "../../../../../app/configuration";
import CoreFormView from "./CoreFormView";
import save_button from "./save_button";

let scroller: HTMLElement;

beforeAll(() => fillConfiguration());
afterEach(() => document.body.replaceChildren());

function open(content: Markup): CoreFormView {
	context.device = device;
	const form = new CoreFormView({ scrollPan: 20 });
	setContent(form.el, content);
	form.el.style.height = "3000px";
	// Every test has a box of its own, since the box of the test before may still be scrolling.
	scroller = document.createElement("div");
	scroller.className = "overflow-scroll";
	scroller.style.height = "600px";
	scroller.append(form.render().el);
	document.body.append(scroller);
	return form;
}

test("the form scrolls to a field that the shop has refused", async () => {
	const form = open(
		html`<p style="height: 900px"></p><input data-field="town"><input data-field="line1">`,
	);
	const errors = [{ subject: "country" }, { subject: "line1" }];
	form.onServerError(undefined, { responseText: "", responseJSON: { errors } });
	await vi.waitFor(() => expect(scroller.scrollTop).toBeGreaterThan(850));
});

test("the form scrolls to the uppermost of several faults", async () => {
	const form = open(
		html`<p style="height: 900px"></p><input data-field="code"><p style="height: 500px"></p><input data-field="town">`,
	);
	const faults = [{ field: "town" }, { field: "code" }];
	form.onInvalid(Object.assign(new Model(), { validationError: faults }));
	const [code] = form.$("input");
	const getTop = (element?: Element) =>
		Math.round(element?.getBoundingClientRect().top ?? 0);
	await vi.waitFor(() => expect(getTop(code) - getTop(scroller)).toBe(20));
});

test("the form scrolls to a text field when it gets the focus, and not to a radio button", async () => {
	const focus = (type: string) => {
		open(html`<p style="height: 400px"></p><input type="${type}">`);
		scroller.querySelector("input")?.focus();
		return scroller;
	};
	const choice = focus("radio");
	// The radio button got the focus first, so its form would have scrolled by now.
	const field = focus("text");
	await vi.waitFor(() => expect(field.scrollTop).toBeGreaterThan(350));
	expect(choice.scrollTop).toBe(0);
});

test("the save button's bar is as wide as the page, also on a tablet", async () => {
	await page.viewport(820, 1180);
	const form = open(save_button("Save"));
	const { offsetWidth = 0, firstElementChild } = form.$(".form-save")[0] ?? {};
	expect(offsetWidth).toBe(scroller.clientWidth);
	expect(firstElementChild?.clientWidth).toBeLessThan(500);
	await page.viewport(390, 844);
});
