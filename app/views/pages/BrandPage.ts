import { html, PageView, setContent } from "paneworks";
import "./BrandPage.css";

/** The brand's mark, where there is nothing else to show yet. */
export default class BrandPage extends PageView {
	override addClass(): string {
		return "brand-page";
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		setContent(this.el, html`<img src="assets/img/logo.svg" alt="Calvory">`);
	}
}
