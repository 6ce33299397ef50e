import { requireClass } from "classbin";
import { readTime } from "../core/helpers/readTime";
import CoreCollection, {
	type CollectionOptions,
} from "../core/records/CoreCollection";
import type { Attributes } from "../core/records/CoreModel";
import { readRecords } from "../core/records/readRecords";
import { path } from "../core/requests/path";
import { getUserId } from "../core/signIn/user";
import type Order from "./Order";

type Direction = "asc" | "desc";

interface OrdersOptions extends CollectionOptions {
	sort?: Direction;
}

/** All orders of a customer, the newest first. */
export default class Orders extends CoreCollection<Order> {
	static readonly SORT_ASC = "asc";
	static readonly SORT_DESC = "desc";
	declare direction: Direction | undefined;

	override preinitialize(
		_models?: Order[] | Attributes[],
		options?: OrdersOptions,
	): void {
		this.direction = options?.sort;
	}

	/** The class loads together with the pages. The list has no orders before that. */
	override get model(): typeof Order {
		return requireClass("Order");
	}

	override url(): string {
		return this.composeBaseURL() + path`/users/${getUserId()}/orders`;
	}

	override parse(answer: Attributes | undefined, options?: unknown): unknown {
		super.parse(answer, options);
		return readRecords(answer?.orders);
	}

	override comparator(order: Order): number {
		const seconds = readTime(order.get("placed")).unix() || 0;
		return this.direction === Orders.SORT_ASC ? seconds : -seconds;
	}

	/** Sorts the list. With `reverse` it keeps that direction from then on. */
	override sort(options: { reverse?: Direction; silent?: boolean } = {}): this {
		if (options.reverse) this.direction = options.reverse;
		return super.sort(options);
	}

	getOpenOrders(): Order[] {
		return this.filter((order) => order.isOpen());
	}
}
