/*
 * Turns the descriptions of past orders into full orders. Each one becomes a cart, which `freeze`
 * prices like a new purchase. Then the code, date, states and returns of the past order are put
 * over the result.
 */
import type { Cart } from "../carts/Cart";
import { COLLECTION, HOME_DELIVERY } from "../carts/deliveryMethods";
import { giulia } from "../customers/giulia";
import type { Sandbox } from "../sandbox";
import { addReturn } from "./addReturn";
import { setStates } from "./advanceOrder";
import type { Order, ReturnEntry, Row } from "./Order";
import { freeze } from "./placeOrder";
import { rowsOf } from "./rowsOf";
import { type PastOrder, year } from "./year";

const ONE_DAY_MS = 24 * 3600 * 1000;
const DAYS_TO_TRY_ON = 6;

const daysAgo = (days: number) => new Date(Date.now() - days * ONE_DAY_MS);

/** The orders that exist when the sandbox starts, at today's prices. */
export function firstOrders(sandbox: Sandbox): Order[] {
	return year.map((past) => {
		const bought = freeze(sandbox, cartOf(past), "creditcard");
		const order: Order = {
			...bought,
			owner: past.isGuests ? undefined : bought.owner,
			code: past.code,
			placed: daysAgo(past.daysAgo),
			rows: bought.bill.lines.flatMap(rowsOf),
			returns: [],
		};
		// The index counts pieces, not lines of the cart. A state given for a single piece wins
		// over that of the order.
		setStates(order, (_row, index) => past.others?.[index] ?? past.state);
		for (const [index, state] of Object.entries(past.returns ?? {})) {
			const row = order.rows[Number(index)];
			if (!row) continue;
			// Each piece gets a return of its own, dated today and "requested", so both are
			// overwritten below. An order placed 30 days ago has its return 24 days ago.
			const back = addReturn(order, [{ row, request: tooSmall(row) }]);
			back.requested = daysAgo(past.daysAgo - DAYS_TO_TRY_ON);
			back.state = state;
		}
		return order;
	});
}

function cartOf(past: PastOrder): Cart {
	// The addresses are picked by their position, so their order in the customer's data matters
	// here.
	const [home, , store, invoices] = giulia.addresses;
	return {
		code: `0${past.code}`,
		guid: past.code,
		country: "it",
		owner: giulia.record.email,
		entries: past.goods.map((goods, entryNumber) => {
			// The goods come last, so a quantity of their own replaces the 1.
			return { entryNumber, quantity: 1, ...goods };
		}),
		nextEntryNumber: past.goods.length,
		coupon: past.coupon,
		loyaltyDiscount: past.loyaltyDiscount ?? 0,
		deliveryMethod: past.isCollected ? COLLECTION : HOME_DELIVERY,
		giftCards: [],
		shippingAddress: (past.isCollected ? store : home)?.id,
		billingAddress: (past.hasInvoice ? invoices : home)?.id,
		addresses: [],
	};
}

function tooSmall({ line }: Row): ReturnEntry {
	// The entry number of a return is the SKU, not the position in the cart.
	return {
		motivationCode: "1",
		isExchange: false,
		entryNumber: Number(line.goods.entry.sku),
	};
}
