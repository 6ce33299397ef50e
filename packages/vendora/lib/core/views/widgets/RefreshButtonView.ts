import type { Collection, EventTable, Model } from "modelbase";
import type { BaseViewOptions } from "paneworks";
import CoreView from "../CoreView";
import "./RefreshButtonView.css";

/** A record or list that says whether it is being fetched. */
type Fetched = (Model | Collection) & { fetching?: boolean };

interface RefreshButtonViewOptions extends BaseViewOptions {
	model?: Model;
	collection?: Collection | undefined;
	/** The name of the button for screen readers. */
	label?: string;
}

/** The button goes on turning for this time after the answer. */
const REST_MS = 300;

/** A button that turns while a record or a list is being fetched. At other times a tap raises "click". */
export default class RefreshButtonView extends CoreView<RefreshButtonViewOptions> {
	static readonly STATUS_NORMAL = "normal";
	static readonly STATUS_FETCHING = "fetching";

	readonly #source: Fetched | undefined;
	#stopTimer: ReturnType<typeof setTimeout> | undefined;

	constructor(options?: RefreshButtonViewOptions) {
		super(options);
		this.#source = this.model ?? this.collection;
		this.debounce("onClick");
		if (this.#source)
			this.listenTo(this.#source, "request sync error", this.onFetch);
	}

	override preinitialize(options: RefreshButtonViewOptions): void {
		super.preinitialize(options);
		this.tagName = "button";
	}

	override addClass(): string {
		return "refresh-button";
	}

	override events(): EventTable {
		return { click: "onClick" };
	}

	override onRender(rendered: boolean): void {
		if (!rendered) {
			const spinner = document.createElement("i");
			spinner.className = "refresh-button-spinner icon-refresh-circle";
			this.el.append(spinner);
			this.el.setAttribute("type", "button");
			this.el.ariaLabel = this.options.label ?? null;
		}
		this.#show(this.#isFetching());
	}

	onFetch(): void {
		clearTimeout(this.#stopTimer);
		if (this.#isFetching()) this.#show(true);
		else this.#stopTimer = setTimeout(() => this.#show(false), REST_MS);
	}

	onClick(event: JQuery.ClickEvent): void {
		event.preventDefault();
		if (!this.#isFetching()) this.trigger("click");
	}

	override onDestroy(): void {
		clearTimeout(this.#stopTimer);
		super.onDestroy();
	}

	#isFetching(): boolean {
		return this.#source?.fetching === true;
	}

	#show(isFetching: boolean): void {
		const { STATUS_FETCHING, STATUS_NORMAL } = RefreshButtonView;
		this.status = isFetching ? STATUS_FETCHING : STATUS_NORMAL;
		this.el.classList.toggle(STATUS_FETCHING, isFetching);
	}
}
