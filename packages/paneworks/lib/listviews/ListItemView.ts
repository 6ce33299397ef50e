import { Emitter, type EventHandler, type Model } from "modelbase";
import { introduceRow } from "./list/introduceRow";
import ListedView, { type ListedViewOptions } from "./list/ListedView";

export interface ListItemViewOptions<TModel extends Model = Model>
	extends ListedViewOptions {
	model?: TModel;
}

/**
 * A row, which shows one model at a time: its list gives it another when it is
 * needed elsewhere, or none. A subclass builds its markup at the first render and
 * fills it at every render; without a model it shows nothing of the last one. It
 * renders again when its model changes. What else it must hear of, a price or the
 * wishlist, it follows from `onShowModel` on.
 *
 * A row of a list that hears taps is a button by itself. One that has buttons of its own
 * gives its title the class "row-button": it selects the row for keys and screen readers.
 */
export default class ListItemView<
	TModel extends Model = Model,
	Options extends ListItemViewOptions<TModel> = ListItemViewOptions<TModel>,
> extends ListedView<Options> {
	declare model: TModel | undefined;

	#title: HTMLElement | undefined;
	#shownModel: TModel | undefined;
	/** Hears what the row follows for its present model. */
	readonly #ear = new Emitter();

	constructor(options?: Options) {
		super(options);
		this.#renderOnChange();
	}

	setModel(model?: TModel | null): this {
		if (this.isNewModel(model)) return this;
		this.model?.off("change", this.render, this);
		if (this.model) this.stopListening(this.model);
		this.model = model ?? undefined;
		this.#renderOnChange();
		return this;
	}

	/** Whether the model is the bound one; the name is what callers rely on. */
	isNewModel(model?: TModel | null): boolean {
		return Boolean(model && this.model && model.cid === this.model.cid);
	}

	/**
	 * The row shows this model from now on, or none, and is about to render it. What
	 * it followed for the last one is over.
	 */
	onShowModel(_model: TModel | undefined): void {}

	/** Listens for as long as the row shows its present model. */
	follow(source: Emitter, events: string, handler: EventHandler): void {
		this.#ear.listenTo(source, events, handler.bind(this));
	}

	override render(): this {
		if (this.#shownModel !== this.model) {
			this.#shownModel = this.model;
			this.#ear.stopListening();
			this.onShowModel(this.model);
		}
		return super.render();
	}

	protected override renderNow(): void {
		const isFirst = !this.rendered;
		super.renderNow();
		if (isFirst && this.parent) introduceRow(this.el);
	}

	override onRender(_rendered: boolean): unknown {
		this.#title ??= this.el.appendChild(document.createElement("span"));
		this.#title.textContent = this.model ? String(this.model) : "";
		return this;
	}

	/** What the row listens to lives on, and must not keep it. */
	override onDestroy(): void {
		this.model?.off("change", this.render, this);
		this.#ear.stopListening();
		super.onDestroy();
	}

	#renderOnChange(): void {
		this.model?.on("change", this.render, this);
	}
}

/** The model that a class of rows shows. */
export type ModelOf<Row extends ListItemView> = NonNullable<Row["model"]>;
