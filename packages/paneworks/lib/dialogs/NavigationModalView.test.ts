/*
 * Checks the layout, name and removal of a dialog that holds pages on a stack of its own. Two
 * stacks matter: the outer one, on which the dialog lies, and the inner one, which its state
 * carries. `FilterModal` puts a first page on the inner stack, and that page logs how it ends.
 */
import { ViewStack } from "layerdeck";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import "../../styles/index.css";
import NavigationView from "../navigations/NavigationView";
import OsBarView from "../navigations/OsBarView";
import PageView from "../PageView";
import { html, setContent } from "../utils/html";
import State from "../utils/State";
import NavigationModalView, {
	type NavigationModalViewOptions,
} from "./NavigationModalView";

let stack: ViewStack;
let ended: string[];

beforeEach(() => {
	stack = new ViewStack();
	document.body.append(stack.el);
	ended = [];
});

afterEach(() => stack.destroy());

class FilterPage extends PageView {
	bar = new OsBarView({ center: "Filters" });
	override getNavigationBar = () => this.bar;
	onPop = () => ended.push("popped");
	override onDestroy(): void {
		ended.push("destroyed");
		super.onDestroy();
	}
}

class FilterModal extends NavigationModalView {
	constructor(options?: NavigationModalViewOptions) {
		super(options);
		// After `super` this is the dialog's own state, no longer the one from the options, so the
		// page gets the inner stack.
		const state = this.getState();
		const page = new FilterPage({ state, animated: false, swipeBack: false });
		this.addSubView("page", page);
	}
	override onRender(rendered: boolean): void {
		super.onRender(rendered);
		const page = this.getSubView<FilterPage>("page");
		// Another render must not push the same page again.
		if (!rendered && page) this.getState()?.get("viewstack")?.pushView(page);
	}
}

async function open(
	options?: NavigationModalViewOptions,
): Promise<FilterModal> {
	// The dialog finds its outer stack through this state, as no `viewstack` option is given.
	// `close` later pops it from there.
	const state = new State({ viewstack: stack });
	const modal = new FilterModal({ state, ...options });
	stack.pushView(modal, { animated: true });
	await vi.waitFor(() => expect(modal.$(".ui-page")).toHaveLength(1));
	return modal;
}

test("the pages are between the bar and the toolbar", async () => {
	const modal = await open({ navigationViewClass: NavigationView });
	const page = modal.$(".ui-page")[0];
	const content = modal.cache.$content[0];
	expect(content?.offsetTop).toBe(60);
	// The bar takes 60 pixels and the toolbar 44, so a dialog 600 high leaves 496 for the page.
	expect(content?.offsetHeight).toBe(modal.el.offsetHeight - 60 - 44);
	expect(page?.offsetHeight).toBe(content?.offsetHeight);
	await vi.waitFor(() =>
		expect(modal.$(".ui-navigation")[0]?.textContent).toContain("Filters"),
	);
	expect(modal.el.className).toContain("has-navigation");
});

// A dialog class counts as no navigation view: its prototype descends from `ModalView`, so it is
// never instantiated as a bar.
test.each([[undefined], [NavigationModalView]])(
	"a dialog doesn't need a navigation view",
	async (navigationViewClass) => {
		const modal = await open({ navigationViewClass, buttons: {} });
		expect(modal.getSubView("navigation")).toBeUndefined();
		const [page] = modal.$(".ui-page");
		expect(page?.offsetHeight).toBe(modal.el.offsetHeight);
	},
);

test("a dialog is removed from the stack that it lies on, and destroys its pages", async () => {
	const modal = await open();
	const own = modal.getState()?.get("viewstack");
	expect(own).not.toBe(stack);
	expect(modal.getSubView("viewstack")).toBe(own);
	modal.close();
	expect(stack.size()).toBe(0);
	// The dialog leaves the outer stack at once, but its pages end later, popped before they are
	// destroyed.
	await vi.waitFor(() => expect(ended).toEqual(["popped", "destroyed"]));
	expect(own?.size()).toBe(0);
});

test("a dialog is called by the title of the page in front", async () => {
	const pages = (await open()).getState()?.get("viewstack");
	const push = (title: string) => {
		const page = new PageView({ animated: false });
		setContent(page.el, html`<h1>${title}</h1>`);
		pages?.pushView(page);
	};
	// `page` is the browser's locator here, while inside `push` the same name means the new view.
	const findDialog = (name: string) => page.getByRole("dialog", { name });
	push("Sizes");
	await expect.element(findDialog("Sizes")).toBeVisible();
	push("Colours");
	await expect.element(findDialog("Colours")).toBeVisible();
	pages?.popView();
	await expect.element(findDialog("Sizes")).toBeVisible();
});
