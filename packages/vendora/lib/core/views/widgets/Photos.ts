import type { Model } from "modelbase";
import { CarouselView, type CarouselViewOptions, ImageView } from "paneworks";
import "./Photos.css";

/** A carousel of photos, which `show` can replace. */
export default class Photos extends CarouselView {
	/** Fits the photos into the new width when a tablet is turned. */
	readonly #frame = new ResizeObserver(() => this.refresh());

	constructor(options?: CarouselViewOptions) {
		super(options);
		this.#frame.observe(this.el);
	}

	override addClass(): string {
		return "photos";
	}

	/** Shows these photos. Screen readers say the title. */
	show(photos: Model[], title: string): void {
		this.el.ariaLabel = title;
		const names = photos.map(
			(photo) => `photo${photo.get("galleryIndex") ?? photo.cid}`,
		);
		for (const name of Object.keys(this.views)) {
			if (names.includes(name)) continue;
			this.getSubView(name)?.el.remove();
			this.removeSubView(name);
		}
		for (const [index, name] of names.entries()) {
			const src = photos[index]?.get("url");
			const shown = this.getSubView<ImageView>(name);
			if (shown) shown.setSource(src);
			else this.#add(name, src);
			const { image } = this.getSubView<ImageView>(name) ?? {};
			if (image) image.alt = title;
		}
	}

	refresh(): void {
		for (const name of Object.keys(this.views))
			this.getSubView<ImageView>(name)?.refresh();
	}

	override onDestroy(): void {
		this.#frame.disconnect();
		super.onDestroy();
	}

	/** Loads the first photo before the others, because the customer waits for it. */
	#add(name: string, src: string | undefined): void {
		const isFirst = this.slides.length === 0;
		const options = { src, size: "cover", position: "top" };
		const photo = this.createSubView(name, ImageView, options);
		photo.bufferImage.fetchPriority = isFirst ? "high" : "low";
	}
}
