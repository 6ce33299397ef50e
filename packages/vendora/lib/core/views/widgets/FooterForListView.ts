import { BaseView, html, setContent } from "paneworks";
import { l } from "../../country/localizations";
import "./FooterForListView.css";

/**
 * Stands below the last row of a list that loads page by page. It shows that the next page is
 * loading, or that it failed. Raises "retry" when the customer taps "Try again".
 */
export default class FooterForListView extends BaseView {
	override addClass(): string {
		return "footer-for-list";
	}

	override events() {
		return { "click .js-retry": () => this.trigger("retry") };
	}

	showWaiting(): void {
		setContent(this.el, "");
		this.el.classList.add("waiting");
	}

	showNothing(): void {
		setContent(this.el, "");
		this.el.classList.remove("waiting");
	}

	showFailure(): void {
		this.showNothing();
		setContent(
			this.el,
			html`
<span role="alert">${l("SERVER_ERROR->TEXT")}</span>
<button type="button" class="inline-button js-retry">${l("SERVER_ERROR->BUTTON")}</button>`,
		);
	}
}
