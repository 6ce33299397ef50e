/*
 * Draws one button with an optional icon, a text in an optional colour and an arrow. The
 * constructor registers the icon only if the banner has one, and the first render and `refresh`
 * both cope with its absence. A tap opens the banner's address and then tells the listeners.
 */
import type { EventTable } from "modelbase";
import { newDiv, newElement } from "../../core/helpers/dom";
import { openBanner } from "../openBanner";
import BannerView, { type BannerViewOptions } from "./BannerView";
import "./BannerNavigationItemView.css";

const ICON_PX = 30;
/**
 * Takes three or six hex digits, with or without the "#", and captures the digits alone: "#FA0"
 * gives "FA0", while "#FFAA" doesn't match.
 */
const HEX_COLOR = /^#?((?:[\da-f]{3}){1,2})$/i;

/** A row that opens a page. Raises "click" (view, address). */
export default class BannerNavigationItemView extends BannerView {
	constructor(options: BannerViewOptions) {
		super(options);
		this.debounce("onClick");
		if (!this.model.getText("iconUrl")) return;
		const icon = this.createImageViewFromAttribute("iconUrl", {
			size: "contain",
			viewport: { width: ICON_PX, height: ICON_PX },
		});
		this.addImageView("imageView", icon);
	}

	override get tagName(): string {
		return "button";
	}

	override events(): EventTable {
		return { click: "onClick" };
	}

	override addClass(): string {
		return "banner-view banner-navigation-item menu-item";
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		const icon = this.getSubView("imageView");
		if (icon) {
			this.el.classList.add("has-thumb");
			const className = "banner-navigation-item-thumb";
			this.showSubView("imageView", icon, newDiv({ className }, this.el));
		}
		// A missing or malformed colour leaves `digits` undefined, and the text then gets no
		// colour of its own.
		const [, digits] = HEX_COLOR.exec(this.model.getText("color")) ?? [];
		newDiv(
			{
				className: "banner-navigation-item-name",
				textContent: this.model.getText("text"),
				style: digits ? { color: `#${digits}` } : {},
			},
			this.el,
		);
		newElement("i", { className: "icon-angle-right" }, this.el);
	}

	onClick(): void {
		// The address is opened first, while the arguments are evaluated, so listeners hear of it
		// afterwards. They get null when the banner leads nowhere.
		this.trigger("click", this, openBanner(this.model));
	}

	refresh(): void {
		this.getSubView("imageView")?.render();
	}
}
