/*
 * Checks that empty cells of the size guide survive the way from the server's answer to the
 * tables, and how the dialog's table prints cell values.
 */
import { expect, test } from "vitest";
import { useApp } from "../../../../tests/support/useApp";
import ProductSizeGuide from "./ProductSizeGuide";
import { guide as showTable } from "./views/product_size_guide_modal";

const shop = useApp();

test("keeps every size in its column when a row has gaps, and leaves out empty tables", async () => {
	const row = {
		label: "Waist",
		values: [{ value: "64" }, null, { value: "72" }],
	};
	const values = [
		null,
		{ label: "Shoes", values: null },
		{ values: [null, row] },
	];
	await shop.misbehave({ path: "/sizeguides", body: { values } });
	const guide = new ProductSizeGuide();
	await new Promise((success, error) => guide.fetch({ success, error }));
	// Nulls among tables and rows go, but the null between 64 and 72 stays. `toEqual` ignores the
	// undefined label.
	expect(guide.getTables()).toEqual([{ values: [row] }]);
});

test("shows a number, and several sizes in one cell", () => {
	// The text "S;M" must give two spans in its one cell.
	const values = [{ value: 36 }, null, { value: "S;M" }];
	const table = showTable({ label: null, values: [{ label: "IT", values }] });
	expect(String(table).match(/<span>\w+/g)).toEqual([
		"<span>36",
		"<span>S",
		"<span>M",
	]);
});
