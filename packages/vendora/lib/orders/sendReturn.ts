import { type Failure, isRefused } from "../core/requests/failures";
import type Order from "./Order";
import type OrderReturn from "./OrderReturn";

/**
 * Sends what goes back of an order. When the shop's word gets lost on its way, the order
 * tells whether it has the request: nothing is asked for twice.
 */
export function sendReturn(
	request: OrderReturn,
	done: (failure?: unknown) => void,
): void {
	const rows = request.entries.map(({ orderEntry }) => orderEntry);
	const order = rows[0]?.getOrder();
	const succeed = () => {
		request.isUnanswered = false;
		request.entries.reset();
		done();
	};
	request.save(null, {
		success: () => {
			succeed();
			order?.fetch({ network: "order-detail" });
		},
		error: (_request: unknown, failure: Failure) => {
			request.isUnanswered ||= !isAnswer(failure);
			readOrder(order, () => {
				const isThere = rows.every((row) => row?.get("returned"));
				if (request.isUnanswered && isThere) succeed();
				else done(failure);
			});
		},
	});
}

/** Whether the shop has turned it down, so that it surely has nothing. */
function isAnswer(failure: Failure): boolean {
	const { status = 0 } = failure;
	return status >= 400 && status < 500 && isRefused(failure, [status]);
}

function readOrder(order: Order | undefined, done: () => void): void {
	if (order)
		order.fetch({ network: "order-detail", success: done, error: done });
	else done();
}
