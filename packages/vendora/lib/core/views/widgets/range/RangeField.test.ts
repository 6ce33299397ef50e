import "paneworks/styles.css";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import Facet from "../../../../search/Facet";
import RangeField from "./RangeField";

let facet: Facet;
let field: RangeField;
const tell = vi.fn();

/** Prices from 0 to 500, of which those from 100 to 300 are picked. */
beforeEach(async () => {
	const values = [100, 200, 300, 400, 500].map((price) => ({
		name: String(price),
		selected: price === 200 || price === 300,
	}));
	const answer = { code: "rangePriceFilter", values };
	facet = new Facet(answer, { parse: true });
	field = new RangeField({ model: facet, label: "Price", prefix: "€ " });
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
	await press(1, "{ArrowLeft}{ArrowLeft}{ArrowLeft}");
	expect([...labels()]).toEqual(["€ 0", "€ 100"]);
	expect(tell).not.toHaveBeenCalled();
	await vi.waitFor(() => expect(tell.mock.calls).toEqual([[0, 1]]));
	await press(1, "{ArrowRight}{ArrowLeft}");
	field.triggerEvent();
	expect(tell).toHaveBeenCalledOnce();
});

test("it follows the values, and is hidden when there is only one", async () => {
	facet.clearSelection();
	expect(field.getValue()).toEqual([0, 5]);
	facet.getValues().selectRange(400, 500);
	expect([...labels()]).toEqual(["€ 400", "€ 500"]);
	await vi.waitFor(() => {
		const [low, high] = field.$(".low, .high").toArray();
		const end = low?.getBoundingClientRect().right ?? 0;
		expect(high?.getBoundingClientRect().left).toBeGreaterThan(end);
	});
	facet.setValues([{ label: "Free", value: "0" }]);
	field.updateValues();
	expect(field.el).not.toBeVisible();
	expect(tell).not.toHaveBeenCalled();
});
