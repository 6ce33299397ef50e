/*
 * Offers a row of buttons, each of which creates and opens a new dialog. The sheet and the returns
 * dialog share `AnsweredDialog`, which fills the content from `describe` and closes on either
 * answer. The dialog with pages works differently: it pushes a `FilterPage` onto the view stack in
 * its state, and each facet chosen there opens another page on top.
 */
import ModalView, { type ModalViewOptions } from "../lib/dialogs/ModalView";
import NavigationModalView, {
	type NavigationModalViewOptions,
} from "../lib/dialogs/NavigationModalView";
import NavigationView from "../lib/navigations/NavigationView";
import OsBarView from "../lib/navigations/OsBarView";
import PageView, { type PageViewOptions } from "../lib/PageView";
import { html, type Markup, setContent } from "../lib/utils/html";

export const title = "Dialogs";

/**
 * The dialogs are created inside functions because their classes are declared further down, and a
 * class cannot be used before its declaration has run. It also gives every click a fresh dialog.
 */
const openers: [string, () => ModalView][] = [
	["Sheet", () => new SheetDialog({ buttons: {} })],
	["Sheet with buttons", () => new SheetDialog()],
	["Dialog", () => new ReturnsDialog({ enables: { confirm: false } })],
	["Dialog with pages", () => new FiltersDialog()],
];

export function show(stage: HTMLElement): void {
	const row = document.createElement("div");
	row.className = "showcase-row";
	for (const [label, create] of openers) {
		const button = document.createElement("button");
		button.className = "outline-button";
		button.textContent = label;
		button.addEventListener("click", () => {
			create().open();
		});
		row.append(button);
	}
	stage.append(row);
}

/** A dialog that closes with every button. */
class AnsweredDialog extends ModalView {
	constructor(options?: ModalViewOptions) {
		super(options);
		this.on("cancel confirm", () => this.close());
	}
	override onRender(rendered: boolean): void {
		super.onRender(rendered);
		const [content] = this.cache.$content;
		// The content is written at the first rendering only. Later renderings leave it as it is.
		if (!rendered && content) setContent(content, this.describe());
	}
	describe(): Markup {
		// Empty by default; subclasses override it to supply their content.
		return html``;
	}
}

class SheetDialog extends AnsweredDialog {
	override addClass(): string {
		return "sheet";
	}
	override describe(): Markup {
		return html`
			<p class="heading">Move the product to your wishlist</p>
			<p>You can move the selected garment to your wishlist and bring it back to the cart later.</p>`;
	}
}

class ReturnsDialog extends AnsweredDialog {
	override describe(): Markup {
		// Twelve copies of one paragraph make a long content.
		return html`
			<h3 class="title block">Returns</h3>
			${Array.from({ length: 12 }, () => html`<p class="block">You may return your purchases within thirty days, in any of our stores or by courier.</p>`)}`;
	}
}

class FiltersDialog extends NavigationModalView {
	constructor(options?: NavigationModalViewOptions) {
		super(options);
		this.on("cancel confirm", () => this.close());
	}
	override defaults(): NavigationModalViewOptions {
		return {
			...super.defaults(),
			buttons: { clear: "Empty filters", confirm: "Apply filters" },
			navigationViewClass: NavigationView,
		};
	}
	override onRender(rendered: boolean): void {
		super.onRender(rendered);
		// Without this condition, each further rendering would push another first page.
		if (!rendered) this.#openPage("Filters", false);
	}

	#openPage(name: string, animated: boolean): void {
		const state = this.getState();
		// The first page comes with `animated` false, and so without swiping back. Pages opened
		// from it get true for both.
		const page = new FilterPage(name, { state, animated, swipeBack: animated });
		// The name of the chosen facet travels with the event and becomes the title of the next
		// page. That page offers the same facets, so the stack can grow on and on.
		page.on("open", (facet: string) => this.#openPage(facet, true));
		// There is nothing to go back to from the first page, so its left button closes the whole
		// dialog. On later pages this handler does nothing, as their bar has `popViewOnBackButton`
		// set.
		page.bar.on("leftClick", () => animated || this.close());
		state?.get("viewstack")?.pushView(page, { animated });
	}
}

class FilterPage extends PageView {
	bar: OsBarView;

	constructor(name: string, options: PageViewOptions) {
		super(options);
		// `animated` also tells the pages apart: false means the first one, with a cross, true a
		// later one, with an arrow back.
		const [icon, label] = options.animated
			? ["angle-left", "Back"]
			: ["cross", "Close"];
		this.bar = new OsBarView({
			state: this.getState(),
			center: name,
			left: html`<i class="icon-${icon}" role="img" aria-label="${label}"></i>`,
			popViewOnBackButton: options.animated,
		});
	}
	override getNavigationBar(): OsBarView {
		return this.bar;
	}
	override onRender(rendered: boolean): void {
		// The buttons and their click handlers are made once, so a further rendering does not add
		// them again.
		if (rendered) return;
		setContent(
			this.el,
			html`<div class="block">${["Category", "Colour", "Material"].map((facet) => html`<button class="outline-button block-button">${facet}</button>`)}</div>`,
		);
		this.$("button").on("click", ({ currentTarget }) => {
			this.trigger("open", currentTarget.textContent);
		});
	}
}
