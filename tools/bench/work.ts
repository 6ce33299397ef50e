import type { Browser } from "playwright";
import type { Stage } from "./Stage";

interface TraceEvent {
	name: string;
	ph: string;
	pid: number;
	tid: number;
	ts: number;
	dur: number;
	/** The time of the processor that the task has used, in microseconds. */
	tdur?: number;
	args: { name?: string };
}

/** The time for a frame when there are 60 frames in a second. */
export const FRAME_MS = 16.7;

/**
 * Measures how long the page's main thread worked for each frame during `act`, in milliseconds
 * of the processor. Other work of the machine changes this little.
 */
export async function measureWork(
	{ page }: Stage,
	act: () => Promise<unknown>,
): Promise<number[]> {
	const browser = page.context().browser() as Browser;
	const categories = ["toplevel", "devtools.timeline"];
	await browser.startTracing(page, { categories });
	await act();
	const trace = JSON.parse((await browser.stopTracing()).toString());
	return sumFrames(trace.traceEvents);
}

export function describeWork(frames: number[]): string {
	const late = frames.filter((time) => time > FRAME_MS).length;
	return `median ${middleOf(frames).toFixed(2)} ms, worst ${Math.max(...frames).toFixed(1)} ms a frame, ${late} of ${frames.length} over ${FRAME_MS} ms`;
}

export function middleOf(values: number[]): number {
	const sorted = [...values].sort((a, b) => a - b);
	return sorted[Math.floor(sorted.length / 2)] ?? 0;
}

/** Adds up the tasks of the main thread between the ends of two frames. */
function sumFrames(events: TraceEvent[]): number[] {
	const thread = findMainThread(events);
	const own = events
		.filter(
			({ pid, tid, ph }) => isSameThread(thread, { pid, tid }) && ph === "X",
		)
		.sort((a, b) => a.ts - b.ts || b.dur - a.dur);
	const frameEnds = own.filter(isFrameEnd).map(({ ts }) => ts);
	const sums = new Array<number>(frameEnds.length).fill(0);
	let taskEnd = 0;
	let frame = 0;
	for (const { name, ts, dur, tdur = 0 } of own) {
		if (!name.endsWith("RunTask") || ts < taskEnd) continue;
		taskEnd = ts + dur;
		while ((frameEnds[frame] ?? Number.POSITIVE_INFINITY) < ts) frame++;
		if (frame < sums.length) sums[frame] = (sums[frame] ?? 0) + tdur / 1000;
	}
	return sums.filter((sum) => sum > 0);
}

type Thread = Pick<TraceEvent, "pid" | "tid">;

/**
 * Finds the main thread of the visible page. When there are several pages, it is the one that
 * paints most.
 */
function findMainThread(events: TraceEvent[]): Thread | undefined {
	const paints = events.filter(isFrameEnd);
	const count = (thread: Thread) =>
		paints.filter((event) => isSameThread(thread, event)).length;
	return events
		.filter(
			({ name, args }) =>
				name === "thread_name" && args.name === "CrRendererMain",
		)
		.sort((a, b) => count(b) - count(a))[0];
}

function isFrameEnd({ name }: TraceEvent): boolean {
	return name === "Layerize";
}

function isSameThread(
	thread: Thread | undefined,
	{ pid, tid }: Thread,
): boolean {
	return thread?.pid === pid && thread.tid === tid;
}
