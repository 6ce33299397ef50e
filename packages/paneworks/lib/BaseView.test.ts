/*
 * Tests the life of a base view from its options to its removal: deferred rendering, defaults,
 * named children, event tables, debounced handlers and status changes. Time is faked before each
 * test, so a test moves frames and the clock on by itself and can look at a view before and after
 * a single frame. Small subclasses override the hooks of the base and show when and with what it
 * calls them.
 */
import context from "ambientbox";
import { register } from "classbin";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import BaseView, { type BaseViewOptions } from "./BaseView";
import State from "./utils/State";

interface LabelOptions extends BaseViewOptions {
	size?: number | null;
	color?: string;
	text?: string;
}

declare module "./utils/getContextOptions" {
	interface KitOptions {
		Label: LabelOptions;
	}
}

/**
 * Lets `createSubView` accept the name "Recorder" and return a `Recorder`. This covers the types
 * alone, so the test that uses the name registers the class as well.
 */
declare module "classbin" {
	interface Classes {
		Recorder: typeof Recorder;
	}
}

beforeEach(() => {
	vi.useFakeTimers();
});

afterEach(() => {
	vi.useRealTimers();
});

class Recorder extends BaseView {
	readonly renders: boolean[] = [];
	override onRender(rendered: boolean): void {
		this.renders.push(rendered);
	}
}

test("several renders before a frame are one, and the first render is told from later ones", () => {
	const view = new Recorder();
	view.render().render().render();
	expect(view.renders).toEqual([]);
	vi.advanceTimersToNextFrame();
	view.render();
	vi.advanceTimersToNextFrame();
	expect(view.renders).toEqual([false, true]);
});

test("a view that was destroyed renders no more", () => {
	const view = new Recorder();
	// `destroy` doesn't cancel the frame that `render` asked for. When it comes, `renderNow` sees
	// that the view is destroyed and skips `onRender`.
	view.render().destroy();
	vi.advanceTimersToNextFrame();
	expect(view.renders).toEqual([]);
});

test("new views within a new view render in the same frame, also when one of them fails", () => {
	const report = vi.spyOn(globalThis, "reportError").mockReturnValue();
	class Nest extends BaseView {
		constructor(private readonly inner: BaseView[]) {
			super();
		}
		override onRender(): void {
			for (const [index, view] of this.inner.entries())
				this.showSubView(`inner-${index}`, view);
		}
	}
	class Broken extends BaseView {
		override onRender(): never {
			throw new Error("It doesn't work");
		}
	}
	const deep = new Recorder();
	const last = new Recorder();
	const nest = new Nest([new Broken(), new Nest([deep]), last]);
	nest.render();
	vi.advanceTimersToNextFrame();
	expect([deep.renders, last.renders]).toEqual([[false], [false]]);
	// Counted before the second pass: `Broken` never completes a render, so its `onRender` is due
	// to run and fail again after that.
	expect(report).toHaveBeenCalledOnce();
	// A view that has rendered before waits for a frame of its own.
	nest.render();
	vi.advanceTimersToNextFrame();
	expect(last.renders).toEqual([false]);
	vi.advanceTimersToNextFrame();
	expect(last.renders).toEqual([false, true]);
	report.mockRestore();
});

test("the caller's options come before the app's, and those before the defaults of the class", () => {
	class Label extends BaseView<LabelOptions> {
		override defaults(): LabelOptions {
			return { ...super.defaults(), size: 1, color: "black", text: "" };
		}
		override kitName() {
			return "Label" as const;
		}
		override addClass() {
			return `is-${this.options.color}`;
		}
	}
	class Price extends Label {
		override defaults(): LabelOptions {
			return { ...super.defaults(), size: 2, color: "green", text: "€" };
		}
	}
	context.uikit = { Label: { color: "red" } };
	// Null counts as a value, so `size` stays null; only undefined is filled in. `color` then
	// comes from the app and `text` from `Price`, while `state` is taken out of the object.
	const options: LabelOptions = { size: null, state: new State() };
	const price = new Price(options);
	// The defaults were read during construction, so the app's record can go before the checks,
	// and later tests don't meet it.
	context.uikit = undefined;
	expect(price.options).toBe(options);
	expect(options).toEqual({
		size: null,
		color: "red",
		text: "€",
		removeOnDestroy: true,
	});
	expect(price.el.className).toContain("is-red");
	expect(price.getState()).toBeInstanceOf(State);
});

