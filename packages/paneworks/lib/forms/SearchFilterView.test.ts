/*
 * Runs the search box in a real browser page and checks its events, focus and buttons. `show` puts
 * a view on a stage that is made anew for each test and records what it raises as [name,
 * ...arguments], so a test can compare sequences. The view raises "digit" at once, but "active",
 * "blur" and "cancel" wait for an animation frame and the "filter" of clearing for a timer, which
 * is why the tests poll for these.
 */
import "../../styles/index.css";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import SearchFilterView, {
	type SearchFilterViewOptions,
} from "./SearchFilterView";

let stage: HTMLElement;

beforeEach(() => {
	stage = document.createElement("div");
	document.body.append(stage);
});

afterEach(() => {
	stage.remove();
	// The scanner test puts a fake scanner here, and the sample code test needs a page without
	// one.
	delete window.plugins;
});

async function show(options: SearchFilterViewOptions = {}) {
	const view = new SearchFilterView(options);
	const received: unknown[][] = [];
	view.on("all", (...event) => received.push(event));
	stage.append(view.render().el);
	await expect.poll(() => view.rendered).toBe(true);
	const [input] = view.$("input") as JQuery<HTMLInputElement>;
	const find = (selector: string) => view.$(selector)[0] as HTMLElement;
	return { view, received, input: input as HTMLInputElement, find };
}

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

test('every key raises "digit" with the text, and Enter raises "filter"', async () => {
	const { view, received, input, find } = await show();
	expect(find(".clear").checkVisibility()).toBe(false);
	await userEvent.click(input);
	await expect.poll(() => received).toEqual([["active", ""]]);
	expect(view.el.classList.contains("ui-search-active")).toBe(true);

	await userEvent.keyboard("ab{Enter}");
	// Each letter counts once, because its input event marks it as raised and the keyup then skips
	// it. The slice ends before "blur", which comes in a later frame.
	expect(received.slice(1, 4)).toEqual([
		["digit", "a"],
		["digit", "ab"],
		["filter", "ab"],
	]);
	expect(view.hasFocus()).toBe(false);
	await expect.poll(() => received.slice(4)).toEqual([["blur", view]]);
	expect(view.el.classList.contains("ui-search-active")).toBe(false);
	expect(find(".clear").checkVisibility()).toBe(true);
});

test('a text that was pasted or dictated raises "digit", too', async () => {
	const { view, received, input } = await show();
	input.value = "linen <dress>";
	input.dispatchEvent(new InputEvent("input", { bubbles: true }));
	expect(received).toEqual([["digit", "linen <dress>"]]);
	expect(view.getValue()).toBe("linen <dress>");
});

test.each(["mouse", "keyboard"])(
	"the clear button empties the box for another search, by %s",
	async (way) => {
		const { view, received, input, find } = await show({ filter: "coat" });
		expect(input.value).toBe("coat");
		const clear = vi.spyOn(view, "clear");
		if (way === "mouse") {
			await userEvent.click(find(".clear"));
			// Three clicks clear once: after the first the text is "", and `onClearClick` then
			// does nothing, even for the click that comes after 600 ms.
			find(".clear").click();
			await wait(600);
			find(".clear").click();
		} else {
			// The click comes at the release of Enter, before `clear` moves the focus, so the
			// input gets no keyup of its own. One would take the focus away again through
			// `onKeyup`.
			find(".clear").focus();
			await userEvent.keyboard("{Enter}");
		}
		expect(clear).toHaveBeenCalledTimes(1);
		expect([input.value, view.hasFocus()]).toEqual(["", true]);
		await expect.poll(() => find(".clear").checkVisibility()).toBe(false);
		await expect.poll(() => received).toContainEqual(["filter", ""]);
		expect(view.hasFocus()).toBe(true);
	},
);

test("a text that is set right after clearing stays", async () => {
	const { view, received } = await show({ filter: "coat" });
	view.clear();
	view.setFilter("skirt");
	// Outlasts the 100 ms timer of `clear`, which finds "skirt" instead of an empty text and
	// raises nothing.
	await wait(150);
	expect(received.filter(([name]) => name === "filter")).toEqual([
		["filter", "skirt"],
	]);
});

test("cancelling takes the focus from the box, and its text stays", async () => {
	const { view, received, input, find } = await show({ filter: "coat" });
	await userEvent.click(input);
	await expect.poll(() => received).toEqual([["active", "coat"]]);
	await userEvent.click(find(".cancel"));
	await expect.poll(() => received).toContainEqual(["cancel", "coat"]);
	expect([input.value, view.hasFocus()]).toEqual(["coat", false]);
	expect(find(".cancel").checkVisibility()).toBe(false);
});

test("with an option the box stays active until it is cancelled", async () => {
	const { view, received, input, find } = await show({
		hideCancelOnBlur: false,
	});
	await userEvent.click(input);
	await expect.poll(() => received).toEqual([["active", ""]]);
	view.blur();
	await expect.poll(() => received).toContainEqual(["blur", view]);
	expect(find(".cancel").checkVisibility()).toBe(true);
	view.cancel();
	await expect.poll(() => find(".cancel").checkVisibility()).toBe(false);
});

test("the box shows a text that was set before the first render", async () => {
	const view = new SearchFilterView({});
	const onFilter = vi.fn();
	view.on("filter", onFilter);
	// There is no input yet, so the text is kept in the view and the first render writes it.
	view.setFilter("coat");
	expect(onFilter).toHaveBeenCalledWith("coat");
	stage.append(view.render().el);
	await expect.poll(() => view.input?.value).toBe("coat");
	expect(view.$(".clear").prop("hidden")).toBe(false);
});

test("only one scan runs at a time, and a scan without a text raises nothing", async () => {
	const scan = vi.fn();
	window.plugins = { barcodeScanner: { scan } };
	const { view, received } = await show({ barcode: true });
	// The method of the prototype bypasses the debounced one of the instance, so the second tap
	// reaches the check of the status.
	const { onBarcodeSearch } = SearchFilterView.prototype;
	const tap = () => onBarcodeSearch.call(view, new MouseEvent("click"));
	tap();
	tap();
	expect(scan).toHaveBeenCalledTimes(1);
	const [scanned] = scan.mock.calls[0] ?? [];
	scanned({ text: "" });
	expect(received).toEqual([]);
	tap();
	// A failure ends the scan as well, so the fourth tap opens the third scan. The second tap was
	// refused while the first scan was open.
	const [, failed] = scan.mock.calls[1] ?? [];
	failed("no permission");
	tap();
	scan.mock.calls[2]?.[0]({ text: "8032614" });
	expect(received).toEqual([["barcode", "8032614"]]);
});

test("without a scanner the button gives the sample code, unless it is switched off", async () => {
	const offered = await show({ barcode: true });
	await userEvent.click(offered.find("i.barcode"));
	expect(offered.received).toEqual([["barcode", "barcode"]]);
	const hidden = await show();
	expect(hidden.find("i.barcode").checkVisibility()).toBe(false);
	// A click from code reaches a hidden element, so here the `barcode` option itself has to stop
	// the event.
	hidden.find("i.barcode").click();
	expect(hidden.received).toEqual([]);
});
