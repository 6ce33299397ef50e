import type { Model } from "modelbase";
import { CarouselView, type CarouselViewOptions, ImageView } from "paneworks";
import "./Photos.css";

/** Pictures to go through, of which others can take the places. */
export default class Photos extends CarouselView {
	/** On a tablet that is turned they fit into the new width. */
	readonly #frame = new ResizeObserver(() => this.refresh());

	constructor(options?: CarouselViewOptions) {
		super(options);
		this.#frame.observe(this.el);
	}

	override addClass(): string {
		return "photos";
	}

	/** Who can't see them hears of what they are. */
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

	/** The first picture is the one that the customer waits for. */
	#add(name: string, src: string | undefined): void {
		const isFirst = this.slides.length === 0;
		const options = { src, size: "cover", position: "top" };
		const photo = this.createSubView(name, ImageView, options);
		photo.bufferImage.fetchPriority = isFirst ? "high" : "low";
	}
}
