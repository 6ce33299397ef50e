/*
 * Pushes and pops real pages on a stack and checks which bars the navigation view then shows. A
 * fresh stack and navigation view are shared through module variables, and `push` makes pages that
 * use both. A test changes the stack, waits with `comeToRest`, and reads the titles a user would
 * see or the bars in the document. A table of quick changes runs twice, with the first page at
 * rest and with no wait after its push.
 */
import "../../styles/index.css";
import { ViewStack } from "layerdeck";
import { View } from "modelbase";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { comeToRest } from "../../../../tests/support/comeToRest";
import PageView from "../PageView";
import NavigationView from "./NavigationView";
import OsBarView from "./OsBarView";

/**
 * Pages and bars share this length, so a wait of half of it, 30 ms, falls in the middle of a
 * movement.
 */
const DURATION_MS = 60;
const animated = { animated: true };
let viewstack: ViewStack;
let navigation: NavigationView;

beforeEach(() => {
	viewstack = new ViewStack({ className: "viewstack" });
	// The constructor subscribes to the stack, so the stack has to exist first, and pages are
	// pushed only afterwards.
	navigation = new NavigationView({ viewstack });
	document.body.append(navigation.el, viewstack.el);
});

afterEach(() => {
	navigation.destroy();
	viewstack.destroy();
});

class Page extends PageView {
	constructor(name: string, pageAnimation?: string) {
		super({ duration: DURATION_MS, viewstack, navigation });
		const bar = new OsBarView({
			duration: DURATION_MS,
			viewstack,
			left: "Back",
			center: name,
			...(pageAnimation && { pageAnimation }),
		});
		this.addSubView("bar", bar);
	}
	/**
	 * Has to give the same bar on each call, because the navigation view compares bars by
	 * identity.
	 */
	override getNavigationBar() {
		return this.getSubView("bar");
	}
}

/**
 * Has the method but returns null, so the navigation view keeps an entry without a bar for it. A
 * plain `View` lacks the method and is ignored.
 */
class BarelessPage extends PageView {
	override getNavigationBar() {
		return null;
	}
}

/**
 * The result is truthy, which the table below uses to chain a pop with `&&`. As a callback of
 * `map` it ignores the index.
 */
function push(name: string): Page {
	const page = new Page(name);
	viewstack.pushView(page, animated);
	return page;
}

/** The visible titles that are in their place. */
function getTitles(): string[] {
	return [...navigation.el.querySelectorAll<HTMLElement>(".center-side")]
		.filter((title) => {
			// The rectangle includes transforms and `offsetLeft` doesn't. A title 50 pixels wide
			// at offset 100, shifted by 40 percent, has an x of 120 and is left out.
			const { x } = title.getBoundingClientRect();
			const inPlace = Math.round(x) === title.offsetLeft;
			return (
				title.checkVisibility({
					opacityProperty: true,
					visibilityProperty: true,
				}) && inPlace
			);
		})
		.map((title) => title.textContent);
}

/** All bars in the document, from the lowest one up. */
function getBars(): string[] {
	const titles = [...navigation.el.querySelectorAll(".center-side")];
	return titles.map((title) => title.textContent);
}

test("bars come and go with their pages, and at most two are in the document", async () => {
	push("A");
	await comeToRest();
	const b = push("B");
	await comeToRest();
	push("C");
	await comeToRest();
	expect(getTitles()).toEqual(["C"]);
	// The push of C dropped the third entry, so the bar of A has left the document.
	expect(getBars()).toEqual(["B", "C"]);

	viewstack.popView(undefined, animated);
	await comeToRest();
	expect(getTitles()).toEqual(["B"]);
	// Sorted because the pop appends A, the newly covered bar, after B, although it lies beneath.
	expect(getBars().toSorted()).toEqual(["A", "B"]);
	expect(navigation.getActiveBar().view).toBe(b.getNavigationBar());

	viewstack.popView(undefined, animated);
	await comeToRest();
	expect(getTitles()).toEqual(["A"]);
});

/** Several changes at once, and the titles at the end. */
const hurried: [string, () => void, string[]][] = [
	["pages pushed together", () => ["B", "C", "D"].map(push), ["D"]],
	[
		"a page popped as it is pushed",
		() => push("B") && viewstack.popView(),
		["A"],
	],
	[
		"pages pushed together and popped one by one",
		() => {
			push("B");
			push("C");
			viewstack.popView(undefined, animated).popView(undefined, animated);
		},
		["A"],
	],
	[
		"a page pushed in place of another",
		() => {
			push("B");
			viewstack.popView(undefined, animated);
			push("C");
		},
		["C"],
	],
	[
		"a stack cut back while a page arrives",
		() => {
			push("B");
			viewstack.clearStack(1);
		},
		["A"],
	],
	[
		"a stack emptied and filled again",
		() => {
			// The navigation view handles the clearing in a later frame. By then B is in the
			// stack, so its entry is thrown out and made again from the pages present at that
			// time.
			viewstack.clearStack(0);
			push("B");
		},
		["B"],
	],
	["an emptied stack", () => viewstack.clearStack(0), []],
];

test.each(hurried)(
	"after %s the right bar is shown",
	async (_name, act, titles) => {
		push("A");
		await comeToRest();
		act();
		await comeToRest();
		expect(getTitles()).toEqual(titles);
	},
);

