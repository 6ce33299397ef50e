/*
 * Checks in a real browser that a preselected radio button counts as the field's value at once,
 * and that a choice replaces it and reaches the form.
 */
import "paneworks/styles.css";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { fillConfiguration } from "../../../../../../app/configuration";
import CoreFormView from "../CoreFormView";
import RadioButtonsField from "./RadioButtonsField";

test("the preselected choice is the field's value until the customer chooses another", async () => {
	fillConfiguration();
	const changed = vi.fn();
	const form = new CoreFormView();
	const field = new RadioButtonsField({ field: "card", selectedValue: 0 });
	field.on("change", changed);
	document.body.append(form.el);
	form.showSubView("card", field);
	await expect.element(page.getByLabelText("No")).toBeChecked();
	expect(field.getValue()).toBe(0);

	await page.getByText("Yes").click();
	expect(field.getValue()).toBe("1");
	// The single call shows that the preselection was set silently on render.
	expect(changed.mock.calls).toEqual([["1"]]);
	expect(form.getFieldsValue()).toEqual({ card: "1" });

	// The value is "1" by now, so rendering again doesn't bring back the preselected 0.
	field.render();
	field.setEnabled(false);
	await page.getByText("No").click({ force: true });
	expect(field.getValue()).toBe("1");
});