test("one call creates and shows a child, and replaces the earlier one of that name", () => {
	register({ Recorder });
	const state = new State();
	const parent = new BaseView({ state });
	parent.el.innerHTML = '<p class="here"></p>';
	const old = parent.createSubView("child", Recorder, {}, ".here");
	const child = parent.createSubView("child", "Recorder", {}, ".here");
	vi.advanceTimersToNextFrame();
	expect(child.renders).toEqual([false]);
	expect(child.getState()).toBe(state);
	expect(parent.getSubView("child")).toBe(child);
	// The old element is gone by now, since the frame above also ran the removal that `destroy`
	// had put off.
	expect([...parent.$(".here").children()]).toEqual([child.el]);
	expect(old.isDestroyed()).toBe(true);
	expect(() => parent.showSubView("other", new Recorder(), ".there")).toThrow(
		'BaseView has no .there for "other"',
	);
	// The place is checked before the child is added, so the failed call leaves no name behind.
	expect(parent.getSubView("other")).toBeUndefined();
});

test("an event table with a missing handler is an error", () => {
	class Button extends BaseView {
		override events() {
			return { "click .buy": "onBye" };
		}
	}
	expect(() => new Button()).toThrow(
		'Button has no method onBye for "click .buy"',
	);
	expect(() => new BaseView().addEvents({ click: "onBuy" })).toThrow("onBuy");
});

test("children get the state of their parent unless they have their own", () => {
	const [state, own] = [new State(), new State()];
	const parent = new BaseView({ state });
	const [child, loner] = [new BaseView(), new BaseView({ state: own })];
	parent.addSubView("child", child).addSubView("loner", loner);
	expect([child.getState(), loner.getState()]).toEqual([state, own]);
	const destroyed = vi.spyOn(child, "destroy");
	parent.removeSubView("child");
	expect(destroyed).toHaveBeenCalledOnce();
	expect(parent.getSubView("child")).toBeUndefined();
	// A name that plain objects inherit is not a child, because `getSubView` looks at own
	// properties only.
	expect(parent.getSubView("constructor")).toBeUndefined();
});

test("a debounced handler runs once for several quick taps", () => {
	const taps: number[] = [];
	class Button extends BaseView {
		override events() {
			return { "click .buy": "onBuy" };
		}
		override onRender(): void {
			this.el.innerHTML = '<button class="buy">Buy</button>';
		}
		onBuy(): void {
			taps.push(Date.now());
		}
	}
	const view = new Button();
	view.debounce("onBuy");
	view.render();
	vi.advanceTimersToNextFrame();
	const tap = () => view.el.querySelector("button")?.click();
	// The taps fall at 0, 300, 600, 900 and 1200 ms. Each gap is shorter than the default wait of
	// 500 ms, so the wait starts again and only the first tap gets through. The next tap comes at
	// 2000 ms, after 800 ms of quiet, and runs.
	for (let count = 0; count < 5; count++) {
		tap();
		vi.advanceTimersByTime(300);
	}
	expect(taps).toHaveLength(1);
	vi.advanceTimersByTime(500);
	tap();
	expect(taps).toHaveLength(2);
});

test("a view can keep its status", () => {
	class Valve extends BaseView {
		override onExitStatus(old: unknown): unknown {
			return old !== "locked";
		}
	}
	const view = new Valve();
	view.changeStatus("locked");
	// The first change passed because the old status was undefined. Now it is "locked", so the
	// hook returns false and the status stays.
	view.changeStatus("open");
	expect(view.status).toBe("locked");
});

test("a destroyed view removes its element, unless an option keeps it", () => {
	const [goes, stays] = [
		new BaseView(),
		new BaseView({ removeOnDestroy: false }),
	];
	document.body.append(goes.el, stays.el);
	goes.destroy();
	stays.destroy();
	// `destroy` takes the element out in the next frame, not at once.
	vi.advanceTimersToNextFrame();
	expect([goes.el.isConnected, stays.el.isConnected]).toEqual([false, true]);
	stays.remove();
});
