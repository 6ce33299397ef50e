import type { Cart } from "../carts/Cart";
import { setStock, stockOf } from "../carts/stock";
import type { Call } from "../http/call";
import type { Order, PaymentMethod } from "../orders/Order";
import { placeOrder as makeOrder } from "../orders/placeOrder";
import type { Sandbox } from "../sandbox";
import { checkStock } from "./checkStock";

interface Payment {
	paymentMode: PaymentMethod;
	/** The request: errors are written in its language. */
	call?: Pick<Call, "query">;
}

/**
 * Charges a customer for a cart and makes an order of it. Nothing in this function waits. So when
 * two requests come at once, the second one finds no cart any more. When something has sold out,
 * this throws before the customer is charged.
 */
export function placeOrder(
	sandbox: Sandbox,
	cart: Cart,
	{ paymentMode, call = { query: {} } }: Payment,
): Order {
	checkStock(sandbox, cart, call);
	const order = makeOrder(sandbox, cart, paymentMode);
	takeStock(sandbox, cart);
	takePoints(sandbox, order);
	charge(sandbox, order);
	return order;
}

function takeStock({ database }: Sandbox, { country, entries }: Cart): void {
	for (const { sku, quantity, giftCard } of entries) {
		if (giftCard) continue;
		setStock(database, sku, stockOf(database, country, sku) - quantity);
	}
}

/** Earned points stay frozen as long as the goods can be returned. */
function takePoints({ customers }: Sandbox, { bill, owner }: Order): void {
	const card = customers.find(owner)?.loyaltyCard;
	if (!card) return;
	card.usablePoints -= bill.loyalty?.used?.points ?? 0;
	for (const { earnedPoints } of bill.lines) card.frozenPoints += earnedPoints;
}

/** Charges the gift cards first, and the rest by the chosen way to pay. */
function charge({ charges, giftCards }: Sandbox, order: Order): void {
	const { bill, cart, code, paymentMethod } = order;
	const add = (method: PaymentMethod, amount: number) => {
		if (amount > 0) charges.push({ order: code, cart, method, amount });
	};
	for (const payment of bill.payments) {
		const card = giftCards.find(payment.code);
		if (card) card.amountLeft -= payment.amount;
		add("giftcard", payment.amount);
	}
	add(paymentMethod, bill.remainingToPay);
}
