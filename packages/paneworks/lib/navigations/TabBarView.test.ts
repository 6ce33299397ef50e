/*
 * Runs a tab bar with two tabs and mock pages through taps and direct calls of `navigate` and
 * `clear`. A tab's action pushes a page onto a view stack, and the tests read the stacks, the
 * mocks and the visible elements. Stacks change at once, while the display changes a frame later
 * and a page gets its status 500 ms later.
 */
import "../../styles/index.css";
import context from "ambientbox";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import PageView from "../PageView";
import type State from "../utils/State";
import TabBarView from "./TabBarView";
import type { TabAction } from "./TabsView";

let tabs: TabBarView;

class Page extends PageView {
	/**
	 * As fields, the mocks belong to one page each, so calls on different pages aren't mixed.
	 */
	override changeStatus = vi.fn();
	onNavigate = vi.fn();
}

/** Opens a first page, as a route does. */
const open: TabAction = ({ states }, _options, done) => {
	// Takes the first tab with an empty stack, whatever route was asked for. So the tests have to
	// open "home" before "giftCards".
	const state = Object.values(states).find(
		(candidate) => candidate.get("viewstack")?.size() === 0,
	);
	push(state);
	done();
};

function push(state: State | undefined): Page {
	const page = new Page({ state, animated: false });
	state?.get("viewstack")?.pushView(page);
	return page;
}

beforeEach(async () => {
	tabs = new TabBarView({
		tabs: [
			{ route: "home", action: open, icon: "icon-home-calvory", label: "Home" },
			{ route: "giftCards", action: open, label: "<Gift> cards" },
		],
	});
	document.body.append(tabs.render().el);
	await vi.waitFor(() => expect(tabs.rendered).toBe(true));
});

afterEach(() => {
	tabs.destroy();
	context.params = [];
});

function getShown(): string[] {
	return [...tabs.el.querySelectorAll(".ui-tab-bar-content-page")]
		.filter((page) => page.checkVisibility())
		.map((page) => page.classList.item(1) ?? "");
}

test("a tap shows a tab, and opens its first page the first time", async () => {
	const navigated = vi.fn();
	tabs.on("navigate", navigated);
	const [home, cards] = tabs.$(".js-button").get();
	home?.click();
	await vi.waitFor(() => expect(getShown()).toEqual(["home"]));
	cards?.click();
	await vi.waitFor(() => expect(getShown()).toEqual(["gift-cards"]));
	home?.click();
	await vi.waitFor(() => expect(getShown()).toEqual(["home"]));
	expect(home?.className).toContain("active");
	expect(cards?.className).not.toContain("active");
	expect(cards?.textContent?.trim()).toBe("<Gift> cards");
	const { home: homeState, giftCards } = tabs.states;
	// The flag is taken before the tab's action runs, so it is true on the first visit though a
	// page is there afterwards.
	expect(navigated.mock.calls).toEqual([
		[homeState, true],
		[giftCards, true],
		[homeState, false],
	]);
	expect(homeState?.get("viewstack")?.size()).toBe(1);
});

test("a tap on the active tab goes back to its first page", () => {
	tabs.navigate("home");
	const state = tabs.getActiveState();
	const cleared = vi.fn();
	const done = vi.fn();
	push(state);
	push(state);
	state?.on("clearStack", cleared);
	// Three pages are open now. The tab is active already, so the stack shrinks to one page and
	// the callback is dropped.
	tabs.navigate("home", done);
	expect(state?.get("viewstack")?.size()).toBe(1);
	expect(cleared).toHaveBeenCalledOnce();
	expect(done).not.toHaveBeenCalled();
	tabs.clear("home");
	expect(state?.get("viewstack")?.size()).toBe(0);
});

test("the top page gets the status in the route", async () => {
	context.params = ["returns"];
	tabs.navigate("home", { changeStatus: true });
	const page = tabs.getActiveState()?.get("viewstack")?.getViewActive() as Page;
	expect(page.onNavigate).toHaveBeenCalledOnce();
	expect(page.changeStatus).not.toHaveBeenCalled();
	// By default `waitFor` tries for 1000 ms, which is enough for the delay of 500 ms.
	await vi.waitFor(() =>
		expect(page.changeStatus).toHaveBeenCalledExactlyOnceWith("returns"),
	);
});

test("a route without a tab is an error and changes nothing", () => {
	tabs.navigate("home");
	const message = 'Cannot find state named "nowhere"';
	expect(() => tabs.clear("nowhere")).toThrow(message);
	// The stack is looked up before the active tab is set, so the error leaves "home" active.
	expect(() => tabs.navigate("nowhere")).toThrow(message);
	expect(tabs._activeTab).toBe("home");
});
