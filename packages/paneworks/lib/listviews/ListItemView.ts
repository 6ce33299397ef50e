import { Emitter, type EventHandler, type Model } from "modelbase";
import { describeRow } from "./list/describeRow";
import ListedView, { type ListedViewOptions } from "./list/ListedView";

export interface ListItemViewOptions<TModel extends Model = Model>
	extends ListedViewOptions {
	model?: TModel;
}

/**
 * A row of a list. It shows one model at a time, and gets another one, or none, while the list
 * scrolls. A subclass builds its markup in the first render and fills it in every render. Without
 * a model it must show nothing of the earlier model. The row renders again when its model changes.
 * It can follow other objects, such as a price, from `onShowModel` on.
 *
 * In a list with `onSelectItem` a row is a button by itself. A row with buttons of its own
 * gives its title the class "row-button": keys and screen readers select the row with it.
 */
export default class ListItemView<
	TModel extends Model = Model,
	Options extends ListItemViewOptions<TModel> = ListItemViewOptions<TModel>,
> extends ListedView<Options> {
	declare model: TModel | undefined;

	#title: HTMLElement | undefined;
	#shownModel: TModel | undefined;
	/** Listens for the row as long as it shows its present model. */
	readonly #listener = new Emitter();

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

	/**
	 * Whether the row shows this model already. The name says the opposite on purpose: callers use
	 * it.
	 */
	isNewModel(model?: TModel | null): boolean {
		return Boolean(model && this.model && model.cid === this.model.cid);
	}

	/**
	 * Called before the row renders another model, or none. By then the row no longer follows the
	 * objects that it followed for the earlier model.
	 */
	onShowModel(_model: TModel | undefined): void {}

	/** Listens to an object as long as the row shows its present model. */
	follow(source: Emitter, events: string, handler: EventHandler): void {
		this.#listener.listenTo(source, events, handler.bind(this));
	}

	override render(): this {
		if (this.#shownModel !== this.model) {
			this.#shownModel = this.model;
			this.#listener.stopListening();
			this.onShowModel(this.model);
		}
		return super.render();
	}

	protected override renderNow(): void {
		const isFirst = !this.rendered;
		super.renderNow();
		if (isFirst && this.parent) describeRow(this.el);
	}

	override onRender(_rendered: boolean): unknown {
		this.#title ??= this.el.appendChild(document.createElement("span"));
		this.#title.textContent = this.model ? String(this.model) : "";
		return this;
	}

	/** The model can live longer than the row, and its listeners would keep the row in memory. */
	override onDestroy(): void {
		this.model?.off("change", this.render, this);
		this.#listener.stopListening();
		super.onDestroy();
	}

	#renderOnChange(): void {
		this.model?.on("change", this.render, this);
	}
}

/** The model of a class of rows. */
export type ModelOf<Row extends ListItemView> = NonNullable<Row["model"]>;
