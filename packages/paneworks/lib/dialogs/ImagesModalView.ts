import context from "ambientbox";
import type { ViewStack } from "layerdeck";
import type { EventTable } from "modelbase";
import { setStatusBarStyle } from "platform/statusBar";
import type Swiper from "swiper";
import images_modal from "../../templates/images_modal";
import BaseView, { type BaseViewOptions, type Given } from "../BaseView";
import type { CarouselSettings } from "../images/carousels";
import { imageSlide, loadSlide, thumbnailSlide } from "../images/slides";
import { type Content, html, setContent } from "../utils/html";
import FocusKeeper from "./FocusKeeper";
import "swiper/css";
import "swiper/css/zoom";
import "../ImageView.css";
import "./ImagesModalView.css";

export interface ImagesModalViewOptions<Item = string> extends BaseViewOptions {
	/** The stack on which the gallery lies. */
	viewstack?: ViewStack | null;
	addClass?: string;
	images?: Item[];
	thumbnails?: Item[];
	iconCancel?: Content;
	/** The name of the close button for screen readers. */
	closeLabel?: string;
	/** The position of the first image to show. */
	startAt?: number;
	/** Gives the address of an item. Without it the items are addresses themselves. */
	getUrl?: ((item: Item) => string) | null;
	/** Whether a slide shows that its image is loading. */
	imagePreloader?: boolean;
	classPreloader?: string | null;
	/**
	 * Settings for the carousel of the images, and for that of the thumbnails. Missing ones are
	 * filled in.
	 */
	carouselOptions?: CarouselSettings;
	navigationOptions?: CarouselSettings;
	onBeforeClose?: (() => void) | null;
}

type Filled =
	"images" | "thumbnails" | "startAt" | "carouselOptions" | "navigationOptions";

/** These elements exist from the first render on. */
type GalleryElements = Record<
	| "$container"
	| "$wrapper"
	| "$pagination"
	| "$navigationContainer"
	| "$navigationWrapper",
	JQuery
>;

/**
 * A gallery that fills the screen, with images to swipe and zoom, and a strip of thumbnails
 * that follows them.
 */
export default class ImagesModalView<Item = string> extends BaseView<
	ImagesModalViewOptions<Item>
