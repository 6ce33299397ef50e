/*
 * Drives TabView in a real view stack and checks the order in which pages are activated, left and
 * told of navigation. Pages, analytics and address changes all write to one log, `events`, which a
 * test empties with `news` just before the step it examines. What the customer sees is read from
 * the laid-out elements by `shown`, so the stylesheet matters here. Changes of tab become visible
 * later than the call, which is why most steps wait with `expectShown` before they go on.
 */
import "../../../../../paneworks/styles/index.css";
import context from "ambientbox";
import { ViewStack } from "layerdeck";
import { Emitter, View } from "modelbase";
import { PageView, type State } from "paneworks";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { AppTab } from "./AppTab";
import TabView from "./TabView";

/** The events, in their order. */
let events: string[];
let tabs: TabView;

/**
 * Logs each call under the page's name. Activation and deactivation still run the inherited code,
 * as some tests read `isActive` afterwards.
 */
class Page extends PageView {
	constructor(
		readonly name: string,
		state: State | undefined,
	) {
		super({ state, animated: false });
	}
	onNavigate(): void {
		events.push(`${this.name} onNavigate`);
	}
	override onActivate(firstTime: boolean): void {
		super.onActivate(firstTime);
		events.push(`${this.name} onActivate ${firstTime}`);
	}
	override onDeactivate(): void {
		super.onDeactivate();
		events.push(`${this.name} onDeactivate`);
	}
	override changeStatus(status: unknown): void {
		events.push(`${this.name} changeStatus ${status}`);
	}
}

/**
 * Without a state, or with an undefined one, the page lands in the tab in front at the time of the
 * call. A late first page must therefore pass the state of its own tab.
 */
function push(name: string, state = tabs.getActiveState()): Page {
	const page = new Page(name, state);
	state?.get("viewstack")?.pushView(page);
	return page;
}

const tab = (route: string, more: Partial<AppTab> = {}): AppTab => ({
	route,
	label: route,
	icon: `icon-${route}`,
	// The first page arrives at once here. Tests for slow pages replace this action, which works
	// because `more` is spread last.
	action: (_context, { state }, done) => {
		push(route, state);
		done();
	},
	...more,
});

async function open(...table: AppTab[]): Promise<void> {
	tabs = new TabView({ navigation: false, tabs: table });
	context.viewstack.pushView(tabs);
	await vi.waitFor(() => expect(tabs.rendered).toBe(true));
}

/** The marked button and the visible pages, the uppermost first. */
function shown(): string[] {
	const pages = tabs.$(".tab-bar-content-page:visible").get();
	// A button is named by its id, and a page, which has none, by its second class, made from the
	// route. While scan covers home the result is home, scan, scan, home: both marked buttons in
	// toolbar order, then the pages from the top down.
	return [
		...tabs.$(".active[aria-selected=true]").get(),
		...pages.sort((a, b) => Number(b.style.zIndex) - Number(a.style.zIndex)),
	].map(({ id, classList }) => id || (classList[1] ?? ""));
}

const expectShown = (...expected: string[]) =>
	vi.waitFor(() => expect(shown()).toEqual(expected));
const button = (route: string) => tabs.$(`#${route}`).get(0) as HTMLElement;
/**
 * Empties the log and returns what was in it, so a second call sees only what came in between.
 * Inside a retried check it also throws away the events of the failed tries.
 */
const news = () => events.splice(0);
/** The first tab is visible before its page is activated. */
const greeted = () =>
	vi.waitFor(() => expect(news()).toContain("home onActivate false"));

beforeEach(() => {
	events = [];
	context.viewstack = new ViewStack();
	document.body.append(context.viewstack.el);
	context.pubsub = new Emitter();
	context.pubsub.on("analytics", (name: string, data: object) =>
		events.push(`${name} ${JSON.stringify(data)}`),
	);
	const navigate = (path: string) => events.push(`#${path}`);
	// The first of these params is the status that a page receives when `navigate` is called with
	// `changeStatus: true`.
	Object.assign(context, { page: { navigate }, params: ["returns", null] });
});

