import context from "ambientbox";
import type { View } from "modelbase";
import { type BaseViewOptions, ImageView } from "paneworks";
import { isCurvy } from "../../core/device/curvy";
import CoreView from "../../core/views/CoreView";
import type Banner from "../Banner";
import ImageLoads from "./ImageLoads";

export interface BannerViewOptions extends BaseViewOptions {
	model: Banner;
}

type ImageOptions = ConstructorParameters<typeof ImageView>[0];

interface Size {
	width?: number;
	height?: number;
}

/**
 * The base of the views on content pages, one for each component. Raises "banner:loaded"
 * (view) when its pictures have come or failed.
 */
export default class BannerView<
	Options extends BannerViewOptions = BannerViewOptions,
> extends CoreView<Options> {
	declare model: Banner;
	sequentialLength = 0;
	imageViews = new ImageLoads(() => this.trigger("banner:loaded", this));

	constructor(options: Options) {
		super(options);
		if (!this.model.hasImages)
			setTimeout(() => this.imageViews.tryToTriggerLoad());
	}

	override addClass(): string {
		return `banner-view ${this.model.getText("type")}`;
	}

	/** Whether the customer shops in the curvy size range. */
	isCurvy(): boolean {
		return isCurvy();
	}

	/** Makes the view of a picture from a field of the banner. The caller adds it. */
	createImageViewFromAttribute(
		attribute: string,
		options: ImageOptions = {},
	): ImageView {
		const name = this.model.imageAttributeKeyToName(attribute);
		if (!name) {
			throw new Error(
				`BannerView Error: ATTRIBUTO ${attribute} NON PREVISTO COME IMMAGINE`,
			);
		}
		if (this.getSubView(name)) {
			throw new Error(`BannerView Error: LA VIEW ${name} ESISTE GIA'`);
		}
		const src = this.model.getText(attribute);
		return new ImageView({ src, ...options }).load();
	}

	/** Adds the view of a picture, for which "banner:loaded" then waits. */
	addImageView(name: string, imageView: ImageView): void {
		this.addSubView(name, imageView);
		this.imageViews.incrementQuantity();
		this.listenTo(imageView, "loaded error", () => {
			this.imageViews.incrementLoaded();
			this.imageViews.tryToTriggerLoad();
		});
	}

	/** Takes a missing width or height from the screen. */
	autosize(size: Size = {}, mode = "viewport"): Size {
		if (mode !== "viewport") return size;
		const { width, height } = context.device.getViewport();
		size.width ??= width;
		size.height ??= height;
		return size;
	}

	/** Adds a child view that has a number in place of a name. */
	pushSequentialSubView(view: View): number {
		this.addSubView(`sequential-${this.sequentialLength}`, view);
		this.sequentialLength += 1;
		return this.sequentialLength;
	}

	popSequentialSubView(): number | undefined {
		if (this.sequentialLength === 0) return undefined;
		this.sequentialLength -= 1;
		this.removeSubView(`sequential-${this.sequentialLength}`);
		return this.sequentialLength;
	}

	countSequentialSubViews(): number {
		return this.sequentialLength;
	}

	getSequentialSubView(index: number): View | undefined {
		return this.getSubView<View>(`sequential-${index}`);
	}

	override onAfterRender(): void {
		this.imageViews.tryToTriggerLoad();
	}
}
