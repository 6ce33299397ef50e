import type { Model } from "modelbase";
import ListedView, { type ListedViewOptions } from "./list/ListedView";

export type ListItemViewOptions = ListedViewOptions;

/**
 * A row, which shows one model at a time: its list gives it another when it is
 * needed elsewhere, or none. A subclass builds its markup at the first render and
 * fills it at every render; without a model it shows nothing of the last one.
 */
export default class ListItemView<
	Options extends ListItemViewOptions = ListItemViewOptions,
> extends ListedView<Options> {
	#title: HTMLElement | undefined;

	constructor(options?: Options) {
		super(options);
		this.#followModel();
	}

	setModel(model?: Model | null): this {
		if (this.isNewModel(model)) return this;
		this.model?.off("change", this.render, this);
		if (this.model) this.stopListening(this.model);
		this.model = model ?? undefined;
		this.#followModel();
		return this;
	}

	/** Whether the model is the bound one; the name is what callers rely on. */
	isNewModel(model?: Model | null): boolean {
		return Boolean(model && this.model && model.cid === this.model.cid);
	}

	override onRender(_rendered: boolean): unknown {
		this.#title ??= this.el.appendChild(document.createElement("span"));
		this.#title.textContent = this.model ? String(this.model) : "";
		return this;
	}

	/** The model lives on, and must not keep the row. */
	override onDestroy(): void {
		this.model?.off("change", this.render, this);
		super.onDestroy();
	}

	#followModel(): void {
		this.model?.on("change", this.render, this);
	}
}