afterEach(() => context.viewstack.destroy());

test("each tab keeps its pages while the customer goes from one to the other", async () => {
	await open(tab("home"), tab("cart"));
	const navigated = vi.fn();
	tabs.on("navigate", navigated);
	button("home").click();
	// The active tab changes within the click, before anything is visible.
	expect([tabs._prevTab, tabs._activeTab]).toEqual(["", "home"]);
	await expectShown("home", "home");
	await greeted();
	push("product");
	news();
	button("cart").click();
	await expectShown("cart", "cart");
	// The new page is activated twice: with true when it is pushed, and with false when its tab
	// comes to the front. The page that is left is deactivated last.
	expect(news()).toEqual([
		"cart onActivate true",
		"#cart",
		"cart onNavigate",
		"cart onActivate false",
		"product onDeactivate",
	]);
	tabs.back();
	await expectShown("home", "home");
	expect(news()).toEqual([
		"#home",
		"product onNavigate",
		"product onActivate false",
		"cart onDeactivate",
	]);
	const { home, cart } = tabs.states;
	// The flag is true the first time a tab is opened and false on the way back to home.
	expect(navigated.mock.calls).toEqual([
		[home, true],
		[cart, true],
		[home, false],
	]);
});

test("a first page that comes later than its tab is activated, too", async () => {
	let arrive = () => {};
	const action: AppTab["action"] = (_context, { state }, done) => {
		arrive = () => {
			push("cart", state);
			done();
		};
	};
	await open(tab("home"), tab("cart", { action }));
	tabs.navigate("home");
	await expectShown("home", "home");
	tabs.navigate("cart");
	await expectShown("cart", "cart");
	news();
	arrive();
	// The address isn't set again, since that belongs to the opening of the tab and not to the
	// arrival of its page.
	expect(news()).toEqual([
		"cart onActivate true",
		"cart onNavigate",
		"cart onActivate false",
	]);
});

test("a first page that comes after the customer has gone on stays in its own tab", async () => {
	let arrive = () => {};
	const action: AppTab["action"] = (_context, { state }, done) => {
		arrive = () => {
			push("scan", state);
			done();
		};
	};
	await open(tab("home"), tab("scan", { action }), tab("cart"));
	button("scan").click();
	button("cart").click();
	await expectShown("cart", "cart");
	// By now cart is in front. The page still goes to scan, because the action pushes it with the
	// state it was given.
	arrive();
	const scan = tabs.states.scan?.get("viewstack");
	expect(scan?.getViewActive()).toMatchObject({ name: "scan" });
	expect(scan?.getViewActive()).toHaveProperty("isActive", false);
	expect(tabs.states.cart?.get("viewstack")?.size()).toBe(1);
});

test("a tap on the tab in front goes back to its first page", async () => {
	await open(tab("home", { analyticName: () => "homepage" }), tab("cart"));
	tabs.navigate("home");
	await expectShown("home", "home");
	push("product");
	tabs.getActiveState()?.on("clearStack", () => events.push("clearStack"));
	news();
	button("home").click();
	// A tap on the tab in front neither sets the address nor calls onNavigate. It is reported, and
	// the pages above the first one close before "clearStack" is raised.
	expect(news()).toEqual([
		'toolbar_click {"tabIconName":"homepage"}',
		"product onDeactivate",
		"home onActivate false",
		"clearStack",
	]);
	tabs.navigate("home", { changeStatus: true });
	// "clearStack" comes even if the first page is the only one and nothing has to close.
	expect(news()).toEqual(["clearStack", "home changeStatus returns"]);
});

test("a tab that is cleared behind another one stays inactive", async () => {
	await open(tab("home"), tab("cart"));
	tabs.navigate("cart");
	const first = tabs.getActiveState()?.get("viewstack")?.getViewActive();
	push("checkout");
	tabs.navigate("home");
	await expectShown("home", "home");
	// Closing checkout uncovers the first page of cart, which would normally be activated. It must
	// not be while home is in front.
	tabs.clear("cart");
	expect(tabs.states.cart?.get("viewstack")?.size()).toBe(1);
	expect(first).toHaveProperty("isActive", false);
});

