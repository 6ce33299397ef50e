import context from "ambientbox";
import { countBy } from "underscore";
import { type Failure, isRefused } from "../core/requests/failures";
import type Order from "./Order";
import type OrderEntry from "./OrderEntry";
import type OrderReturn from "./OrderReturn";

type Done = (failure?: unknown) => void;

/**
 * Sends the request for a return. When its answer gets lost, the order is read: it shows
 * whether the request has arrived. If the order can't be read either, that is done before the
 * next try. So the same return is never asked for twice.
 */
export function sendReturn(request: OrderReturn, done: Done): void {
	const order = request.entries.at(0)?.orderEntry?.getOrder();
	if (!order || !request.unanswered) {
		send(request, order, done);
		return;
	}
	const { entries } = request.unanswered;
	readOrder(order, (failure) => {
		if (failure) {
			done(failure);
			return;
		}
		if (hasArrived(request, order)) request.entries.remove(entries);
		if (request.entries.length > 0) send(request, order, done);
		else finish(request, done);
	});
}

function send(
	request: OrderReturn,
	order: Order | undefined,
	done: Done,
): void {
	const unanswered = foresee(request, order);
	request.save(null, {
		success: () => {
			finish(request, done);
			if (order) readOrder(order);
		},
		error: (_request: unknown, failure: Failure) => {
			request.unanswered = isAnswer(failure) ? undefined : unanswered;
			// The session has ended, so the order can't be read.
			if (!order || !context.auth.isLoggedIn()) {
				done(failure);
				return;
			}
			readOrder(order, (isUnread) => {
				if (!isUnread && hasArrived(request, order)) finish(request, done);
				else done(failure);
			});
		},
	});
}

function finish(request: OrderReturn, done: Done): void {
	request.finish();
	done();
}

function foresee(request: OrderReturn, order: Order | undefined) {
	const entries = [...request.entries.models];
	const rows = entries.flatMap(({ orderEntry }) => orderEntry ?? []);
	return { entries, returned: countSizes([...rows, ...findReturned(order)]) };
}

/** Compares numbers, because of two pieces of one size the shop may mark either. */
function hasArrived({ unanswered }: OrderReturn, order: Order): boolean {
	if (!unanswered) return false;
	const returned = countSizes(findReturned(order));
	return Object.entries(unanswered.returned).every(
		([size, count]) => (returned[size] ?? 0) >= count,
	);
}

function findReturned(order: Order | undefined): OrderEntry[] {
	return order?.entries.filter((row) => row.get("returned") === true) ?? [];
}

function countSizes(rows: OrderEntry[]): Record<string, number> {
	return countBy(rows, ({ product }) => product.get("code") ?? "");
}

/** Whether the shop has refused the request, so that it surely hasn't arrived. */
function isAnswer(failure: Failure): boolean {
	const { status = 0 } = failure;
	return status >= 400 && status < 500 && isRefused(failure, [status]);
}

function readOrder(order: Order, done: Done = () => {}): void {
	order.fetch({
		network: "order-detail",
		success: () => done(),
		error: (_order, failure) => done(failure),
	});
}
