/*
 * Checks which calls a ViewStack makes on its views and in what order. Recorder views and the
 * stack's own events write to one shared list, calls, so an expectation also shows how events and
 * hooks interleave. Tests usually push some views, empty the list with news, change the stack,
 * advance the fake clock and compare. Moves end on timers, so calls that belong to the end of an
 * animated move appear only after the clock has advanced or another change has ended the move
 * early.
 */
import { View } from "modelbase";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Move, ViewStack } from "./ViewStack";

let calls: string[];
let stack: ViewStack;

beforeEach(() => {
	// Must come before any push, so that the stack's timeouts run on the fake clock.
	vi.useFakeTimers();
	calls = [];
	stack = new ViewStack();
	stack.on("pushed", (view: Recorder) => calls.push(`pushed ${view.name}`));
	stack.on("popped", (view: Recorder) => calls.push(`popped ${view.name}`));
});

afterEach(() => {
	vi.useRealTimers();
});

/** Notes each call of the stack. */
class Recorder extends View {
	constructor(readonly name: string) {
		super();
		// Noted apart from onPop, because the stack raises the event first and then calls the
		// hook.
		this.on("pop", () => this.#note('"pop"'));
	}
	override render = () => this.#note("render");
	onBeforePush = () => this.#note("onBeforePush");
	onBeforeActivate = (first: boolean) => this.#note("onBeforeActivate", first);
	onActivate = (first: boolean) => this.#note("onActivate", first);
	onBeforeDeactivate = () => this.#note("onBeforeDeactivate");
	onDeactivate = () => this.#note("onDeactivate");
	onBeforePop = () => this.#note("onBeforePop");
	onPop = () => this.#note("onPop");
	/**
	 * Leaves out the percentage, so the expected lines name only the kind of move.
	 */
	move = (_percentage: number, kind: number) => this.#note("move", kind);
	getAnimationPushDuration = () => 300;
	getAnimationPopDuration = () => 300;
	/**
	 * The stack calls destroy instead of remove when a view has both, so the element must be taken
	 * out here.
	 */
	destroy = () => {
		this.#note("destroy");
		this.remove();
	};

	#note(...call: unknown[]): this {
		calls.push(`${this.name} ${call.join(" ")}`);
		return this;
	}
}

const animated = { animated: true };

/** Returns the calls that were noted since the last call of this function. */
function news(): string[] {
	// Empties the list while returning its content, so the next expectation starts from nothing.
	return calls.splice(0);
}

function push(name: string, options = {}): Recorder {
	const view = new Recorder(name);
	stack.pushView(view, options);
	return view;
}

test("a pushed view becomes active when it has arrived, and the covered one is deactivated", () => {
	push("A");
	news();
	push("B", animated);
	expect(news()).toEqual([
		"A onBeforeDeactivate",
		"B onBeforePush",
		"B render",
		"B onBeforeActivate true",
		"pushed B",
		`A move ${Move.DETACH}`,
	]);
	// Equals the push duration of a Recorder, so the timer that ends the move fires exactly now.
	vi.advanceTimersByTime(300);
	expect(news()).toEqual(["A onDeactivate", "B onActivate true"]);
});

test("a popped view leaves before the one beneath becomes active", () => {
	push("A");
	const b = push("B");
	news();
	stack.popView(b, animated);
	expect(news()).toEqual([
		"B onBeforeDeactivate",
		"B onBeforePop",
		"A onBeforeActivate false",
		"popped B",
		'B "pop"',
		"B onPop",
	]);
	// The view has left the stack's list already, but its element stays for 300 ms so that it can
	// be seen moving out.
	expect(stack.el.contains(b.el)).toBe(true);
	vi.advanceTimersByTime(300);
	// Both timers run for 300 ms. The one that ends the move was set first, so B is deactivated
	// before it is destroyed.
	expect(news()).toEqual(["B onDeactivate", "A onActivate false", "B destroy"]);
	stack.popView(b, animated);
	expect(news()).toEqual([]);
});

test("a view popped without its transition gets the same calls in the same order", () => {
	push("A");
	const b = push("B");
	news();
	// Without animated the duration is 0 and the move ends inside this call. A also gets a move to
	// its place, as no transition brings it back.
	stack.popView(b);
	expect(news()).toEqual([
		"B onBeforeDeactivate",
		"B onBeforePop",
		"A onBeforeActivate false",
		`A move ${Move.RESTORE}`,
		"popped B",
		'B "pop"',
		"B onPop",
		"B onDeactivate",
		"A onActivate false",
		"B destroy",
	]);
});

test("a view that is popped while the next one arrives is deactivated first", () => {
	const a = push("A");
	push("B", animated);
	news();
	// Popping first ends B's arrival, which deactivates A. A is then a covered view and gets only
	// the calls for leaving.
	stack.popView(a);
	vi.advanceTimersByTime(300);
	expect(news()).toEqual([
		"A onDeactivate",
		"B onActivate true",
		"A onBeforePop",
		"popped A",
		'A "pop"',
		"A onPop",
		"A destroy",
	]);
});

