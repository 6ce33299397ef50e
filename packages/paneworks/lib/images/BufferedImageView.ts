import BaseView, { type BaseViewOptions } from "../BaseView";
import { forgetFailure, noteFailure } from "./failedPictures";
import type { ImageFit, ImagePosition, Size } from "./fitImage";
import { isKept, keepPicture } from "./recentPictures";
import retireImages from "./retireImages";

export interface ImageViewOptions extends BaseViewOptions {
	src?: string | null;
	/** Whether a source loads as soon as it is set; else `load` starts it. */
	autoload?: boolean;
	/** What shows until the source has loaded, and when it fails. */
	placeholder?: string | null;
	/** "auto" covers the box with an upright picture and fits any other into it. */
	size?: ImageFit;
	/** The box to fit into, in pixels; without one the figure is measured. */
	viewport?: Size | null;
	/** Takes the place of the figure's own classes. */
	className?: string;
	position?: ImagePosition;
	/** In degrees. */
	orientation?: number;
	/** The address of a blank picture. */
	empty?: string;
}

declare module "../utils/getContextOptions" {
	interface KitOptions {
		ImageView: ImageViewOptions;
	}
}

/**
 * Loads a picture out of sight and shows it once it is complete; one that was there
 * lately is shown at once. Raises "loaded" then, or "error" with the address that
 * failed. The figure carries "loaded" while it shows its source, and "failed" when it
 * has nothing to show in its place.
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
	/** Whether nothing more is to be expected of the placeholder. */
	_placeholderLoaded = false;
	_loadDebounce: number | undefined;
	/** The inline style of the image, as long as nothing else has changed it. */
	protected imageStyle = "";

	constructor(options?: Options) {
		super(options);
		const { placeholder, position, size, src } = this.options;
		// Among the defaults it would take the place of the figure's other classes.
		const { className = "ui-image" } = this.options;
		this.$el.addClass(className ?? "");
		if (size !== "normal") this.$el.addClass(position ?? "");
		this.image.alt = "";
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

	/** Without an address the figure shows the blank picture. */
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

	/** A source that hasn't begun to load then waits for `load`. */
	setPlaceholder(address: string, orientation?: number): this {
		if (this.placeholderImage.getAttribute("src") === address) return this;
		if (orientation !== undefined) this.options.orientation = orientation;
		this.#cancelLoad();
		this.placeholderImage.src = address;
		if (!this._loaded) this.#hide();
		return this;
	}

	/** Loads the source at once, and once, however often it is asked for; anew when it had failed. */
	load(): this {
		if (this._loaded || this.#isBuffering) return this;
		this.#cancelLoad();
		// Where nothing shows yet, a picture that is at hand needs no buffer.
		const isFirst = !this.image.hasAttribute("src");
		if ((isFirst || isKept(this.src)) && this.#showAtOnce()) return this;
		this.bufferImage.src = this.src;
		// The event of a picture that is at hand comes behind the next frame.
		if (this.bufferImage.complete && this.bufferImage.naturalWidth > 0) {
			this.bufferImage.removeAttribute("src");
			this.#showAtOnce();
		}
		return this;
	}

	/** What shows now, with its natural size. */
	protected getShown(): HTMLImageElement {
		if (!this._loaded) return this.placeholderImage;
		return this.#isBuffering ? this.bufferImage : this.image;
	}

	/** Fits the image to the figure. */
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

	/** A source that was replaced can still raise its events on the buffer. */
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

	/** Waits for the next frame: a row that a finger flings past may have another source by then. */
	#loadSoon(): void {
		if (isKept(this.src) && this.#showAtOnce()) return;
		this._loadDebounce = this.requestAnimationFrame(() => this.load());
	}

	/** Whether the browser had the picture at hand. */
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

	/** Drops the step when the view ends or gets another source before the frame. */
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
		const shown = this.image.getAttribute("src");
		if (shown && shown !== this.#empty) this.image.src = this.#empty;
	}

	#cancelLoad(): void {
		if (this._loadDebounce === undefined) return;
		this.cancelAnimationFrame(this._loadDebounce);
		this._loadDebounce = undefined;
	}
}
