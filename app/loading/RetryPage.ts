import type { EventTable } from "modelbase";
import { html, setContent } from "paneworks";
import { CoreBarView, CorePage, utils } from "vendora";
import "./RetryPage.css";

/** Stands in the place of a page that couldn't be loaded. Raises "retry" when the customer wants to try again. */
export default class RetryPage extends CorePage {
	override readonly isPrivate = false;
	override bar = new CoreBarView({ back: this.options.swipeBack !== false });

	override addClass(): string {
		return "retry-page";
	}

	override events(): EventTable {
		return { "click .js-retry": () => this.trigger("retry") };
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (rendered) return this;
		setContent(
			this.cache.content,
			html`
<div class="retry-page-text" role="alert">${utils.l("SERVER_ERROR->TEXT")}</div>
<button type="button" class="important-button js-retry">${utils.l("SERVER_ERROR->BUTTON")}</button>`,
		);
		return this;
	}
}
