/** Counts the pictures of a banner, and calls `tell` once when all have come or failed. */
export default class ImageLoads {
	quantity = 0;
	/** The number of pictures that have come or failed. */
	loaded = 0;
	complete = false;

	constructor(private readonly tell: () => void) {}

	incrementQuantity(): void {
		this.quantity += 1;
	}

	incrementLoaded(): void {
		this.loaded += 1;
	}

	tryToTriggerLoad(): boolean {
		const isEqual = this.quantityEqualsLoaded();
		if (isEqual) this.onLoad();
		return isEqual;
	}

	quantityEqualsLoaded(): boolean {
		return this.quantity === this.loaded;
	}

	onLoad(): void {
		if (this.complete) return;
		this.complete = true;
		this.tell();
	}
}