> {
	declare options: ImagesModalViewOptions<Item> &
		Given<ImagesModalViewOptions<Item>, Filled>;
	declare cache: GalleryElements & Record<string, unknown>;
	viewstack: ViewStack | null | undefined;
	template = images_modal;
	images: Item[];
	thumbnails: Item[];
	hasThumbPagination: boolean;
	imageZoomed = false;
	carousel: Swiper | null = null;
	navigation: Swiper | null = null;
	#focus: FocusKeeper;

	constructor(options?: ImagesModalViewOptions<Item>) {
		super(options);
		this.viewstack = this.options.viewstack;
		delete this.options.viewstack;
		this.images = this.options.images;
		this.thumbnails = this.options.thumbnails;
		this.hasThumbPagination = this.thumbnails.length > 0;
		this.$el
			.addClass(this.options.addClass ?? "")
			.toggleClass("ui-images-modal-has-thumbnails", this.hasThumbPagination);
		this.#focus = new FocusKeeper(this.el, () => this.onClose());
	}

	override defaults(): ImagesModalViewOptions<Item> {
		return {
			...super.defaults(),
			viewstack: this.getState()?.get("viewstack") ?? context.viewstack,
			images: [],
			thumbnails: [],
			iconCancel: html`<i class="icon-cross"></i>`,
			closeLabel: "Close",
			startAt: 0,
			getUrl: null,
			imagePreloader: true,
			classPreloader: null,
			carouselOptions: {},
			navigationOptions: {},
			onBeforeClose: () => setStatusBarStyle("light-content"),
		};
	}

	override className(): string {
		return "ui-images-modal";
	}

	override events(): EventTable {
		return { "click .js-close": "onClose" };
	}

	override onRender(rendered: boolean): unknown {
		if (rendered) return this;
		setContent(this.el, this.template());
		this.cache = {
			$container: this.$(".js-container"),
			$wrapper: this.$(".js-wrapper"),
			$pagination: this.$(".js-pagination"),
			$navigationContainer: this.$(".js-navigation-container"),
			$navigationWrapper: this.$(".js-navigation-wrapper"),
		};
		this.#labelCloseButton();
		this.#fillSlides();
		this.#loadAround(this.options.startAt);
		if (this.images.length > 1 || this.hasThumbPagination) {
			this.#startCarousels();
		}
		setStatusBarStyle("default");
		return this;
	}

	close(animated = true): this {
		this.viewstack?.popView(this, { animated });
		this.options.onBeforeClose?.();
		return this;
	}

	onClose(): void {
		this.close(false);
	}

	onActivate(_firstTime: boolean): void {
		this.#focus.keep();
	}

	onBeforeDeactivate(): void {
		this.#focus.release();
	}

	override onDestroy(): void {
		this.#focus.restore();
		this.carousel?.destroy();
		this.navigation?.destroy();
		super.onDestroy();
	}

	#labelCloseButton(): void {
		const { closeLabel, iconCancel } = this.options;
		for (const button of this.$(".js-close")) {
			setContent(button, iconCancel ?? "");
			button.ariaLabel = closeLabel ?? null;
		}
	}

	#fillSlides(): void {
		const { classPreloader, getUrl, imagePreloader } = this.options;
		const toAddress = (item: Item) => getUrl?.(item) ?? String(item);
		const slides = this.images.map((item, index) =>
			imageSlide({
				address: toAddress(item),
				position: `${index + 1} / ${this.images.length}`,
				preloader: imagePreloader ? (classPreloader ?? "") : null,
			}),
		);
		const thumbnails = this.thumbnails.map((item) =>
			thumbnailSlide(toAddress(item)),
		);
		const { $wrapper, $navigationWrapper } = this.cache;
		for (const strip of $wrapper) setContent(strip, html`${slides}`);
		for (const strip of $navigationWrapper)
			setContent(strip, html`${thumbnails}`);
	}

	/** Loads an image and its neighbours, so that a swipe shows the next one at once. */
	#loadAround(index: number): void {
		const slides = this.cache.$wrapper.children();
		for (const near of [index, index + 1, index - 1]) loadSlide(slides[near]);
	}

	/** The code of the carousels is loaded when the first gallery opens. */
	async #startCarousels(): Promise<void> {
		const carousels = await import("../images/carousels");
		if (this.isDestroyed()) return;
		const { carouselOptions, navigationOptions } = this.options;
		const [container] = this.cache.$container;
		const [strip] = this.cache.$navigationContainer;
		carouselOptions.initialSlide = this.options.startAt;
		navigationOptions.initialSlide = this.options.startAt;
		if (container && this.images.length > 1) {
			this.carousel = carousels.createImageCarousel(
				container,
				carouselOptions,
				this.hasThumbPagination ? undefined : this.cache.$pagination[0],
			);
			this.carousel.on("zoomChange", (_carousel, scale) => this.#onZoom(scale));
			this.carousel.on("slideChange", (carousel) =>
				this.#loadAround(carousel.activeIndex),
			);
			this.carousel.init();
			// With fewer images the active one can differ from the one asked for.
			this.#loadAround(this.carousel.activeIndex);
		}
		if (strip && this.hasThumbPagination) {
			this.navigation = carousels.createThumbnailCarousel(
				strip,
				navigationOptions,
				this.carousel,
			);
			this.navigation.init();
			if (this.carousel) this.carousel.controller.control = this.navigation;
		}
	}

	/** Hides the thumbnails while an image is zoomed. */
	#onZoom(scale: number): void {
		this.imageZoomed = scale > 1;
		this.requestAnimationFrame(() => {
			this.cache.$navigationContainer.css(
				"visibility",
				this.imageZoomed ? "hidden" : "",
			);
		});
	}
}
