import context from "ambientbox";
import type { Callback, Handlers } from "./promises";

/**
 * Covers the app while something is sent, and uncovers it once. The answer goes to
 * `then`; what goes wrong, the customer hears, after `otherwise`.
 *
 *     sendCovered((handlers) => model.save(values, handlers), (answer) => …);
 *     sendCovered((_handlers, done) => cart.toggleCoupon(code, done));
 */
export function sendCovered<Answer = unknown>(
	send: (handlers: Handlers<Answer>, done: Callback<Answer>) => unknown,
	then: (answer: Answer) => void = () => {},
	otherwise: (error: unknown) => void = () => {},
): void {
	const { loadingScreen, notificationCenter, pubsub } = context;
	let isUnderWay = true;
	const end = () => {
		const isFirst = isUnderWay;
		isUnderWay = false;
		if (isFirst) loadingScreen?.hide();
		return isFirst;
	};
	const succeed = (answer: Answer) => {
		if (end()) then(answer);
	};
	const fail = (error: unknown) => {
		if (!end()) return;
		otherwise(error);
		pubsub.trigger("error", error);
	};
	loadingScreen?.show();
	// What was wrong the last time may be right now.
	notificationCenter?.hide();
	try {
		send(
			{
				success: (_record, answer) => succeed(answer),
				error: (_record, failure) => fail(failure),
			},
			(error, answer) => (error ? fail(error) : succeed(answer as Answer)),
		);
	} catch (error) {
		end();
		throw error;
	}
}
