import context from "ambientbox";
import { BaseView, html, setContent } from "paneworks";
import { l } from "../../core/texts";
import BannerInStoreExitModal, { type Place } from "./BannerInStoreExitModal";
import "./exitButtons.css";

/** The button that leaves the store. The question whether to leave opens in its place. */
export default class BannerInStoreExitButtonView extends BaseView {
	override get tagName(): string {
		return "button";
	}

	override addClass(): string {
		return "banner-instore-exit-button";
	}

	override events() {
		return { click: "onClick" };
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		this.el.ariaLabel = l("HOME->INSTORE_EXIT");
		setContent(this.el, html`<i class="icon-store-exit"></i>`);
	}

	onClick(event: JQuery.TriggeredEvent): void {
		event.preventDefault();
		BannerInStoreExitModal.showModal(
			{ position: this.getPosition() },
			(leaves) => {
				if (leaves) context.locator.storeOut({ force: true });
			},
		);
	}

	/** In pixels, measured from the edges of the screen below the strip. */
	getPosition(): Place {
		const { top, left, right, bottom } = this.el.getBoundingClientRect();
		const above = context.tabs.el.getBoundingClientRect().top;
		const { width } = context.device.getViewport();
		return {
			top: top - above,
			left,
			right: width - right,
			bottom: bottom - above,
		};
	}
}
