import { html } from "paneworks";
import { l } from "../../country/localizations";
import SearchableBar, { type SearchableBarOptions } from "./SearchableBar";
import "./CoreBarView.css";

export interface CoreBarViewOptions extends SearchableBarOptions {
	title?: string;
	/** Whether the left side has an arrow that goes back. Ignored when `left` is given. */
	back?: boolean;
	centeredButtonContent?: boolean;
}

/** The height of the bar and of its bottom row. */
const BAR_PX = 60;

/** The bar of the shop's pages and dialogs, with a title and a way back. */
export default class CoreBarView<
	Options extends CoreBarViewOptions = CoreBarViewOptions,
> extends SearchableBar<Options> {
	#title = document.createElement("div");

	constructor(options?: Options) {
		super(options);
		if (this.hasBackArrow())
			this.options.left = html`<i class="icon-angle-left"></i>`;
		this.#title.className = "app-navigation-bar-title";
		this.#title.textContent = this.getTitle();
		this.options.center ??= this.#title;
	}

	override defaults(): CoreBarViewOptions {
		return {
			...super.defaults(),
			title: "",
			back: true,
			popViewOnBackButton: this.hasBackArrow(),
			backLabel: l("NAVIGATION_BAR->BACK"),
			fadeBottomBackground: true,
			scrollUpHeight: BAR_PX,
			scrollDownHeight: BAR_PX,
		};
	}

	override addClass(): string {
		return "core-navigation-bar";
	}

	/**
	 * Shows the contents of the bar at once. `paneworks` shows them while a bar moves, but the
	 * shop's bars don't move.
	 */
	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		const { left, center, right } = this.cache;
		if (rendered || !left || !center || !right) return this;
		left.classList.toggle("back-button", this.options.back === true);
		left.style.opacity = right.style.opacity = "1";
		center.style.opacity = String(this.getCenterOpacity());
		const isCross = !this.options.popViewOnBackButton && !left.textContent;
		if (isCross) left.ariaLabel = l("NAVIGATION_BAR->CLOSE");
		return this;
	}

	setTitle(title: string): void {
		this.options.title = title;
		this.#title.textContent = title;
	}

	getTitle(): string {
		return this.options.title ?? "";
	}

	/** Whether the left side has the bar's own arrow. */
	protected hasBackArrow(): boolean {
		return this.options.back !== false && !this.options.left;
	}
}
