import {
	addContent,
	type Markup,
	NavigationModalView,
	type NavigationModalViewOptions,
} from "paneworks";
import "./BlockingModal.css";

/** A dialog over the whole app, which only its own button closes. */
export default abstract class BlockingModal extends NavigationModalView {
	override defaults(): NavigationModalViewOptions {
		const navigationViewClass = NavigationModalView;
		return { ...super.defaults(), navigationViewClass, buttons: {} };
	}

	protected abstract describe(): Markup;

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (rendered) return this;
		addContent(this.cache.content, this.describe());
		return this;
	}

	/** Does nothing, because the phone's back button calls it. */
	override close(): void {}
}
