import context from "ambientbox";
import { cover } from "./covered";
import type { Callback, Handlers } from "./promises";

/**
 * Covers the app while something is sent, and uncovers it once. The answer goes to
 * `then`. After a failure `otherwise` is called, and the customer reads what went wrong.
 *
 *     sendCovered((handlers) => model.save(values, handlers), (answer) => …);
 *     sendCovered((_handlers, done) => cart.toggleCoupon(code, done));
 */
export function sendCovered<Answer = unknown>(
	send: (handlers: Handlers<Answer>, done: Callback<Answer>) => unknown,
	then: (answer: Answer) => void = () => {},
	otherwise: (error: unknown) => void = () => {},
): void {
	const { notificationCenter, pubsub } = context;
	const uncover = cover();
	const succeed = (answer: Answer) => {
		if (uncover()) then(answer);
	};
	const fail = (error: unknown) => {
		if (!uncover()) return;
		otherwise(error);
		pubsub.trigger("error", error);
	};
	// The error of an earlier try may still be on the screen.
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
		uncover();
		throw error;
	}
}
