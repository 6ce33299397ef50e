import { setTimeout as wait } from "node:timers/promises";
import type { Call } from "./call";
import { Drop } from "./exchange";
import { Failure } from "./failure";

/** What befalls a request instead of its normal answer. */
export interface Mishap {
	/** The request: its method and the end of its path. Any one by default. */
	method?: string;
	path?: string;
	/** How many requests it befalls, 1 by default. */
	times?: number;

	/** The answer takes so long. */
	delayMs?: number;
	/** The answer has this status and body. A text needn't be JSON. */
	status?: number;
	body?: unknown;
	/** The connection breaks off before anything is done. */
	drop?: boolean;
	/** What was asked is done, then the connection breaks off. */
	loseAnswer?: boolean;
}

export class Mishaps {
	#planned: Mishap[] = [];

	constructor(private readonly usualDelayMs: number) {}

	/** Throws at once when the answer that it plans is impossible. */
	add(mishap: Mishap): void {
		answerOf(mishap);
		this.#planned.push({ times: 1, ...mishap });
	}

	clear(): void {
		this.#planned = [];
	}

	/** Gives the answer after the time that it takes, or throws what goes wrong. */
	async befall(call: Call, answer: () => unknown): Promise<unknown> {
		const mishap = this.#take(call) ?? {};
		await wait(mishap.delayMs ?? this.usualDelayMs);
		if (mishap.drop) throw new Drop();
		const planned = answerOf(mishap);
		if (planned) throw planned;
		const given = await answer();
		if (mishap.loseAnswer) throw new Drop();
		return given;
	}

	#take({ method, path }: Call): Mishap | undefined {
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

function answerOf({ status, body }: Mishap): Failure | undefined {
	if (status === undefined && body === undefined) return undefined;
	return new Failure(status ?? 200, body);
}
