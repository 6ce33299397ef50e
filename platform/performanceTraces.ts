import { plugin } from "./bridge";

/** Measures how long named steps and requests take. */
export interface PerformanceTraces {
	startTrace(name: string, ...rest: unknown[]): void;
	stopTrace(name: string, ...rest: unknown[]): void;
	startTraceHTTP(
		url: string,
		method: string,
		payloadSize: number,
		started: (traceId: unknown) => void,
	): void;
	stopTraceHTTP(
		traceId: unknown,
		status: number,
		contentType: string,
		payloadSize: number,
	): void;
}

declare module "./bridge" {
	interface Plugins {
		performanceTraces: Partial<PerformanceTraces>;
	}
}

/** Calls the callback at once, without a trace. */
function traceNothing(...args: unknown[]): void {
	const started = args.find((arg) => typeof arg === "function");
	started?.();
}

const nothing: PerformanceTraces = {
	startTrace: traceNothing,
	stopTrace: traceNothing,
	startTraceHTTP: traceNothing,
	stopTraceHTTP: traceNothing,
};

/** The plugin when it can trace requests; otherwise one that traces nothing. */
export function getPerformanceTraces(): PerformanceTraces {
	const traces = plugin("performanceTraces");
	return isComplete(traces) ? traces : nothing;
}

/** Also a plugin that can't trace requests may have named traces. */
export function getNamedTraces():
	| Pick<PerformanceTraces, "startTrace" | "stopTrace">
	| undefined {
	const traces = plugin("performanceTraces");
	if (!traces?.startTrace || !traces.stopTrace) return undefined;
	return traces as PerformanceTraces;
}

function isComplete(
	traces: Partial<PerformanceTraces> | undefined,
): traces is PerformanceTraces {
	return Boolean(traces?.startTraceHTTP && traces.stopTraceHTTP);
}
