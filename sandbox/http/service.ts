import type { Call } from "./call";
import { Refusal } from "./failure";

type Params = Record<string, string>;

/** The names in "GET /orders/:order/entries/:entry": "order" | "entry". */
export type NamesIn<Path> = Path extends `${infer Part}/${infer Rest}`
	? NamesIn<Part> | NamesIn<Rest>
	: Path extends `:${infer Name}`
		? Name
		: never;

/** Returns the answer, which is sent as JSON, or throws a failure. */
type Answer<Names extends string = string> = (
	call: Call,
	params: Record<Names, string>,
) => unknown;

/** The endpoints below one path. */
export class Service {
	#endpoints: { parts: string[]; answer: Answer }[] = [];

	constructor(readonly path: string) {}

	/** Adds an endpoint such as "GET /orders/:code". ":code" matches any one part of a path. */
	on<Endpoint extends string>(
		endpoint: Endpoint,
		answer: Answer<NamesIn<Endpoint>>,
	): void {
		this.#endpoints.push({ parts: endpoint.split(/ ?\//), answer });
	}

	answer(call: Call): unknown {
		const path = call.path.slice(this.path.length);
		const parts = [call.method, ...path.split("/").slice(1)];
		const [found] = this.#endpoints
			.flatMap(({ parts: pattern, answer }) => {
				const params = match(pattern, parts);
				return params ? { answer, params } : [];
			})
			.sort((a, b) => sizeOf(a.params) - sizeOf(b.params));
		if (!found)
			throw new Refusal(404, {
				type: "UnknownResourceError",
				reason: "unknown",
				message: `There is no endpoint ${call.method} ${call.path}`,
				subject: call.path,
			});
		this.authorize(call);
		return found.answer(call, found.params);
	}

	/** The header `cache-control` for reads at a path. */
	cachingOf(_path: string): string | undefined {
		return undefined;
	}

	/** Throws when the caller may not use the service. */
	protected authorize(_call: Call): void {}
}

function match(pattern: string[], parts: string[]): Params | undefined {
	if (pattern.length !== parts.length) return undefined;
	const params: Params = {};
	for (const [index, name] of pattern.entries()) {
		const part = parts[index] ?? "";
		if (name.startsWith(":") && part) params[name.slice(1)] = decode(part);
		else if (name !== part) return undefined;
	}
	return params;
}

function decode(part: string): string {
	try {
		return decodeURIComponent(part);
	} catch {
		throw new Refusal(400, {
			type: "UnreadablePathError",
			reason: "invalid",
			message: `The path has a part that can't be decoded: ${part}`,
			subject: "path",
		});
	}
}

function sizeOf(params: Params): number {
	return Object.keys(params).length;
}
