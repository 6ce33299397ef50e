import type { Cart } from "../carts/Cart";
import { setStock, stockOf } from "../carts/stock";
import type { Call } from "../http/call";
import type { Order, PaymentMethod } from "../orders/Order";
import { placeOrder as makeOrder } from "../orders/placeOrder";
import type { Sandbox } from "../sandbox";
import { checkStock } from "./checkStock";

interface Payment {
	paymentMode: PaymentMethod;
	/** Whose language a refusal is written in. */
	call?: Pick<Call, "query">;
}

/**
 * Charges a customer for a cart and makes an order of it, all in one go: of two requests
 * at once, the second finds no cart. Throws when something has sold out, and charges nothing.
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

/** Earned ones count once the goods can't come back any more. */
function takePoints({ customers }: Sandbox, { bill, owner }: Order): void {
	const card = customers.find(owner)?.loyaltyCard;
	if (!card) return;
	card.usablePoints -= bill.loyalty?.used?.points ?? 0;
	for (const { earnedPoints } of bill.lines) card.frozenPoints += earnedPoints;
}

/** The gift cards first, then the rest in the way that the customer chose. */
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
