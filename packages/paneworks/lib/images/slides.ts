import { html, type Markup } from "../utils/html";

export interface ImageSlide {
	address: string;
	/** The position for screen readers, such as "2 / 5". */
	position: string;
	/** The CSS classes of the loading indicator. Null for a slide without one. */
	preloader: string | null;
}

/** A slide whose image loads when `loadSlide` is called. */
export function imageSlide(slide: ImageSlide): Markup {
	const { address, position, preloader } = slide;
	return html`
<div class="swiper-slide" role="group" aria-label="${position}">
	<div class="swiper-zoom-container">
		<img class="swiper-lazy" data-src="${address}" alt="">
	</div>
	${preloader !== null && html`<div class="swiper-lazy-preloader swiper-lazy-preloader-white ${preloader}"></div>`}
</div>`;
}

export function thumbnailSlide(address: string): Markup {
	return html`<div class="swiper-slide"><img src="${address}" alt=""></div>`;
}

/** Loads the image of a slide once. The slide gets the class "failed" when that fails. */
export function loadSlide(slide: Element | undefined): void {
	const image = slide?.querySelector<HTMLImageElement>("img[data-src]");
	if (!slide || !image) return;
	const finish = () => slide.querySelector(".swiper-lazy-preloader")?.remove();
	image.addEventListener("load", () => {
		finish();
		slide.classList.remove("failed");
	});
	image.addEventListener("error", () => {
		finish();
		slide.classList.add("failed");
	});
	image.src = image.dataset.src ?? "";
	delete image.dataset.src;
}
