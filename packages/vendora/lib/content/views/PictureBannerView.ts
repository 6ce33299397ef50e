import type { EventTable } from "modelbase";
import { newDiv } from "../../core/helpers/dom";
import BannerView, { type BannerViewOptions } from "./BannerView";
import "./PictureBannerView.css";

/** A picture across the banner, and on its calm lower part one line of text. */
export default abstract class PictureBannerView extends BannerView {
	constructor(options: BannerViewOptions) {
		super(options);
		const picture = this.createImageViewFromAttribute(this.getPictureName(), {
			size: "normal",
			...this.getPictureOptions(),
		});
		this.addImageView("imageView", picture);
		this.debounce("onClick");
	}

	override get tagName(): string {
		return this.leadsSomewhere() ? "button" : "div";
	}

	override events(): EventTable {
		return this.leadsSomewhere() ? { click: "onClick" } : {};
	}

	override onRender(rendered: boolean): void {
		const picture = this.getSubView("imageView");
		if (rendered || !picture) return;
		this.showSubView("imageView", picture);
		this.el.style.color = this.model.getText("color");
		const textContent = this.getLabel();
		if (!textContent) return;
		const className = `banner-bottom-label banner-${this.getKind()}-label`;
		const label = newDiv({ className, textContent }, this.el);
		label.style.setProperty("--letters", String(textContent.length));
	}

	abstract onClick(): void;

	/** What the style sheet calls it. */
	protected abstract getKind(): string;

	protected leadsSomewhere(): boolean {
		return true;
	}

	/** The field with the address. */
	protected getPictureName(): string {
		return "imageUrl";
	}

	protected getPictureOptions(): { src?: string } {
		return {};
	}

	protected getLabel(): string {
		return this.model.getText("text");
	}
}
