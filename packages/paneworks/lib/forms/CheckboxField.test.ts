/*
 * Checks in a browser how a checkbox field and the form around it agree on a value. Each test gets
 * a fresh form in the document, and `show` adds a field and waits until both have rendered,
 * because the input doesn't exist before that. The tests then tap the label and compare what the
 * field holds with what the form reads from the markup.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { doubleTap } from "../../../../tests/support/doubleTap";
import { html } from "../utils/html";
import CheckboxField, { type CheckboxFieldOptions } from "./CheckboxField";
import FormView from "./FormView";

let form: FormView;

beforeEach(() => {
	form = new FormView();
	document.body.append(form.render().el);
});

afterEach(() => form.el.remove());

async function show(options: Partial<CheckboxFieldOptions> = {}) {
	const field = new CheckboxField({ field: "privacy", ...options });
	const changes: unknown[] = [];
	// Listens before the render, since a box that is ticked at first raises its "change" while it
	// renders.
	field.on("change", (value) => changes.push(value));
	form.el.append(field.render().el);
	await expect.poll(() => field.rendered && form.rendered).toBe(true);
	return {
		field,
		changes,
		label: field.$(".checkbox-label")[0] as HTMLElement,
	};
}

test("a tap on the text ticks the box, and the form reads its value as a text", async () => {
	const { field, changes, label } = await show({
		label: "I have read it",
		trueValue: true,
		falseValue: false,
	});
	const edits = vi.fn();
	form.on("change", edits);
	expect([field.getValue(), form.getFieldsValue()]).toEqual([
		false,
		{ privacy: "false" },
	]);
	await userEvent.click(label);
	expect([field.getValue(), form.getFieldsValue()]).toEqual([
		true,
		{ privacy: "true" },
	]);
	await userEvent.click(label);
	expect(changes).toEqual([true, false]);
	expect(edits.mock.calls).toEqual([["privacy"], ["privacy"]]);
});

test("taps on links and buttons in the label don't tick the box", async () => {
	const { field, changes, label } = await show({
		label: () => html`I have read the <button type="button">terms</button>`,
		link: "Privacy Policy",
	});
	const opened = vi.fn();
	field.on("click:link", opened);
	// `onLinkClick` is debounced, so two quick taps raise one "click:link".
	await doubleTap(
		page.elementLocator(label.querySelector(".link") as HTMLElement),
	);
	await userEvent.click(label.querySelector("button") as HTMLElement);
	expect(opened).toHaveBeenCalledOnce();
	expect(changes).toEqual([]);
});

test("the box shows a value that was set before the first render", async () => {
	const field = new CheckboxField({ field: "news", checked: true });
	// There is no input yet, so this changes just the option. The text "false" is truthy, and its
	// comparison with `falseValue` keeps the render from ticking the box.
	field.setValue("false");
	form.el.append(field.render().el);
	await expect.poll(() => field.rendered).toBe(true);
	expect(form.getFieldsValue()).toEqual({ news: "false" });
});

test('a box that is ticked from the start raises "change" once, and a disabled one ignores taps', async () => {
	const { field, changes, label } = await show({
		label: "Newsletter",
		checked: true,
		disabled: true,
	});
	// The label passes the tap on to the input, and a disabled input ignores `click()`. The form
	// leaves out disabled fields, hence the empty object.
	label.click();
	expect([changes, form.getFieldsValue()]).toEqual([["true"], {}]);
	field.setEnabled(true);
	label.click();
	expect([changes, form.getFieldsValue()]).toEqual([
		["true", "false"],
		{ privacy: "false" },
	]);
});
