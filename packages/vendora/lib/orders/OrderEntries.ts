import CoreCollection, {
	type CollectionOptions,
} from "../core/records/CoreCollection";
import type { Attributes } from "../core/records/CoreModel";
import type Order from "./Order";
import OrderEntry from "./OrderEntry";

interface OrderEntriesOptions extends CollectionOptions {
	parent?: Order;
}

/** The rows of an order, one for each piece. */
export default class OrderEntries extends CoreCollection<OrderEntry> {
	declare parent: Order | undefined;

	constructor(
		models?: OrderEntry[] | Attributes[],
		options?: OrderEntriesOptions,
	) {
		super(models, options);
		this.parent = options?.parent;
	}

	override get model() {
		return OrderEntry;
	}

	/**
	 * Takes over the rows of a new answer. A piece keeps its record on its whole way, because
	 * a return that the customer has begun belongs to that record.
	 */
	renew(answers: Attributes[], options?: object): void {
		const former = [...this.models];
		const take = (fits: (row: OrderEntry) => boolean) => {
			const index = former.findIndex(fits);
			return index < 0 ? undefined : former.splice(index, 1)[0];
		};
		const sameParcel = answers.map((answer) =>
			take((row) => row.hasSameSize(answer) && row.hasSameParcel(answer)),
		);
		const rows = answers.map((answer, index) => {
			const known = sameParcel[index] ?? take((row) => row.hasSameSize(answer));
			return (
				known?.update(answer, options) ??
				new OrderEntry(answer, { ...options, parse: true, collection: this })
			);
		});
		const isSame =
			rows.length === this.length &&
			rows.every((row, index) => row === this.at(index));
		if (!isSame) this.reset(rows);
	}
}
