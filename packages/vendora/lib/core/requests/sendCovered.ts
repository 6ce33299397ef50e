import context from "ambientbox";

interface Handlers {
	success(record: unknown, answer: unknown): void;
	error(record: unknown, failure: unknown): void;
}

/**
 * Covers the app while a record is saved or read. What goes wrong, the customer hears;
 * the caller goes on with the answer.
 */
export function sendCovered(
	send: (handlers: Handlers) => unknown,
	goOn: (answer: unknown) => void = () => {},
): void {
	const { loadingScreen, pubsub } = context;
	loadingScreen?.show();
	send({
		success: (_record, answer) => {
			loadingScreen?.hide();
			goOn(answer);
		},
		error: (_record, failure) => {
			loadingScreen?.hide();
			pubsub.trigger("error", failure);
		},
	});
}
