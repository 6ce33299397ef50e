import context from "ambientbox";
import { countBy } from "underscore";
import { isUnclear } from "../core/requests/failures";
import { hasArrived } from "../core/requests/hasArrived";
import { request as ask, callBack } from "../core/requests/promises";
import Order from "./Order";
import type OrderReturn from "./OrderReturn";
import type OrderReturnEntry from "./OrderReturnEntry";

type Done = (failure?: unknown) => void;

/** The number of pieces that have gone back, by the code of their size. */
export type Returned = Record<string, number>;

/**
 * Sends the request for a return, but never twice for the same piece. The order is read before, and
 * again after a failure. If the order then shows all pieces as returned, the request has arrived.
 */
export function sendReturn(request: OrderReturn, done: Done): void {
	callBack(sendOnce(request), done);
}

async function sendOnce(request: OrderReturn): Promise<void> {
	const { entries, unanswered } = request;
	const code = request.get("orderCode") ?? undefined;
	const order = entries.at(0)?.orderEntry?.getOrder() ?? new Order({ code });
	const before = await readReturned(new Order({ code }));
	if (unanswered && includes(before, unanswered.returned)) {
		markReturned(unanswered.entries);
		entries.remove(unanswered.entries);
	}
	const sent = [...entries.models];
	const returned = addPieces(before, sent);
	if (sent.length > 0) await send(request, order, returned);
	markReturned(sent);
	request.finish();
	// Reads the order again, because it now has the number of the return. An outdated answer would
	// offer the pieces for return again, so they are marked once more.
	readReturned(order).then(
		(shown) => includes(shown, returned) || markReturned(sent),
		() => {},
	);
}

async function send(
	request: OrderReturn,
	order: Order,
	returned: Returned,
): Promise<void> {
	const entries = [...request.entries.models];
	try {
		await ask((handlers) => request.save(null, handlers));
	} catch (failure) {
		const unanswered = { entries, returned };
		request.unanswered = isUnclear(failure) ? unanswered : undefined;
		// Without a session the order can't be read.
		const isReturned = async () =>
			context.auth.isLoggedIn() &&
			includes(await readReturned(order), returned);
		if (!(await hasArrived(failure, isReturned))) throw failure;
	}
}

async function readReturned(order: Order): Promise<Returned> {
	const network = "order-detail";
	await ask((handlers) => order.fetch({ network, ...handlers }));
	const rows = order.entries.filter((row) => row.get("returned") === true);
	return countBy(rows, ({ product }) => Number(product.get("code")));
}

function addPieces(before: Returned, entries: OrderReturnEntry[]): Returned {
	const returned = { ...before };
	for (const entry of entries) {
		const size = Number(entry.get("entryNumber"));
		returned[size] = (returned[size] ?? 0) + 1;
	}
	return returned;
}

/** Shows the pieces as returned without waiting for the shop's answer about the order. */
function markReturned(entries: OrderReturnEntry[]): void {
	for (const { orderEntry } of entries) orderEntry?.set({ returned: true });
}

/** Compares numbers, because the shop can mark either of two equal pieces. */
function includes(returned: Returned, expected: Returned): boolean {
	return Object.entries(expected).every(
		([size, count]) => (returned[size] ?? 0) >= count,
	);
}
