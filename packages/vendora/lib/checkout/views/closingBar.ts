import { html } from "paneworks";
import MenuBarView from "../../core/views/bars/MenuBarView";
import type CorePage from "../../core/views/CorePage";

/** The bar of a page without a way back. Its cross calls `leave`. */
export function createClosingBar(
	page: CorePage,
	title: string,
	leave: () => void,
): MenuBarView {
	const bar = new MenuBarView({
		state: page.getState(),
		title,
		back: false,
		left: html`<i class="icon-cross"></i>`,
		popViewOnBackButton: false,
		hideMenuButton: true,
	});
	page.listenTo(bar, "leftClick", leave);
	return bar;
}
