import type { Order, Row } from "./Order";

const FIRST_CODE = 10482901;

/** All orders that were placed in the shop, by guests and customers. */
export class Orders {
	#orders: Order[] = [];
	#nextCode = FIRST_CODE;

	/** It stands among the customer's orders at once, with nothing sent yet. */
	place(order: Omit<Order, "code" | "placed" | "rows">): Order {
		const rows = order.bill.lines.map((line): Row => {
			return { line, state: "waiting" };
		});
		const code = String(this.#nextCode++);
		return this.add({ ...order, code, placed: new Date(), rows });
	}

	/** One with a history. */
	add(order: Order): Order {
		this.#orders.push(order);
		return order;
	}

	find(code: string): Order | undefined {
		return this.#orders.find((order) => order.code === code);
	}

	/** The order that a cart has become: who asks twice to pay it gets the same one. */
	findByCart(cart: string): Order | undefined {
		return this.#orders.find((order) => order.cart === cart);
	}

	/** A country's orders of a customer. */
	ownedBy(owner: string, country: string): Order[] {
		return this.#orders.filter(
			(order) => order.owner === owner && order.country === country,
		);
	}
}
