import { setTimeout as wait } from "node:timers/promises";
import type { Call } from "./call";
import { Drop, textOf } from "./exchange";
import { Failure } from "./failure";

/** Something that goes wrong with a request. */
export interface Mishap {
	/** The request: its method and the end of its path. Any one by default. */
	method?: string;
	path?: string;
	/** How many requests it happens to, 1 by default. */
	times?: number;

	/** How long the answer takes, unless all mishaps end before. */
	delayMs?: number;
	/** The answer has this status and body. A text needn't be JSON. */
	status?: number;
	body?: unknown;
	/** The connection breaks off before anything is done. */
	drop?: boolean;
	/** The shop does what the request asks. Then the connection breaks off, without an answer. */
	loseAnswer?: boolean;
	/** The shop does what the request asks, but answers with this status and body. */
	answer?: { status?: number; body?: unknown };
	/**
	 * The client first gets status 504, or the `status` or `drop` given here. The shop does what the
	 * request asks only after this time.
	 */
	actAfterMs?: number;
	/**
	 * The shop does what the request asks twice, and sends only the second answer. Browsers and
	 * proxies silently send a request again, also a POST, when its connection breaks before the first
	 * byte of the answer.
	 */
	arriveTwice?: boolean;
	/** Only half of the answer is sent, but it looks complete to the browser. */
	cutAnswer?: boolean;
	/**
	 * A read gets the same answer as the last read with the same address, whatever has changed since.
	 */
	lagBehind?: boolean;
	/**
	 * An error is sent without the header `access-control-allow-origin`, so a page of another origin
	 * sees status 0 in place of the error.
	 */
	hideError?: boolean;
}

type Act = () => unknown;

export class Mishaps {
	#planned: Mishap[] = [];
	/** Ends the waits of late answers. */
	#end = new AbortController();
	/** The last answer to each read. */
	#lastAnswers = new Map<string, string>();

	constructor(private readonly usualDelayMs: number) {}

	/** Plans a mishap. Throws at once when its status is impossible. */
	add(mishap: Mishap): void {
		answerOf(mishap);
		answerOf(mishap.answer ?? {});
		this.#planned.push({ times: 1, ...mishap });
	}

	/** Forgets what is planned. Late answers come at once. */
	clear(): void {
		this.#planned = [];
		this.#end.abort();
		this.#end = new AbortController();
	}

	/**
	 * Waits as long as the answer takes, and then returns the answer, or throws what goes wrong.
	 * `act` does what was asked, `sendAgain` handles the same request a second time.
	 */
	async handle(call: Call, act: Act, sendAgain: Act): Promise<unknown> {
		const mishap = this.#takePlanned(call) ?? {};
		const { signal } = this.#end;
		const delayMs = mishap.delayMs ?? this.usualDelayMs;
		await wait(delayMs, undefined, { signal }).catch(() => {});
		try {
			return await this.#answer(call, mishap, act, sendAgain);
		} catch (error) {
			if (error instanceof Failure) error.isHidden = mishap.hideError ?? false;
			throw error;
		}
	}

	async #answer(
		call: Call,
		mishap: Mishap,
		act: Act,
		sendAgain: Act,
	): Promise<unknown> {
		if (mishap.actAfterMs !== undefined)
			setTimeout(actWithoutAnswer, mishap.actAfterMs, act);
		if (mishap.drop) throw new Drop();
		const planned = answerOf(mishap);
		if (planned) throw planned;
		if (mishap.arriveTwice) {
			await actWithoutAnswer(act);
			return sendAgain();
		}
		const given = await this.#read(call, mishap, act);
		if (mishap.loseAnswer) throw new Drop();
		const other = answerOf(mishap.answer ?? {});
		if (other) throw other;
		if (!mishap.cutAnswer) return given;
		const text = textOf(given);
		return text.slice(0, text.length / 2);
	}

	/** Remembers each answer to a read as a text, because its records can change later. */
	async #read(call: Call, { lagBehind }: Mishap, act: Act): Promise<unknown> {
		if (call.method !== "GET") return act();
		const { access_token, _, ...query } = call.query;
		const key = call.path + JSON.stringify(query);
		const last = this.#lastAnswers.get(key);
		if (lagBehind && last !== undefined) return last;
		const text = textOf(await act());
		this.#lastAnswers.set(key, text);
		return text;
	}

	#takePlanned({ method, path }: Call): Mishap | undefined {
		const mishap = this.#planned.find(
			(planned) =>
				(planned.method ?? method) === method &&
				path.endsWith(planned.path ?? ""),
		);
		if (!mishap) return undefined;
		mishap.times = (mishap.times ?? 1) - 1;
		this.#planned = this.#planned.filter(({ times }) => times !== 0);
		return mishap;
	}
}

function answerOf({ status, body, actAfterMs }: Mishap): Failure | undefined {
	if (status === undefined && body === undefined && actAfterMs === undefined)
		return undefined;
	return new Failure(status ?? (actAfterMs === undefined ? 200 : 504), body);
}

/** Does what was asked, but drops the answer. */
async function actWithoutAnswer(act: Act): Promise<void> {
	try {
		await act();
	} catch (error) {
		if (!(error instanceof Failure)) console.error(error);
	}
}
