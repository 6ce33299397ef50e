import type { Model } from "modelbase";
import { type BaseView, ImageView } from "paneworks";
import "./Photos.css";

/**
 * The pictures of a page side by side, and a bullet for each that tells whether it is in
 * view. Others take the places of the old ones.
 */
export default class Photos {
	readonly strip = createBox("photos overflow-scroll horizontal");
	readonly bullets = createBox("bullets");
	#page: BaseView;
	#names: string[] = [];
	#inView = new Set<Element>();
	#observer = new IntersectionObserver((changes) => this.#follow(changes), {
		root: this.strip,
		threshold: 0.6,
	});

	constructor(page: BaseView) {
		this.#page = page;
	}

	/** The position of the first picture in view. */
	get index(): number {
		const photos = [...this.strip.children];
		const shown = photos.findIndex((photo) => this.#inView.has(photo));
		return Math.max(shown, 0);
	}

	show(photos: Model[]): void {
		const page = this.#page;
		const names = photos.map(
			(photo) => `photo${photo.get("galleryIndex") ?? photo.cid}`,
		);
		for (const name of this.#names) {
			if (names.includes(name)) continue;
			page.getSubView(name)?.el.remove();
			page.removeSubView(name);
		}
		for (const [index, name] of names.entries()) {
			const src = photos[index]?.get("url");
			const shown = page.getSubView<ImageView>(name);
			if (shown) shown.setSource(src);
			else this.#add(name, src);
		}
		if (String(names) !== String(this.#names)) this.#count(names.length);
		this.#names = names;
	}

	/** Fits the pictures into a strip that has another width now. */
	refresh(): void {
		for (const name of this.#names)
			this.#page.getSubView<ImageView>(name)?.refresh();
	}

	destroy(): void {
		this.#observer.disconnect();
	}

	/** The first picture is the one that the customer waits for. */
	#add(name: string, src: string | undefined): void {
		const isFirst = this.strip.childElementCount === 0;
		const options = { src, size: "cover", position: "top" };
		const photo = this.#page.createSubView(
			name,
			ImageView,
			options,
			this.strip,
		);
		photo.bufferImage.fetchPriority = isFirst ? "high" : "low";
		this.#observer.observe(photo.el);
	}

	#follow(changes: IntersectionObserverEntry[]): void {
		for (const { target, isIntersecting } of changes)
			if (isIntersecting) this.#inView.add(target);
			else this.#inView.delete(target);
		this.#mark();
	}

	#count(count: number): void {
		const bullets = Array.from({ length: count }, () =>
			document.createElement("span"),
		);
		this.bullets.replaceChildren(...bullets);
		this.bullets.hidden = count < 2;
		this.#mark();
	}

	#mark(): void {
		for (const [index, photo] of [...this.strip.children].entries())
			this.bullets.children[index]?.classList.toggle(
				"active",
				this.#inView.has(photo),
			);
	}
}

function createBox(className: string): HTMLElement {
	const box = document.createElement("div");
	box.className = className;
	return box;
}
