/*
 * Works the two handles by keyboard and checks the labels, the reported positions and the way the
 * field follows its list. The field reports positions, not prices, and leaves the list alone
 * unless a listener changes it.
 */
import "paneworks/styles.css";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import Facet from "../../../../search/Facet";
import RangeField from "./RangeField";

let facet: Facet;
let field: RangeField;
const tell = vi.fn();

/** Prices from 0 to 500, of which those from 100 to 300 are picked. */
beforeEach(async () => {
	// Each value is the upper end of a step, so 200 and 300 together cover 100 to 300. Those are
	// positions 1 and 3 of 0 to 5.
	const values = [100, 200, 300, 400, 500].map((price) => ({
		name: String(price),
		selected: price === 200 || price === 300,
	}));
	const answer = { code: "rangePriceFilter", values };
	facet = new Facet(answer, { parse: true });
	field = new RangeField({
		model: facet,
		label: "Price",
		handleLabels: ["Lowest", "Highest"],
		prefix: "€ ",
	});
	field.on("change", tell.mockClear());
	field.el.style.width = "300px";
	document.body.append(field.render().el);
	await vi.waitFor(() => expect(field.rendered).toBe(true));
});

afterEach(() => field.destroy());

const press = (handle: number, keys: string) => {
	field.$("input").get(handle)?.focus();
	return userEvent.keyboard(keys);
};
const labels = () =>
	field.$(".low, .high").map((_index, { textContent }) => textContent);

test("it raises one event when the handles rest, with the lower position first", async () => {
	expect([...labels()]).toEqual(["€ 100", "€ 300"]);
	// The handle goes from position 3 to 0 and passes the other one at 1, so the range becomes 0
	// to 1.
	await press(1, "{ArrowLeft}{ArrowLeft}{ArrowLeft}");
	expect([...labels()]).toEqual(["€ 0", "€ 100"]);
	// The report waits until the handles have rested for 500 ms.
	expect(tell).not.toHaveBeenCalled();
	await vi.waitFor(() => expect(tell.mock.calls).toEqual([[0, 1]]));
	// The two keys cancel each other out, so `triggerEvent` finds the range it last reported and
	// stays silent.
	await press(1, "{ArrowRight}{ArrowLeft}");
	field.triggerEvent();
	expect(tell).toHaveBeenCalledOnce();
});

test("the handle in use stays where it is when it has passed the other one", async () => {
	// Writing the range back makes the list update the field, which must not swap the handles
	// under the customer's finger.
	field.on("change", (low, high) =>
		facet.getValues().selectRange(100 * low, 100 * high),
	);
	const high = page.getByRole("slider", { name: "Highest" });
	await expect.element(high).toHaveAttribute("aria-valuetext", "€ 300");
	await press(1, "{ArrowLeft}{ArrowLeft}{ArrowLeft}");
	const used = document.activeElement;
	expect(used).toHaveAccessibleName("Lowest");
	await vi.waitFor(() => expect(tell).toHaveBeenCalledOnce());
	// The used handle moves from 0 to 1 and meets the other one, so both labels say 100.
	await userEvent.keyboard("{ArrowRight}");
	expect([...labels()]).toEqual(["€ 100", "€ 100"]);
	expect(document.activeElement).toBe(used);
});

test("it follows the values, and is hidden when there is only one", async () => {
	facet.clearSelection();
	// Without a selection the range spans the whole list.
	expect(field.getValue()).toEqual([0, 5]);
	facet.getValues().selectRange(400, 500);
	expect([...labels()]).toEqual(["€ 400", "€ 500"]);
	// The labels are placed in an animation frame, after their texts are written. Neighbouring
	// positions must not make them overlap.
	await vi.waitFor(() => {
		const [low, high] = field.$(".low, .high").toArray();
		const end = low?.getBoundingClientRect().right ?? 0;
		expect(high?.getBoundingClientRect().left).toBeGreaterThan(end);
	});
	// A single value gives equal bounds. The field is then hidden before it would divide by their
	// difference, which is 0.
	facet.setValues([{ label: "Free", value: "0" }]);
	field.updateValues();
	expect(field.el).not.toBeVisible();
	expect(tell).not.toHaveBeenCalled();
});
