import "paneworks/styles.css";
import context from "ambientbox";
import factory, { override } from "classbin";
import { ViewStack } from "layerdeck";
import { BaseView, html, State, setContent } from "paneworks";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { openScreen } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import BackButton from "../device/BackButton";
import type CoreBarView from "./bars/CoreBarView";
import type { CoreBarViewOptions } from "./bars/CoreBarView";
import MenuBarView, { type MenuBarViewOptions } from "./bars/MenuBarView";
import CorePage from "./CorePage";

const navigate = vi.fn();

useApp({ shop: "none", restart: true });

beforeEach(() => {
	vi.clearAllMocks();
	openScreen();
	Object.assign(context, { page: { navigate } });
});

afterEach(() => {
	delete factory.registeredTypes.QuickSearchView;
});

class CoatsPage extends CorePage {
	override bar: CoreBarView;

	constructor(options: MenuBarViewOptions = {}, state?: State) {
		super({ state });
		this.bar = new MenuBarView({
			title: "Coats",
			scrollElement: this.cache.content,
			parentPage: this,
			...options,
		});
	}
	override onRender(rendered: boolean): unknown {
		setContent(this.cache.content, html`<p style="height: 2000px">Coats</p>`);
		return super.onRender(rendered);
	}
}

class LatePage extends CoatsPage {
	fail = () => this.showLoadFailure();
	recover = () => this.hideLoadFailure();
}

class QuickSearch extends BaseView {
	reinitialize(): void {
		this.trigger("action:start-close");
	}
}

async function open(page: CoatsPage): Promise<CoatsPage> {
	context.viewstack.pushView(page);
	await vi.waitFor(() => expect(page.bar.rendered).toBe(true));
	return page;
}

function find(page: CoatsPage, selector: string): HTMLElement {
	const element = page.el.querySelector<HTMLElement>(selector);
	if (!element) throw new Error(`The page has no ${selector}`);
	return element;
}

const left = html`<i class="icon-cross"></i>`;

test.each<[string, string, CoreBarViewOptions, boolean]>([
	["its own arrow", "Back", {}, true],
	["a cross", "Close", { left }, false],
	[
		"a cross that leads back",
		"Back",
		{ left, popViewOnBackButton: true },
		true,
	],
])(
	"a tap on %s raises an event, and goes back if the options say so",
	async (...[, name, options, goesBack]) => {
		context.viewstack.pushView(new BaseView());
		const page = await open(new CoatsPage(options));
		const onLeftClick = vi.fn();
		page.bar.on("leftClick", onLeftClick);
		expect(find(page, ".left-side")).toHaveAccessibleName(name);
		find(page, ".left-side").click();
		expect(onLeftClick).toHaveBeenCalledOnce();
		expect(context.viewstack.size()).toBe(goesBack ? 1 : 2);
	},
);

test("a bar without a state of its own goes back in the stack of its page", async () => {
	const viewstack = new ViewStack();
	context.viewstack.pushView(new BaseView()).pushView(new BaseView());
	context.viewstack.el.append(viewstack.pushView(new BaseView()).el);
	const page = new CoatsPage({}, new State({ viewstack }));
	viewstack.pushView(page);
	await vi.waitFor(() => find(page, ".left-side").click());
	expect([viewstack.size(), context.viewstack.size()]).toEqual([1, 2]);
});

test.each<[string, boolean, MenuBarViewOptions]>([
	["a page that another one opened", true, {}],
	["the first page of a tab", false, { back: false }],
	[
		"a first page that asks for it",
		true,
		{ back: false, hideMenuButton: false },
	],
	["a page with a button of its own there", false, { right: "Save" }],
])("%s has a button for the menu: %s", async (_, shown, options) => {
	const page = await open(new CoatsPage(options));
	expect(page.el.querySelectorAll(".icon-menu")).toHaveLength(shown ? 1 : 0);
	find(page, ".right-side").click();
	const calls = shown ? [["menu", { trigger: true }]] : [];
	expect(navigate.mock.calls).toEqual(calls);
});

test("a failure that comes before the page has rendered shows on it, until it is hidden", async () => {
	const page = new LatePage();
	page.fail();
	await open(page);
	expect(find(page, ".load-failure")).toBeVisible();
	const retry = find(page, ".js-retry");
	retry.focus();
	retry.click();
	page.recover();
	expect(document.activeElement).toHaveTextContent("Coats");
	page.render();
	await vi.waitFor(() => expect(page.rafId).toBeUndefined());
	expect(page.$(".load-failure")).toHaveLength(0);
});

test("an open quick search takes the whole bar, and its page is inactive until it closes", async () => {
	override("QuickSearchView", QuickSearch);
	const page = await open(new CoatsPage({ search: true }));
	const search = page.bar.getSubView("quickSearch");
	const getRow = () => {
		const bar = page.bar.el.getBoundingClientRect();
		const row = find(page, ".bottom-side").getBoundingClientRect();
		const distances = [
			row.left - bar.left,
			bar.right - row.right,
			row.top - bar.top,
		];
		return distances.map(Math.round);
	};
	expect(getRow()).toEqual([0, 0, 60]);

	search?.trigger("action:start-open");
	await vi.waitFor(() => expect(getRow()).toEqual([0, 0, 0]));
	page.onActivate(false);
	expect(page.isActive).toBe(false);
	expect(page.cache.content.inert).toBe(true);

	// The Tab key moves the focus into the page, which closes the quick search.
	search?.$el.attr("tabindex", 0).trigger("focus");
	page.cache.content.tabIndex = 0;
	await userEvent.keyboard("{Tab}");
	expect(document.activeElement).toBe(page.cache.content);
	await vi.waitFor(() => expect(getRow()).toEqual([60, 60, 0]));
	expect(page.isActive).toBe(true);
});

test("the phone's back button closes the quick search, and not the page, whose title gets the focus", async () => {
	override("QuickSearchView", QuickSearch);
	const page = await open(new CoatsPage({ search: true }));
	page.bar.getSubView("quickSearch")?.trigger("action:start-open");
	await vi.waitFor(() => expect(page.bar.isQuickSearchOpened()).toBe(true));
	const button = new BackButton();
	button.off();
	button.onBackButton();
	await vi.waitFor(() => expect(page.bar.isQuickSearchOpened()).toBe(false));
	await vi.waitFor(() => expect(document.activeElement?.role).toBe("heading"));
	expect(button.firstTimePressed).toBe(false);
});

test("a bar has no room for the quick search when its class isn't registered", async () => {
	const page = await open(new CoatsPage({ search: true }));
	expect(find(page, ".bottom-side")).not.toBeVisible();
	expect(page.el).not.toHaveClass("has-search-navigation-bar");
});
