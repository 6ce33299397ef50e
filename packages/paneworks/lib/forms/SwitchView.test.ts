/*
 * Checks a switch inside a form, with values going both ways through its hidden input. A tap
 * selects a button, writes the input and makes the form raise "change"; filling the form writes
 * the input and the switch follows. `show` records the "select" events of the switch and the field
 * names that the form reports, and waits until both have rendered.
 */
import "../../styles/index.css";
import { Model } from "modelbase";
import { afterEach, beforeEach, expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import BaseView from "../BaseView";
import FormView from "./FormView";
import SwitchView, { type SwitchViewOptions } from "./SwitchView";

const ON_OFF = [{ value: 0 }, { value: 1 }];

let form: FormView;

beforeEach(() => {
	form = new FormView({ model: new Model({ news: 1 }) });
	document.body.append(form.render().el);
});

afterEach(() => form.el.remove());

async function show(options: SwitchViewOptions) {
	const field = new SwitchView(options);
	const selected: unknown[] = [];
	const edited: unknown[] = [];
	field.on("select", (value, button) => selected.push([value, button]));
	form.on("change", (name) => edited.push(name));
	form.el.append(field.render().el);
	await expect.poll(() => field.rendered && form.rendered).toBe(true);
	return { field, selected, edited };
}

test("a switch without buttons is an error", () => {
	expect(() => new SwitchView({ buttons: [] })).toThrow(
		"Cannot initialize SwitchView without buttons",
	);
});

test('a tap selects a button and raises "change" on the form, and a second one does nothing', async () => {
	const view = new BaseView();
	view.el.textContent = "40 curvy";
	const buttons = [
		{ value: 38, label: "<38>" },
		{ value: 40, label: view, icon: "icon-check" },
	];
	const { field, selected, edited } = await show({ field: "size", buttons });
	const [first, second] = field.$(".button").get();
	expect(first?.textContent).toBe("<38>");
	expect(second?.firstElementChild).toBe(view.el);
	await userEvent.click(second as HTMLElement);
	await userEvent.click(second as HTMLElement);
	// The value comes from the button's data attribute and so is the text "40", while `getValue`
	// returns the number from the options. The second tap finds the same value and returns early.
	expect(selected).toEqual([["40", buttons[1]]]);
	expect(edited).toEqual(["size"]);
	expect([field.getValue(), form.getFieldsValue()]).toEqual([
		40,
		{ size: "40" },
	]);
});

test("an on/off switch changes with a tap anywhere on it, and with the keyboard", async () => {
	const { field } = await show({ buttons: ON_OFF, label: "Newsletter" });
	const value = () => [field.getValue(), field.el.ariaChecked];
	await userEvent.click(field.el);
	expect(value()).toEqual([1, "true"]);
	// The view turns the key into a click on its own element. That click hits no button, so 1
	// changes to the other side, 0.
	await userEvent.keyboard(" ");
	expect(value()).toEqual([0, "false"]);
	field.setEnabled(false);
	field.el.click();
	expect(value()).toEqual([0, "false"]);
});

test("the switch gets its value from the form's model, if the model has one", async () => {
	const { field, selected } = await show({ field: "news", buttons: ON_OFF });
	form.fillFields();
	expect([field.getValue(), selected]).toEqual([1, []]);
	form.model?.unset("news");
	// The model now has no value that fits a button, so the switch writes its own "1" back into
	// the input and raises no "select".
	form.fillFields(true);
	expect([field.getValue(), form.getFieldsValue()]).toEqual([1, { news: "1" }]);
	expect(selected).toEqual([]);
	form.model?.set("news", 0);
	form.fillFields(true);
	expect(selected).toEqual([["0", ON_OFF[0]]]);
});

test("selecting a value without a button selects no button", async () => {
	const buttons = [{ value: 25, label: "€ 25" }];
	const { field } = await show({ field: "amount", buttons });
	// No button has 0, but the text "0" still goes into the hidden input, so the form reports a
	// value while `getValue` has none.
	field.selectButton(0, { silent: true });
	expect([field.getValue(), form.getFieldsValue()]).toEqual([
		undefined,
		{ amount: "0" },
	]);
	expect(field.$(".active")).toHaveLength(0);
	field.addButton({ value: 50, label: "€ 50" }).selectButton(50);
	expect(field.$(".active").text()).toBe("€ 50");
});
