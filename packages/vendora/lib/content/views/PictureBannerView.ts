import type { EventTable } from "modelbase";
import { newDiv } from "../../core/helpers/dom";
import BannerView, { type BannerViewOptions } from "./BannerView";
import "./PictureBannerView.css";

/** A picture as wide as the banner, with one line of text on its lower part. */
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
		return this.hasLink() ? "button" : "div";
	}

	override events(): EventTable {
		return this.hasLink() ? { click: "onClick" } : {};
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

	/** The name of the banner in the style sheet. */
	protected abstract getKind(): string;

	protected hasLink(): boolean {
		return true;
	}

	/** The field with the picture's address. */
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
