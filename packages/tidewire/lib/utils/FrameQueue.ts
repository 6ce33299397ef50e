/** Collects items and passes them on once a frame, since the screen can't change more often. */
export class FrameQueue<Item> {
	#items: Item[] = [];
	#frame = 0;

	constructor(private readonly handOn: (items: Item[]) => void) {}

	/** A hidden page has no frames, so its items are passed on at once. */
	add(item: Item): void {
		this.#items.push(item);
		if (document.hidden) this.#empty();
		else this.#frame ||= requestAnimationFrame(() => this.#empty());
	}

	clear(): void {
		cancelAnimationFrame(this.#frame);
		this.#frame = 0;
		this.#items = [];
	}

	#empty(): void {
		const items = this.#items;
		this.clear();
		this.handOn(items);
	}
}