test.each(hurried)(
	"the right bar is shown after %s, before the first bar has rendered",
	async (_name, act, titles) => {
		push("A");
		// Without a wait before it, the change meets a bar whose movement is still pending. Such a
		// movement is cancelled, and a popped bar is removed at once instead of being moved out.
		act();
		await comeToRest();
		expect(getTitles()).toEqual(titles);
	},
);

test("a change during a movement ends with the right bar", async () => {
	push("A");
	await comeToRest();
	push("B");
	await new Promise((resolve) => setTimeout(resolve, DURATION_MS / 2));
	viewstack.popView(undefined, animated);
	await new Promise((resolve) => setTimeout(resolve, DURATION_MS / 2));
	push("C");
	await new Promise((resolve) => setTimeout(resolve, DURATION_MS / 2));
	// B came at about 0 ms, left at 30, C came at 60, and the stack is cut at 90. The delayed
	// removal of B's bar must not disturb the result.
	viewstack.clearStack(1);
	await comeToRest();
	expect(getTitles()).toEqual(["A"]);
	expect(getBars()).toEqual(["A"]);
});

test("a double tap on the back button goes back one page", async () => {
	for (const name of ["A", "B", "C"]) {
		push(name);
		await comeToRest();
	}
	const tap = () => {
		// Looks up what lies on top at that point, so stacking and styles that let taps through
		// count. A click sent straight to a bar would bypass them.
		const tapped = document.elementFromPoint(20, 20);
		tapped?.closest<HTMLElement>(".left-side")?.click();
	};
	tap();
	await new Promise((resolve) => setTimeout(resolve, DURATION_MS / 2));
	tap();
	await comeToRest();
	expect(getTitles()).toEqual(["B"]);
	// After the movement a tap works again, so the second one was ignored only for a while.
	tap();
	await comeToRest();
	expect(getTitles()).toEqual(["A"]);
});

test("the bar stays when a covered page is removed", async () => {
	push("A");
	const b = push("B");
	const c = push("C");
	push("D");
	await comeToRest();
	// D stays in front, so these pops change only what lies beneath: first C remains there, then A
	// takes its place.
	viewstack.popView(b);
	viewstack.popView(c);
	await comeToRest();
	expect(getTitles()).toEqual(["D"]);
	viewstack.popView(undefined, animated);
	await comeToRest();
	expect(getTitles()).toEqual(["A"]);
});

test("going back several pages shows the bar of the last one", async () => {
	const a = push("A");
	push("B");
	push("C");
	await comeToRest();
	// A itself stays in the stack. Its bar was dropped when C came and B's lies below C's, so A's
	// has to be brought back.
	viewstack.popViewToInstance(a, { popInstance: false, animated: true });
	await comeToRest();
	expect(getTitles()).toEqual(["A"]);
});

test("a page without a bar has none, and no other can be tapped there", async () => {
	push("A");
	await comeToRest();
	viewstack.pushView(new BarelessPage({ duration: DURATION_MS }), animated);
	await comeToRest();
	expect(getTitles()).toEqual([]);
	const [bar] = navigation.el.children;
	// No bar was appended for the new page, so the first child is still the bar of A, transparent
	// but in the document. Being inert keeps it from taking taps.
	expect((bar as HTMLElement).inert).toBe(true);
	viewstack.pushView(new View());
	viewstack.popView();
	viewstack.popView(undefined, animated);
	await comeToRest();
	expect(getTitles()).toEqual(["A"]);
});

test("the bars follow a swipe that ends in either way", async () => {
	push("A");
	push("B");
	await comeToRest();
	navigation.onSwipeBack(50, false);
	expect(navigation.el.querySelectorAll("[inert]")).toHaveLength(0);
	// At 50 percent both bars are half shifted, so neither title is in its place.
	expect(getTitles()).toEqual([]);
	navigation.onSwipeBack(100, true);
	await comeToRest();
	expect(getTitles()).toEqual(["B"]);

	// At 30, B's bar is at 30 percent and A's at 70. At 0, B's is outside and A's in its place
	// before the page is popped.
	navigation.onSwipeBack(30, false);
	navigation.onSwipeBack(0, true);
	viewstack.popView(undefined, { ...animated, delay: true });
	await comeToRest();
	expect(getTitles()).toEqual(["A"]);
});

test("with `masterDetail` the first bar stays, and the first two have no back button", async () => {
	// Read at each push, so it can be set after construction.
	navigation.options.masterDetail = true;
	const pages = ["A", "B", "C", "D"].map(push);
	await comeToRest();
	// The third push would drop this bar, but the master bar is spared.
	expect(getBars()).toContain("A");
	const hidden = pages.map(
		(page) => (page.getNavigationBar() as OsBarView).options.hideBackButton,
	);
	// The button is hidden while the navigation view holds at most one entry: none for A, one for
	// B, two for C and D.
	expect(hidden).toEqual([true, true, false, false]);
});

test("a bar that is hidden while it appears ends hidden", async () => {
	navigation.hide();
	// Does nothing, because `visible` stays true until the fade of 150 ms has ended. The hiding
	// therefore wins.
	navigation.show();
	await vi.waitFor(() => expect(navigation.isVisible()).toBe(false));
	expect(navigation.el.style.display).toBe("none");
	navigation.toggle();
	await vi.waitFor(() => expect(navigation.isVisible()).toBe(true));
	expect(navigation.el.style.opacity).toBe("1");
});
