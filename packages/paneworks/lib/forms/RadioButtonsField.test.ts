/*
 * Runs radio button groups inside a real form in the browser, and compares the values that a group
 * raises with those that the form reads. Each test gets its group from one helper, which puts it
 * into a form made anew for that test and records its "change" values.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import FormView from "./FormView";
import RadioButtonsField, {
	type RadioButtonsFieldOptions,
} from "./RadioButtonsField";

let form: FormView;

beforeEach(() => {
	form = new FormView();
	// The form has to be in the document, as real taps and the focus don't work on detached
	// elements.
	document.body.append(form.render().el);
});

afterEach(() => form.el.remove());

async function show(options: RadioButtonsFieldOptions = {}) {
	const field = new RadioButtonsField({ field: "card", ...options });
	const changes: unknown[] = [];
	// Listens before the first render, so a "change" raised while rendering would be recorded too.
	field.on("change", (value) => changes.push(value));
	form.el.append(field.render().el);
	await expect.poll(() => field.rendered && form.rendered).toBe(true);
	return { field, changes, labels: field.$("label").get() };
}

test("a tap chooses a value, and the form removes the mark of the fault", async () => {
	const { field, changes, labels } = await show({ invalid: true });
	form.invalidateField("card", "Answer this question");
	expect(form.getFieldsValue()).toEqual({});
	await userEvent.click(labels[1] as HTMLElement);
	// One entry shows that a tap passed on from the label to its button counts once. The value is
	// the text "0", as it comes from the input.
	expect([changes, field.getValue()]).toEqual([["0"], "0"]);
	expect(form.getFieldsValue()).toEqual({ card: "0" });
	expect(form.$(".ui-form-invalid")).toHaveLength(0);
	expect(field.$(".ui-input-invalid").text()).toBe("");
	expect(field.el.classList).toContain("ui–radio-buttons");
});

test("the arrow keys choose too", async () => {
	const { field, changes } = await show({ selectedValue: 1 });
	field.$("input")[0]?.focus();
	// The browser fires a click on the button that an arrow key checks, so the keyboard takes the
	// same path as a tap.
	await userEvent.keyboard("{ArrowDown}");
	expect([changes, form.getFieldsValue()]).toEqual([["0"], { card: "0" }]);
});

test("the preselected button gives no value until it is tapped", async () => {
	const { field, changes, labels } = await show({ selectedValue: 1 });
	expect(field.getValue()).toBeUndefined();
	// This button is already checked, but the field listens for clicks, so the tap still gives its
	// value.
	await userEvent.click(labels[0] as HTMLElement);
	expect(changes).toEqual(["1"]);
	// The number 0 counts as a chosen value, so the next render checks "No" again and doesn't fall
	// back to the preselected 1.
	field.setValue(0, { silent: true });
	field.render();
	await new Promise(requestNextAnimationFrame);
	expect(form.getFieldsValue()).toEqual({ card: "0" });
});

test("a disabled group keeps its value", async () => {
	const { changes, labels } = await show({ disabled: true });
	labels[0]?.click();
	expect(changes).toEqual([]);
});