test("a page stays inactive when its tab is left while the page above it moves out", async () => {
	await open(tab("home"), tab("cart"));
	button("home").click();
	await greeted();
	const stack = tabs.getActiveState()?.get("viewstack");
	const home = stack?.getViewActive();
	const product = push("product");
	// The animation keeps product on its way out while the next click changes the tab.
	stack?.popView(product, { animated: true });
	button("cart").click();
	await expectShown("cart", "cart");
	// Only after the end of the animation could the page beneath be activated by mistake, so the
	// check waits for it.
	await vi.waitFor(() => expect(product.isDestroyed()).toBe(true));
	expect(home).toMatchObject({ isActive: false });
});

test("`force` opens the tab in front once more", async () => {
	await open(tab("home"), tab("cart"));
	tabs.navigate("home");
	await greeted();
	push("product");
	news();
	tabs.navigate("home", { force: true, changeStatus: "init" });
	// The tab counts as its own predecessor after a forced opening.
	expect(tabs._prevTab).toBe("home");
	// Reads `events` itself, because `news` would lose the first entries if the check had to be
	// repeated. Product is still there: `force` opens the tab again without clearing it.
	await vi.waitFor(() =>
		expect(events).toEqual([
			"#home",
			"product changeStatus init",
			"product onNavigate",
			"product onActivate false",
		]),
	);
	expect(shown()).toEqual(["home", "home"]);
});

test("when a second tap closes the page that arrives, the one beneath it is activated", async () => {
	await open(tab("home"), tab("cart"));
	tabs.navigate("home");
	push("product");
	tabs.navigate("cart");
	await expectShown("cart", "cart");
	news();
	button("home").click();
	// Home is already the active tab after the first click, so this one counts as a tap on the tab
	// in front and closes product while the tab is still arriving.
	button("home").click();
	await expectShown("home", "home");
	expect(news()).toContain("home onNavigate");
});

test("the former tab stays visible for a while, or until the next change", async () => {
	const timeOfAppearance = 200;
	await open(tab("home"), tab("scan", { timeOfAppearance }), tab("cart"));
	tabs.navigate("home");
	await expectShown("home", "home");
	tabs.navigate("scan");
	await expectShown("home", "scan", "scan", "home");
	// Home stays active as long as it is visible beneath scan. This also empties the log, so that
	// the next check finds the deactivation alone.
	expect(news()).not.toContain("home onDeactivate");
	await expectShown("scan", "scan");
	expect(news()).toEqual(["home onDeactivate"]);

	tabs.navigate("home");
	await expectShown("home", "home");
	tabs.navigate("scan");
	await expectShown("home", "scan", "scan", "home");
	// Leaves scan while home still shows beneath it. Neither may remain visible, although the 200
	// ms aren't over.
	tabs.navigate("cart");
	await expectShown("cart", "cart");
});

test("a dialog over the tabs deactivates the page in front", async () => {
	await open(tab("home"));
	tabs.navigate("home");
	await expectShown("home", "home");
	news();
	const dialog = new View();
	// The dialog goes on the outer stack, which holds the tabs as one view, and still the page
	// inside the tab hears of it.
	context.viewstack.pushView(dialog);
	context.viewstack.popView(dialog);
	expect(news()).toEqual(["home onDeactivate", "home onActivate false"]);
});

test("a route without a tab changes nothing", async () => {
	await open(tab("home"));
	// No tab was opened before, so there is nothing to go back to and the call has no effect.
	// Clearing or opening an unknown route throws, while the calls for buttons ignore it.
	tabs.back();
	const message = 'Cannot find state named "burger"';
	expect(() => tabs.clear("burger")).toThrow(message);
	expect(() => tabs.navigate("burger")).toThrow(message);
	tabs.updateTabButton("burger", { badge: 1 });
	tabs.hideTab("burger");
	expect(tabs.getButtonTab("burger")).toMatchObject({ left: 0, width: 0 });
	expect([tabs._activeTab, ...news()]).toEqual([""]);
});

