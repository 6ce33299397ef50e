/*
 * Follows a lookup field through a view stack: a tap on the field opens a page with a row for each
 * model, and taps on rows mark models in the collection that both share. The tests check three
 * results of a pick: the mark on the model, the "change" of the field and the text it shows.
 * `show` builds the field, `open` brings up its page, and `rowsOf` finds the rows to tap. Rows and
 * texts can appear later than the call that causes them, hence the polls.
 */
import "../../styles/index.css";
import context from "ambientbox";
import { ViewStack } from "layerdeck";
import { Collection, Model } from "modelbase";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import BaseView from "../BaseView";
import LookupField, { type LookupFieldOptions } from "./LookupField";
import type LookupPage from "./LookupPage";

/**
 * Called without an argument, `toString` adds the count, as in "<Colour> 3 (3)". The tests expect
 * the field to show the bare names, so a text with a count there would mean that the argument was
 * lost.
 */
class Colour extends Model {
	override toString = (isAlone = true) =>
		isAlone ? `${this.get("name")} (${this.get("count")})` : this.get("name");
}

let viewstack: ViewStack;

beforeEach(() => {
	viewstack = new ViewStack();
	// The stack fills the window, because `rowsOf` and the test with columns measure where rows
	// are.
	viewstack.el.style.cssText = "position: absolute; inset: 0";
	document.body.append(viewstack.el);
});

afterEach(() => {
	viewstack.destroy();
	Reflect.deleteProperty(context, "uikit");
});

/**
 * The angle brackets would vanish from the texts if a name were taken for markup.
 */
const colours = (count: number) =>
	new Collection(
		Array.from(
			{ length: count },
			(_, index) => new Colour({ name: `<Colour> ${index}`, count: index }),
		),
	);

async function show(options: Partial<LookupFieldOptions> = {}) {
	const collection = options.collection ?? colours(12);
	const field = new LookupField({
		field: "colour",
		viewstack,
		collection,
		...options,
	});
	const changes: unknown[] = [];
	field.on("change", (model) => changes.push(model));
	viewstack.el.append(field.render().el);
	await expect.poll(() => field.rendered).toBe(true);
	return { field, changes, collection };
}

/** Opens the page and waits for its rows. */
async function open(field: LookupField) {
	field.el.click();
	// The page is the active view of the stack at once, while its rows and its own `isActive` may
	// need longer. Taps wait for both.
	const page = viewstack.getViewActive() as LookupPage;
	await expect.poll(() => rowsOf(page).length).toBeGreaterThan(0);
	await expect.poll(() => page.isActive).toBe(true);
	return page;
}

/** The rows with a model, in their order on the screen. */
function rowsOf(page: LookupPage): HTMLElement[] {
	// Leaves out elements without a text and those above the window, and sorts because the order
	// in the document needn't be the one on the screen. Rows side by side have the same top and
	// keep their order in the document.
	return page
		.$(".ui-list-item")
		.get()
		.filter((row) => row.textContent && row.getBoundingClientRect().top >= 0)
		.sort(
			(a, b) => a.getBoundingClientRect().top - b.getBoundingClientRect().top,
		);
}

test("a field without options or a name is an error", () => {
	const missing = undefined as unknown as LookupFieldOptions;
	expect(() => new LookupField(missing)).toThrow("No options provided");
	// An empty name counts as a missing one.
	expect(() => new LookupField({ field: "" })).toThrow(
		"The field option is required",
	);
});

test("the field shows the models that were picked on the page, in the order of the list", async () => {
	const { field, changes, collection } = await show();
	const page = await open(field);
	const [first, second, third] = rowsOf(page) as [
		HTMLElement,
		HTMLElement,
		HTMLElement,
	];
	await userEvent.click(third);
	await userEvent.click(first);
	await userEvent.click(second);
	await userEvent.click(second);
	// Each tap raises "change" with its model, also the second tap on the same row, which takes
	// the pick back. That leaves 2 and 0, which the field shows in the order of the collection.
	expect(changes).toEqual([2, 0, 1, 1].map((index) => collection.at(index)));
	await expect
		.poll(() => field.$(".value").text())
		.toBe("<Colour> 0, <Colour> 2");
	expect(field.el.classList.contains("selected")).toBe(true);
	expect(third.ariaChecked).toBe("true");

	// Empties the same array, since the listener in `show` keeps adding to it.
	changes.length = 0;
	field.reset({ silent: true });
	// Even a silent reset raises one "change", without a model, and not one for each of the two
	// picks.
	expect(changes).toEqual([undefined]);
	await expect.poll(() => field.$(".value").text()).toBe("");
	expect(field.el.classList.contains("selected")).toBe(false);
});

