import type { Order } from "./Order";
import { rowsOf } from "./rowsOf";

const FIRST_CODE = 10483012;

/** What a new order is made of. */
export type NewOrder = Omit<Order, "code" | "placed" | "rows" | "returns">;

/** All orders that were placed in the shop, by guests and customers. */
export class Orders {
	#orders?: Order[];
	#nextCode = FIRST_CODE;

	/** The history is asked for once, when the shop has its prices. */
	constructor(private readonly history: () => Order[]) {}

	get all(): Order[] {
		this.#orders ??= this.history();
		return this.#orders;
	}

	/** It stands among the customer's orders at once, with nothing sent yet. */
	place(order: NewOrder): Order {
		const placed = {
			...order,
			code: String(this.#nextCode++),
			placed: new Date(),
			rows: order.bill.lines.flatMap(rowsOf),
			returns: [],
		};
		this.all.push(placed);
		return placed;
	}

	find(code: string): Order | undefined {
		return this.all.find((order) => order.code === code);
	}

	/** The order that a cart has become: who asks twice to pay it gets the same one. */
	findByCart(cart: string): Order | undefined {
		return this.all.find((order) => order.cart === cart);
	}

	/**
	 * Gives a guest's order to the customer of that address, if it was the buyer's. Who asks
	 * twice is told the same.
	 */
	claim(code: string, email: string): boolean {
		const order = this.find(code);
		const isHers = order?.buyer.email.toLowerCase() === email;
		const isTaken = order?.owner && order.owner !== email;
		if (!order || !isHers || isTaken) return false;
		order.owner = email;
		return true;
	}

	/** A country's orders of a customer. */
	ownedBy(owner: string, country: string): Order[] {
		return this.all.filter(
			(order) => order.owner === owner && order.country === country,
		);
	}
}
