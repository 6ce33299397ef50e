import BufferedImageView, {
	type ImageViewOptions,
} from "./images/BufferedImageView";
import fitImage, { type Size } from "./images/fitImage";
import whenShown from "./utils/whenShown";
import "./ImageView.css";

const NO_SIZE: Size = { width: 0, height: 0 };

/** Shows a picture, fitted to the figure around it. */
export default class ImageView<
	Options extends ImageViewOptions = ImageViewOptions,
> extends BufferedImageView<Options> {
	/** The last measured size of the figure. */
	viewport: Size | undefined;
	_appended = false;

	override onRender(_rendered: boolean): void {
		this.layOut();
	}

	/** A figure without a size, as on a hidden page, fits its picture as soon as it has one. */
	protected override layOut(): void {
		if (!this._loaded && !this._placeholderLoaded) return;
		if (!this._appended) this.el.append(this.image);
		this._appended = true;
		const { size = "", viewport } = this.options;
		const box = viewport ?? this.viewport;
		if (box || size === "normal") this.#fit(box ?? NO_SIZE);
		else
			whenShown(this.el, (measured) => {
				this.viewport = measured;
				this.layOut();
			});
	}

	/** Measures the figure again. */
	refresh(): void {
		this.viewport = undefined;
		this.render();
	}

	width(value?: number): number {
		return this.#getOrSetAttribute("width", value);
	}

	height(value?: number): number {
		return this.#getOrSetAttribute("height", value);
	}

	#fit(box: Size): void {
		const { orientation = 0, position = "", size = "" } = this.options;
		const shown = this.getShown();
		const placement = fitImage({
			picture: { width: shown.naturalWidth, height: shown.naturalHeight },
			box,
			fit: size,
			position,
			rotation: this._loaded ? orientation : 0,
		});
		const style = `${placement}opacity: ${shown.src ? 1 : 0};`;
		if (style !== this.imageStyle) this.image.style.cssText = style;
		this.imageStyle = style;
	}

	#getOrSetAttribute(name: "width" | "height", value?: number): number {
		if (value !== undefined) this.image.setAttribute(name, String(value));
		return value ?? Number(this.image.getAttribute(name) ?? 0);
	}
}

export type { ImageViewOptions };
