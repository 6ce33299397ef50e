import BufferedImageView, {
	type ImageViewOptions,
} from "./images/BufferedImageView";
import fitImage, { type Size } from "./images/fitImage";
import whenShown from "./utils/whenShown";
import "./ImageView.css";

/** A picture in a figure, fitted to it once it has loaded. */
export default class ImageView<
	Options extends ImageViewOptions = ImageViewOptions,
> extends BufferedImageView<Options> {
	/** The figure's size when it was last measured. */
	viewport: Size | undefined;
	_appended = false;

	override onRender(_rendered: boolean): void {
		if (!this._loaded && !this._placeholderLoaded) return;
		const { orientation = 0, position = "", size = "" } = this.options;
		const shown = this._loaded ? this.bufferImage : this.placeholderImage;
		const style = fitImage({
			picture: { width: shown.naturalWidth, height: shown.naturalHeight },
			box: this.options.viewport ?? this.#measure(),
			fit: size,
			position,
			rotation: this._loaded ? orientation : 0,
		});
		const opacity = shown.src ? 1 : 0;
		this.requestAnimationFrame(() => {
			this.image.style.cssText = `${style}opacity: ${opacity};`;
			if (!this._appended) this.el.append(this.image);
			this._appended = true;
		});
	}

	/** Measures the figure again. */
	refresh(): void {
		this.viewport = undefined;
		this.render();
	}

	width(value?: number): number {
		return this.#attribute("width", value);
	}

	height(value?: number): number {
		return this.#attribute("height", value);
	}

	/** A picture that loads on a hidden page is fitted when it shows. */
	#measure(): Size {
		if (this.viewport) return this.viewport;
		const size = {
			width: this.$el.width() ?? 0,
			height: this.$el.height() ?? 0,
		};
		if (size.width && size.height) this.viewport = size;
		else whenShown(this.el, () => this.render());
		return size;
	}

	#attribute(name: "width" | "height", value?: number): number {
		if (value !== undefined) this.image.setAttribute(name, String(value));
		return value ?? Number(this.image.getAttribute(name) ?? 0);
	}
}

export type { ImageViewOptions };
