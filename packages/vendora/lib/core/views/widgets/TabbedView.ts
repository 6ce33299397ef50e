/*
 * Shows one of several panes, with a row of buttons to choose among them. The constructor checks
 * the options and makes an empty, hidden pane for each content; the first render inserts the panes
 * and fills the selected one, or all of them if `lazy` is off. A choice goes from the switch
 * through an animation frame to `#select`, which swaps the panes, stores the index, fills the pane
 * if needed and then raises the events. Labels, contents and panes share one index.
 */
import { View } from "modelbase";
import {
	BaseView,
	type BaseViewOptions,
	type Given,
	type Markup,
	SwitchView,
	setContent,
} from "paneworks";
import "./TabbedView.css";

interface TabbedViewOptions extends BaseViewOptions {
	/** The label of each tab. */
	tabs?: (string | View)[];
	/** The content of each tab. */
	contents?: (View | HTMLElement | Markup)[];
	/** The tab that is selected at first, counted from 0. */
	selected?: number | string;
	/** Whether a tab is filled only when it is first selected. */
	lazy?: boolean;
	activeClass?: string;
}

type DefaultOptions = Given<
	TabbedViewOptions,
	"tabs" | "contents" | "lazy" | "activeClass"
>;

/**
 * Tabs of which one is visible. Raises "select" (new index, previous index) for every choice,
 * and also "change" with the same values when the tab is another one.
 */
export default class TabbedView extends BaseView<TabbedViewOptions> {
	/**
	 * `declare` narrows the type without creating a field, which could reset the options that the
	 * base constructor has set.
	 */
	declare options: TabbedViewOptions & DefaultOptions;
	selected: number;
	#panes: HTMLElement[];
	#filled = new Set<number>();

	constructor(options?: TabbedViewOptions) {
		super(options);
		const { tabs, contents } = this.options;
		if (tabs.length === 0)
			throw new Error("Cannot initialize TabbedView without tabs");
		if (tabs.length !== contents.length)
			throw new Error(
				"Cannot initialize TabbedView because tabs' and contents' lengths are different",
			);
		// The option may be text, but `onRender` and `#select` compare indexes strictly, so "1"
		// becomes 1 here.
		this.selected = Number(this.options.selected);
		this.#panes = contents.map(createPane);
		this.el.classList.toggle("hide-switch-buttons", tabs.length === 1);
	}

	override defaults(): TabbedViewOptions & DefaultOptions {
		return {
			...super.defaults(),
			tabs: [],
			contents: [],
			selected: 0,
			lazy: true,
			activeClass: "active",
		};
	}

	override addClass(): string {
		return "ui-tabbed-view";
	}

	override onRender(rendered: boolean): void {
		// Later renders change nothing, so the panes keep their content and the switch isn't
		// created twice.
		if (rendered) return;
		const { tabs, lazy } = this.options;
		if (tabs.length > 1) this.#createSwitch();
		const box = document.createElement("div");
		box.className = "ui-tabbed-contents";
		box.append(...this.#panes);
		this.el.append(box);
		this.#activate(this.selected, true);
		// With three tabs and `selected` 1, this fills pane 1 if `lazy` is on, and panes 0, 1 and
		// 2 if it is off.
		for (const index of this.#panes.keys())
			if (!lazy || index === this.selected) this.#fill(index);
	}

	selectTab(index: number): void {
		// A single tab has no switch, so the call then does nothing.
		this.getSubView<SwitchView>("switch")?.selectButton(index);
	}

	getStatus(): number {
		return this.selected;
	}

	#createSwitch(): void {
		const { tabs } = this.options;
		const buttons = tabs.map((label, value) => ({ value, label }));
		const { selected } = this;
		const tabSwitch = this.createSubView("switch", SwitchView, {
			buttons,
			selected,
		});
		this.listenTo(tabSwitch, "select", (value) =>
			this.requestAnimationFrame(() => this.#select(Number(value))),
		);
	}

	#select(index: number): void {
		const previous = this.selected;
		// The previous pane is hidden before the new one is shown. In the other order, choosing
		// the selected tab again would leave it hidden.
		this.#activate(previous, false);
		this.#activate(index, true);
		// The index is stored before the events, so a listener that calls `getStatus` gets the new
		// tab. Going from 1 to 0 raises both events with (0, 1).
		this.selected = index;
		this.#fill(index);
		this.trigger("select", index, previous);
		if (index !== previous) this.trigger("change", index, previous);
	}

	#activate(index: number, isActive: boolean): void {
		const pane = this.#panes[index];
		if (!pane) return;
		pane.hidden = !isActive;
		pane.classList.toggle(this.options.activeClass, isActive);
	}

	/** Fills a tab once. */
	#fill(index: number): void {
		const pane = this.#panes[index];
		const content = this.options.contents[index];
		if (!pane || !content || this.#filled.has(index)) return;
		this.#filled.add(index);
		if (content instanceof View) this.showSubView(content.cid, content, pane);
		else if (content instanceof HTMLElement) pane.append(content);
		else setContent(pane, content);
	}
}

function createPane(): HTMLElement {
	const pane = document.createElement("div");
	pane.className = "ui-tabbed-content";
	pane.hidden = true;
	return pane;
}