test("the field shows models that are marked from the start", async () => {
	const { field, changes, collection } = await show();
	// The models arrive after the first render, so the field has to follow its collection. Nobody
	// picked anything, hence no "change".
	collection.reset([new Colour({ name: "Camel", selected: true })]);
	await expect.poll(() => field.$(".value").text()).toBe("Camel");
	expect(changes).toEqual([]);
});

test.each([
	[10, false],
	[11, true],
])(
	"of %i models, it is %s that they can be searched",
	async (count, isLong) => {
		const { field } = await show({ collection: colours(count) });
		const page = await open(field);
		expect(page.el.classList.contains("filtered")).toBe(isLong);
		expect(page.$("input").length).toBe(isLong ? 1 : 0);
	},
);

test("the search filters the list with every key, and picks change the whole collection", async () => {
	const { field, collection } = await show({ collection: colours(30) });
	const page = await open(field);
	const input = page.$("input")[0] as HTMLInputElement;
	await userEvent.click(input);
	await userEvent.keyboard("colour 2");
	// The two words are matched separately, as the names have a bracket between them. Of 0 to 29,
	// the numbers with a 2 are 2, 12 and 20 to 29, which makes 12 rows.
	await expect.poll(() => rowsOf(page).length).toBe(12);
	await userEvent.keyboard("7");
	await expect.poll(() => rowsOf(page).length).toBe(1);
	await userEvent.click(rowsOf(page)[0] as HTMLElement);
	// The row of a filtered list marks the model in the full collection, at its index there.
	expect(collection.at(27).get("selected")).toBe(true);
	await userEvent.clear(input);
	await expect.poll(() => rowsOf(page).length).toBeGreaterThan(12);
});

test("where only one can be picked, a new pick replaces it, also during a search", async () => {
	const { field, collection } = await show({
		multiselect: false,
		selectField: "chosen",
	});
	const picked = () => collection.where({ chosen: true });
	collection.at(0).set("chosen", true);
	const page = await open(field);
	// Calls the search directly instead of typing. Of the numbers 0 to 11 only the last one
	// matches.
	page.onSearchFilter("colour 11");
	await expect.poll(() => rowsOf(page).length).toBe(1);
	await userEvent.click(rowsOf(page)[0] as HTMLElement);
	// The first model is hidden by the search and has to lose its mark all the same.
	expect(picked()).toEqual([collection.at(11)]);
	await userEvent.click(rowsOf(page)[0] as HTMLElement);
	// A tap on the picked row takes the pick back, so it is possible to have none.
	expect(picked()).toEqual([]);
});

test("rows in columns fill the screen, though an option asks for fewer elements", async () => {
	const { field } = await show({
		collection: colours(100),
		lookupPageItemsPerRow: 2,
		placeholders: 20,
	});
	const page = await open(field);
	// Twenty elements in two columns would be just ten lines. The last row has to reach the lower
	// edge of the window regardless.
	const bottom = rowsOf(page).at(-1)?.getBoundingClientRect().bottom;
	expect(bottom).toBeGreaterThanOrEqual(innerHeight);
});

test("the first pick closes a page that closes by itself", async () => {
	const { field } = await show({ autoClose: true });
	const page = await open(field);
	await userEvent.click(rowsOf(page)[1] as HTMLElement);
	expect(viewstack.size()).toBe(0);
});

test("the bar shows the title as a text, goes back, and passes on taps on its right side", async () => {
	const onRight = vi.fn();
	const { field } = await show({
		label: "Size & <fit>",
		lookupNavigationBarLeft: "Back",
		lookupNavigationBarRight: "Done",
	});
	field.on("rightClick", onRight);
	// Lies below the lookup page, so that going back has a view to return to and leaves a stack of
	// one.
	viewstack.pushView(new BaseView());
	const page = await open(field);
	expect(page.$(".center-side").text()).toBe("Size & <fit>");
	await userEvent.click(page.$(".right-side")[0] as HTMLElement);
	expect(onRight).toHaveBeenCalledWith(expect.anything(), page);
	await userEvent.click(page.$(".left-side")[0] as HTMLElement);
	expect(viewstack.size()).toBe(1);
});
