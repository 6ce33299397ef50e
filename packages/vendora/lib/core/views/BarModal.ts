import { html, ModalView, type ModalViewOptions } from "paneworks";
import CoreBarView from "./bars/CoreBarView";
import { closeWithCustomer } from "./closeWithCustomer";

/** A dialog over the whole screen, with a title and a cross to close it. */
export default abstract class BarModal<
	Options extends ModalViewOptions = ModalViewOptions,
	Answer extends unknown[] = [],
> extends ModalView<Options, Answer> {
	/** See `CorePage`: only a dialog without anything personal on it says false. */
	readonly isPrivate: boolean = true;
	#bar = new CoreBarView({
		back: false,
		title: this.getTitle(),
		left: html`<i class="icon-cross"></i>`,
		popViewOnBackButton: false,
	});

	constructor(options?: Options) {
		super(options);
		this.addSubView("navigationBar", this.#bar);
		this.listenTo(this.#bar, "leftClick", this.onNavigationLeftSideClick);
		closeWithCustomer(this, () => this.onCancel());
	}

	protected abstract getTitle(): string;

	override defaults(): ModalViewOptions {
		return { ...super.defaults(), buttons: {} };
	}

	getNavigationBar(): CoreBarView {
		return this.#bar;
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered) this.cache.$container.prepend(this.#bar.render().el);
		return this;
	}

	/** Called for the Escape key. */
	override onCancel(): void {
		this.onClose();
	}

	onNavigationLeftSideClick(event: JQuery.TriggeredEvent): void {
		this.onClose(event);
	}

	override onClose(event?: JQuery.TriggeredEvent): void {
		this.trigger("close");
		super.onClose(event);
	}
}
