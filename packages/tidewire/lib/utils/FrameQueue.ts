/** Hands on what it is given once a frame: nobody could see more of it. */
export class FrameQueue<Item> {
	#items: Item[] = [];
	#frame = 0;

	constructor(private readonly handOn: (items: Item[]) => void) {}

	/** A page that can't be seen has no frames. */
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
