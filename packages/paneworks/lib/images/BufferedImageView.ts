import BaseView, { type BaseViewOptions } from "../BaseView";
import { forgetFailure, noteFailure } from "./failedPictures";
import type { ImageFit, ImagePosition, Size } from "./fitImage";
import { isKept, keepPicture } from "./recentPictures";
import retireImages from "./retireImages";

export interface ImageViewOptions extends BaseViewOptions {
	src?: string | null;
	/** Whether a source loads as soon as it is set. Otherwise `load` starts it. */
	autoload?: boolean;
	/** The picture that is shown until the source has loaded, and when it fails. */
	placeholder?: string | null;
	/** With "auto" an upright picture covers the box, and any other is shown as a whole. */
	size?: ImageFit;
	/** The size of the box in pixels. Without it the figure is measured. */
	viewport?: Size | null;
	/** Replaces the CSS classes of the figure. */
	className?: string;
	position?: ImagePosition;
	/** In degrees. */
	orientation?: number;
	/** The address of an empty picture. */
	empty?: string;
}

declare module "../utils/getContextOptions" {
	interface KitOptions {
		ImageView: ImageViewOptions;
	}
}

/**
 * Loads a picture in the background and shows it when it is complete. A picture that was shown
 * a short while ago is there at once. Raises "loaded", or "error" with the address. The figure
 * has the class "loaded" while it shows its source, and "failed" when the source failed and
 * there is no placeholder.
 */
export default class BufferedImageView<
	Options extends ImageViewOptions = ImageViewOptions,
