import CoreCollection, {
	type CollectionOptions,
} from "../core/records/CoreCollection";
import type { Attributes } from "../core/records/CoreModel";
import type Order from "./Order";
import OrderEntry from "./OrderEntry";

interface OrderEntriesOptions extends CollectionOptions {
	parent?: Order;
}

/** The rows of an order. */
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
	 * Shows what the shop has now. A piece stays the same record on its whole way, so that
	 * what the customer has begun to ask for it isn't lost with an answer.
	 */
	renew(answers: Attributes[], options?: object): void {
		const former = [...this.models];
		const take = (fits: (row: OrderEntry) => boolean) => {
			const index = former.findIndex(fits);
			return index < 0 ? undefined : former.splice(index, 1)[0];
		};
		const settled = answers.map((answer) =>
			take((row) => row.isFor(answer) && row.isAt(answer)),
		);
		const rows = answers.map((answer, index) => {
			const known = settled[index] ?? take((row) => row.isFor(answer));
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