test("a view that closes itself when it becomes active closes no other view", () => {
	const a = push("A");
	const b = new Recorder("B");
	// The second popView below ends the arrival, which runs this hook and removes B in the middle
	// of that call. The stack looks up B's position only afterwards, finds -1 and stops, so A
	// isn't popped in its place.
	b.onActivate = () => {
		stack.popView(b);
		return b;
	};
	stack.pushView(b, animated);
	stack.popView(b, animated);
	vi.advanceTimersByTime(1000);
	expect(stack.getViewActive()).toBe(a);
	expect(calls).not.toContain("A destroy");
});

test("when pushes overlap, every view gets all its calls in order", () => {
	push("A");
	push("B", animated);
	vi.advanceTimersByTime(100);
	news();
	// B is 100 ms into its arrival. Its remaining calls come before C's first, and its timer is
	// cleared, so B isn't activated twice.
	push("C", animated);
	expect(news().slice(0, 4)).toEqual([
		"A onDeactivate",
		"B onActivate true",
		"B onBeforeDeactivate",
		"C onBeforePush",
	]);
	vi.advanceTimersByTime(300);
	expect(news()).toEqual(["B onDeactivate", "C onActivate true"]);
});

test("a view that is popped while it arrives is activated once, and then leaves", () => {
	push("A");
	push("B", animated);
	vi.advanceTimersByTime(100);
	news();
	stack.popView(undefined, animated);
	vi.advanceTimersByTime(1000);
	// The text "ctivate" matches both the activating and the deactivating hooks.
	expect(calls.filter((call) => call.includes("ctivate"))).toEqual([
		"A onDeactivate",
		"B onActivate true",
		"B onBeforeDeactivate",
		"A onBeforeActivate false",
		"B onDeactivate",
		"A onActivate false",
	]);
});

test("popping a covered view doesn't change the active one", () => {
	push("A");
	const b = push("B");
	push("C");
	news();
	// B was deactivated when C covered it, so no deactivating hook is called again.
	stack.popView(b);
	expect(news()).toEqual([
		"B onBeforePop",
		"popped B",
		'B "pop"',
		"B onPop",
		"B destroy",
	]);
	expect(stack.getViewActive()).toHaveProperty("name", "C");
});

test("a base that loses a view keeps its other views", () => {
	const a = push("A");
	const b = push("B");
	stack.initStack();
	push("C");
	// A lies in the base of two, so the base shrinks to one. With B and C left, 2 > 1 allows going
	// back; a base still counted as two would not, and clearStack would keep C.
	stack.popView(a);
	expect(stack.canGoBack()).toBe(true);
	stack.clearStack();
	expect(stack.getViewActive()).toBe(b);
});

test("going back several views activates only the last one", () => {
	const a = push("A");
	push("B");
	push("C");
	news();
	// A is at index 0 and stays, so everything from position 1 up goes. C moves out, while B is
	// dismissed at once.
	stack.popViewToInstance(a, { popInstance: false, animated: true });
	vi.advanceTimersByTime(300);
	expect(stack.size()).toBe(1);
	expect(calls.filter((call) => call.startsWith("popped"))).toEqual([
		"popped C",
		"popped B",
	]);
	// With a capital A, this leaves out the deactivating hooks.
	expect(calls.filter((call) => call.includes("Activate"))).toEqual([
		"A onBeforeActivate false",
		"A onActivate false",
	]);
});

test("going back never removes the base, nor the first view", () => {
	push("A");
	stack.popView();
	const b = push("B");
	stack.initStack();
	stack.popView();
	expect(stack.size()).toBe(2);
	push("C");
	// The first call removes C. The second finds two views and a base of two, so it does nothing.
	stack.popView(undefined, animated).popView(undefined, animated);
	expect(stack.getViewActive()).toBe(b);
	// Naming the view skips the canGoBack check, so even a view of the base can be removed.
	stack.popView(b);
	expect(stack.size()).toBe(1);
});

test("a cleared stack keeps its base", () => {
	push("A");
	stack.initStack();
	push("B");
	push("C");
	news();
	stack.clearStack();
	expect(stack.size()).toBe(1);
	expect(stack.el.children).toHaveLength(1);
	// B was covered by C, so only C is deactivated.
	expect(calls.filter((call) => call.includes("ctivate"))).toEqual([
		"C onBeforeDeactivate",
		"C onDeactivate",
		"A onBeforeActivate false",
		"A onActivate false",
	]);
});

test("covered views are inert, but not one with a higher z-index", () => {
	const [toasts, tabs] = [push("toasts"), push("tabs")];
	toasts.el.style.cssText = "position: absolute; z-index: 9";
	stack.initStack();
	// Computed styles are empty for an element outside the document. The toasts' z-index of 9
	// would then count as 0.
	document.body.append(stack.el);
	const inert = () => {
		// Longer than the 700 ms that the stack waits before it updates which views are inert.
		vi.advanceTimersByTime(1000);
		return stack._stack
			.filter(({ view }) => view.el.inert)
			.map(({ view }) => (view as Recorder).name);
	};
	expect(inert()).toEqual([]);
	const dialog = push("dialog");
	push("second dialog");
	// The toasts are on layer 9 and the dialogs on layer 0, so the dialogs cover only what lies
	// below them on their own layer.
	expect(inert()).toEqual(["tabs", "dialog"]);
	stack.popView(dialog);
	expect(inert()).toEqual(["tabs"]);
	stack.popView();
	// Checked without advancing the clock: the uncovered view is released as soon as the move
	// ends.
	expect(tabs.el.inert).toBe(false);
	stack.destroy();
});