> extends BaseView<Options> {
	static {
		BufferedImageView.prototype.tagName = "figure";
	}

	src = "";
	image = new Image();
	bufferImage = new Image();
	placeholderImage = new Image();
	_loaded = false;
	/** Whether the placeholder has loaded or failed, or there is none. */
	_placeholderLoaded = false;
	_loadDebounce: number | undefined;
	/**
	 * The last inline style that the view gave the image. Empty when something else has changed
	 * the style.
	 */
	protected imageStyle = "";

	constructor(options?: Options) {
		super(options);
		const { placeholder, position, size, src } = this.options;
		// This class isn't in `defaults`: the option `className` replaces all other classes of the figure.
		const { className = "ui-image" } = this.options;
		this.$el.addClass(className ?? "");
		if (size !== "normal") this.$el.addClass(position ?? "");
		this.image.alt = "";
		// Screen readers would announce a figure even around a picture without a text.
		this.el.role = "none";
		this.image.style.opacity = "0";
		this.bufferImage.onload = () => this.#onLoaded();
		this.bufferImage.onerror = () => this.#onError();
		this.placeholderImage.onload = () => this.#onPlaceholderLoaded();
		this.placeholderImage.onerror = () => this.#onPlaceholderError();
		if (placeholder) this.placeholderImage.src = placeholder;
		else this._placeholderLoaded = true;
		this.setSource(src);
	}

	override defaults(): ImageViewOptions {
		return {
			...super.defaults(),
			src: null,
			autoload: true,
			placeholder: null,
			size: "auto",
			viewport: null,
			position: "center",
			orientation: 0,
			empty: "empty.gif",
		};
	}

	override kitName() {
		return "ImageView" as const;
	}

	/** Sets the address of the picture. Without one the figure shows the empty picture. */
	setSource(source?: string | null, orientation?: number): this {
		const address = source || this.#empty;
		if (address === this.src) return this;
		if (orientation !== undefined) this.options.orientation = orientation;
		this.#cancelLoad();
		forgetFailure(this);
		this.src = address;
		if (this.#isBuffering) this.bufferImage.removeAttribute("src");
		this._loaded = false;
		if (this.options.autoload) this.#loadSoon();
		if (!this._loaded) this.#hide();
		return this;
	}

	/** Sets another placeholder. A source that hasn't begun to load then waits for `load`. */
	setPlaceholder(address: string, orientation?: number): this {
		if (this.placeholderImage.getAttribute("src") === address) return this;
		if (orientation !== undefined) this.options.orientation = orientation;
		this.#cancelLoad();
		this.placeholderImage.src = address;
		if (!this._loaded) this.#hide();
		return this;
	}

	/**
	 * Loads the source now. Does nothing when it has loaded or is loading, and tries again when it
	 * had failed.
	 */
	load(): this {
		if (this._loaded || this.#isBuffering) return this;
		this.#cancelLoad();
		if (isKept(this.src) && this.#showAtOnce()) return this;
		this.bufferImage.src = this.src;
		// A picture in the cache is complete at once, but its event comes after the next frame.
		if (this.bufferImage.complete && this.bufferImage.naturalWidth > 0) {
			this.bufferImage.removeAttribute("src");
			this.#showAtOnce();
		}
		return this;
	}

	/** The image element that has the natural size of the picture on the screen. */
	protected getShown(): HTMLImageElement {
		if (!this._loaded) return this.placeholderImage;
		return this.#isBuffering ? this.bufferImage : this.image;
	}

	/** Fits the image to the figure. A subclass does it. */
	protected layOut(): void {}

	override destroy(): void {
		const { image, placeholderImage } = this;
		this.#cancelLoad();
		forgetFailure(this);
		retireImages(
			placeholderImage.src ? [image, placeholderImage] : [image],
			this.#empty,
		);
		super.destroy();
	}

	get #empty(): string {
		return this.options.empty ?? "";
	}

	/** Whether the present source is loading. The buffer can still raise events of an earlier source. */
	get #isBuffering(): boolean {
		return this.bufferImage.hasAttribute("src");
	}

	#onLoaded(): void {
		if (!this.#isBuffering) return;
		if (this.src !== this.#empty) keepPicture(this.src);
		this.#nextFrame(() => {
			this.image.src = this.src;
			this.#showSource();
			this.trigger("loaded");
		});
	}

	/**
	 * Waits for the next frame, because a row that is scrolled quickly can get another source by
	 * then.
	 */
	#loadSoon(): void {
		if (isKept(this.src) && this.#showAtOnce()) return;
		this._loadDebounce = this.requestAnimationFrame(() => this.load());
	}

	/** Shows the source if the browser has it in its cache, and returns whether it had. */
	#showAtOnce(): boolean {
		const { src } = this;
		this.image.src = src;
		if (!this.image.complete || this.image.naturalWidth === 0) return false;
		keepPicture(src);
		this.#showSource();
		queueMicrotask(() => {
			if (src === this.src && !this.isDestroyed()) this.trigger("loaded");
		});
		return true;
	}

	#showSource(): void {
		this._loaded = true;
		forgetFailure(this);
		this.el.classList.toggle("failed", false);
		this.el.classList.toggle("loaded", this.src !== this.#empty);
		if (this.rendered) this.layOut();
	}

	#onError(): void {
		if (!this.#isBuffering) return;
		this._loaded = false;
		this.bufferImage.removeAttribute("src");
		noteFailure(this);
		this.#nextFrame(() => {
			const { placeholder } = this.options;
			this.image.src = placeholder || this.#empty;
			this.image.style.opacity = "1";
			this.$el.toggleClass("failed", !placeholder);
			this.trigger("error", this.src);
		});
	}

	#onPlaceholderLoaded(): void {
		this._placeholderLoaded = true;
		this.requestAnimationFrame(() => {
			if (this._loaded || this.isDestroyed()) return;
			this.image.src = this.placeholderImage.src;
			if (this.rendered) this.layOut();
		});
	}

	#onPlaceholderError(): void {
		this._placeholderLoaded = true;
		this.requestAnimationFrame(() => this.render());
	}

	/** Runs the step in the next frame, unless the view has ended or has another source by then. */
	#nextFrame(step: () => void): void {
		const { src } = this;
		this.requestAnimationFrame(() => {
			if (src === this.src && !this.isDestroyed()) step();
		});
	}

	#hide(): void {
		this.el.classList.remove("loaded", "failed");
		this.image.style.opacity = "0";
		this.imageStyle = "";
		if (this.image.getAttribute("src") !== this.#empty)
			this.image.src = this.#empty;
	}

	#cancelLoad(): void {
		if (this._loadDebounce === undefined) return;
		this.cancelAnimationFrame(this._loadDebounce);
		this._loadDebounce = undefined;
	}
}
