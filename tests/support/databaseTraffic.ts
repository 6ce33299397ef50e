/** The connections to the live database that still wait for a message of the shop. */
const waiting = new Set<CountingSocket>();

/** Whether the live database still has to answer something. */
export const isAnswerDue = () => waiting.size > 0;

/** Follows all connections that open from now on. The client must load after this. */
export function followDatabase(): void {
	window.WebSocket = CountingSocket;
}

class CountingSocket extends WebSocket {
	/** The numbers of the requests without an answer. */
	#asked = new Set<string | undefined>();

	constructor(...args: ConstructorParameters<typeof WebSocket>) {
		super(...args);
		// The shop sends the first message.
		waiting.add(this);
		this.addEventListener("message", ({ data }) => {
			this.#asked.delete(readNumber(data));
			if (this.#asked.size === 0) waiting.delete(this);
		});
		this.addEventListener("close", () => waiting.delete(this));
	}

	override send(data: string): void {
		const number = readNumber(data);
		if (number) {
			this.#asked.add(number);
			waiting.add(this);
		}
		super.send(data);
	}
}

/** A request and its answer have the same number. Other messages have none. */
function readNumber(data: string): string | undefined {
	return /^\{"t":"d","d":\{"r":(\d+)/.exec(data)?.[1];
}
