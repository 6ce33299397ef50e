import type { Backbone, Model } from "modelbase";
import CoreCollection, {
	type CollectionOptions,
} from "../core/records/CoreCollection";
import type { Attributes } from "../core/records/CoreModel";
import CartEntry from "./CartEntry";
import type { Purchase } from "./Purchase";

type Line = CartEntry | Attributes;
type Lines = Line[];

interface CartEntriesOptions extends CollectionOptions {
	parent?: Purchase;
}

/** The lines of a cart. */
export default class CartEntries extends CoreCollection<CartEntry> {
	declare parent: Purchase | undefined;

	constructor(models: CartEntry[] | Attributes[], options: CartEntriesOptions) {
		if (!options)
			throw new Error("Cannot initialize CartEntries without a parent option");
		super(models, options);
		this.parent = options.parent;
	}

	override get model() {
		return CartEntry;
	}

	/** Compares the `code` of each line. Only a line that isn't saved yet has one. */
	hasProduct(product: Model): boolean {
		return this.some((line) => line.get("code") === product.get("code"));
	}

	hasProductBySku(sku: string): boolean {
		return this.getEntryByProductSku(sku) !== undefined;
	}

	getEntryByProductSku(sku: string): CartEntry | undefined {
		return this.find((line) => line.isFor({ code: sku }));
	}

	someGiftCard(): boolean {
		return this.some((line) => line.isGiftcard());
	}

	/** Whether the last stock check has refused a line. */
	someSoldOut(): boolean {
		return this.some((line) => line.get("_serverErrorOutOfStock") === true);
	}

	getTotalUnitCount(): number {
		return this.reduce((sum, line) => sum + (line.get("quantity") ?? 0), 0);
	}

	/** With `merge`, the list has only as many lines afterwards as were given. The lines at its end are removed. */
	override add(lines: Lines, options?: Backbone.AddOptions): CartEntry[];
	override add(line: Line, options?: Backbone.AddOptions): CartEntry;
	override add(
		lines: Lines | Line,
		options?: Backbone.AddOptions,
	): CartEntry[] | CartEntry {
		const added = super.add(lines, { merge: false, ...options });
		const count = Array.isArray(lines) ? lines.length : 1;
		if (options?.merge) this.remove(this.models.slice(count));
		return added;
	}
}