test("a first page can be built before its tab is opened", async () => {
	await open(tab("home"), tab("cart", { preRender: true }));
	expect(tabs.states.cart?.get("viewstack")?.size()).toBe(1);
	// The page exists, but no button is marked and no page is visible.
	expect(shown()).toEqual([]);
});

test("the parts of a button can be shown and hidden, and keep their order", async () => {
	await open({ route: "cart" });
	const change = async (parts: Parameters<TabView["updateTabButton"]>[1]) => {
		tabs.updateTabButton("cart", parts);
		// The button changes in the next frame, so its parts are read only after one has passed.
		await new Promise(requestAnimationFrame);
		return [...button("cart").children]
			.filter((part) => part.checkVisibility())
			.map((part) => part.textContent || part.className);
	};
	expect(await change({ label: "Cesta" })).toEqual(["Cesta"]);
	expect(await change({ icon: "icon-cart" })).toEqual([
		"icon icon-cart",
		"Cesta",
	]);
	const whole = ["2", "icon icon-cart", "Cesta"];
	expect(await change({ badge: 2 })).toEqual(whole);
	// Only false hides a part. Zero and an empty text leave the former badge 2 and the label as
	// they were.
	expect(await change({ badge: 0, label: "" })).toEqual(whole);
	expect(await change({ badge: false })).toEqual(whole.slice(1));
	expect(await change({ badge: 3, icon: false })).toEqual(["3", "Cesta"]);
});

test("the visible tabs share the width of the toolbar", async () => {
	await open(tab("home"), tab("scan", { visible: () => false }), tab("cart"));
	const widths = () =>
		["home", "scan", "cart"].map((route) => tabs.getButtonTab(route).width);
	// The toolbar is 390 pixels wide: two visible buttons get 195 each, three get 130, and cart
	// then begins at 2 × 130 = 260.
	expect(widths()).toEqual([195, 0, 195]);
	tabs.showTab("scan");
	await vi.waitFor(() => expect(widths()).toEqual([130, 130, 130]));
	expect(tabs.getButtonTab("cart")).toMatchObject({ left: 260, top: 0 });
});

test("the tabs can be opened by keyboard", async () => {
	await open(tab("home"), tab("scan", { visible: false }), tab("cart"));
	const press = (key: string) =>
		document.activeElement?.dispatchEvent(
			new KeyboardEvent("keydown", { key, bubbles: true }),
		);
	button("home").focus();
	press("ArrowRight");
	expect(document.activeElement).toBe(button("cart"));
	// From the last button the focus goes round to home, and the left arrow brings it back to
	// cart. The hidden scan button is passed over.
	press("ArrowRight");
	press("ArrowLeft");
	// A dispatched key event doesn't cause the browser's own click, so the tab opens only if the
	// key itself is handled.
	press("Enter");
	await expectShown("cart", "cart");
});

test("on a narrow phone a long label shrinks before it is cut", async () => {
	context.viewstack.el.style.cssText = "position: absolute; width: 320px";
	// The label has to be measured in its real font, which may not be loaded yet.
	await document.fonts.load("11px Muli-Regular");
	const short = ["home", "wishlist", "scan", "menu"].map((route) => tab(route));
	await open(...short, tab("cart", { label: "Shopping cart" }));
	const label = tabs.$("#cart .tab-bar-toolbar-button-label").get(0);
	// Five buttons share 320 pixels, which leaves 64 for each.
	expect(tabs.getButtonTab("cart").width).toBe(64);
	expect(label?.scrollWidth).toBeLessThanOrEqual(label?.clientWidth ?? 0);
});

test("a page over the tabs covers their toolbar, too", async () => {
	await open(tab("home"));
	const { left, bottom } = button("home").getBoundingClientRect();
	// A point one pixel inside the lower left corner of the button. It must hit the button first,
	// or the check with the page above would prove nothing.
	const getTapped = () => document.elementFromPoint(left + 1, bottom - 1);
	expect(button("home").contains(getTapped())).toBe(true);
	const page = new Page("card", undefined);
	context.viewstack.pushView(page);
	expect(getTapped()).toBe(page.el);
});
