import type { Order } from "./Order";
import { rowsOf } from "./rowsOf";

const FIRST_CODE = 10483012;

/** A new order, without the fields that `place` adds. */
export type NewOrder = Omit<Order, "code" | "placed" | "rows" | "returns">;

/** All orders that were placed in the shop, by guests and customers. */
export class Orders {
	#orders?: Order[];
	#nextCode = FIRST_CODE;

	/** `history` makes the first orders. It is called at the first use, when the prices are loaded. */
	constructor(private readonly history: () => Order[]) {}

	get all(): Order[] {
		this.#orders ??= this.history();
		return this.#orders;
	}

	/** Adds an order. Nothing of it is sent yet. */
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

	/** Finds the order that was made from a cart. A second payment of the cart gets the same order. */
	findByCart(cart: string): Order | undefined {
		return this.all.find((order) => order.cart === cart);
	}

	/**
	 * Gives an order that was placed as a guest to a customer with the buyer's email address. Also
	 * returns true when the order is already the customer's, so a request can come twice.
	 */
	claim(code: string, email: string): boolean {
		const order = this.find(code);
		const isBuyer = order?.buyer.email.toLowerCase() === email;
		const isTaken = order?.owner && order.owner !== email;
		if (!order || !isBuyer || isTaken) return false;
		order.owner = email;
		return true;
	}

	/** All orders of a customer in one country. */
	ownedBy(owner: string, country: string): Order[] {
		return this.all.filter(
			(order) => order.owner === owner && order.country === country,
		);
	}
}
