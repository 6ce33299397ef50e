import { html, PageView, setContent } from "paneworks";
import "./BrandPage.css";

/** Shows the brand's logo, in a tab that has nothing else to show yet. */
export default class BrandPage extends PageView {
	override addClass(): string {
		return "brand-page";
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		const logo = html`<img src="assets/img/logo.svg" alt="Calvory">`;
		setContent(this.el, html`<div class="content-page">${logo}</div>`);
	}
}
