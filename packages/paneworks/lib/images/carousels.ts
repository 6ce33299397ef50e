import Swiper from "swiper";
import { Controller, Keyboard, Pagination, Zoom } from "swiper/modules";
import type { SwiperOptions } from "swiper/types";
import { defaults } from "underscore";

/** The settings of a carousel, and its listeners. */
export interface CarouselSettings extends SwiperOptions {
	onInit?: (carousel: Swiper) => void;
	onSliderMove?: (carousel: Swiper, event: Event) => void;
	onTransitionStart?: (carousel: Swiper) => void;
	onTransitionEnd?: (carousel: Swiper) => void;
}

const SLIDE_MS = 400;

/**
 * Creates a carousel of images to swipe and zoom. It starts with `init`. Missing settings are
 * filled in, and `pagination` replaces the one of the settings.
 */
export function createImageCarousel(
	container: HTMLElement,
	settings: CarouselSettings,
	pagination?: HTMLElement,
): Swiper {
	defaults(settings, {
		direction: "horizontal",
		simulateTouch: false,
		speed: SLIDE_MS,
		zoom: { maxRatio: 3, minRatio: 1, toggle: true },
		keyboard: { enabled: true },
	} satisfies CarouselSettings);
	if (typeof settings.pagination === "string") {
		settings.pagination = { el: settings.pagination };
	}
	if (pagination) settings.pagination = { el: pagination, clickable: true };
	const carousel = create(container, settings);
	const { onInit, onSliderMove, onTransitionStart, onTransitionEnd } = settings;
	if (onInit) carousel.on("init", onInit);
	if (onSliderMove) carousel.on("sliderMove", onSliderMove);
	if (onTransitionStart) carousel.on("transitionStart", onTransitionStart);
	if (onTransitionEnd) carousel.on("transitionEnd", onTransitionEnd);
	return carousel;
}

/** Creates a strip of thumbnails, which moves the carousel. It starts with `init`. */
export function createThumbnailCarousel(
	container: HTMLElement,
	settings: CarouselSettings,
	carousel: Swiper | null,
): Swiper {
	defaults(settings, {
		direction: "horizontal",
		centeredSlides: true,
		slidesPerView: "auto",
		touchRatio: 0.2,
		controller: { control: carousel },
	});
	settings.slideToClickedSlide = true;
	return create(container, settings);
}

function create(container: HTMLElement, settings: CarouselSettings): Swiper {
	return new Swiper(container, {
		modules: [Controller, Keyboard, Pagination, Zoom],
		...settings,
		init: false,
	});
}
