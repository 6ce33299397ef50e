import { getNamedTraces } from "platform/performanceTraces";

declare global {
	/** Times that the script of `index.html` notes while it loads the app. */
	interface Window {
		__start?: number;
		__DOMContentLoaded?: number;
		__bridgeLoad?: number;
		__bundleLoad?: number;
		__deviceReady?: number;
		__nativeLog?: Pick<Console, "log" | "warn" | "error">;
	}
}

/** One step of the app's work, timed in milliseconds. */
interface StepRecord {
	title: string;
	/** When the step was first marked. */
	measure: number;
	duration: number;
	durationFromStart: number;
	index: number;
	/** Whether the plugin traces the step, too. */
	firebase: boolean;
}

type PrintedStep = Omit<StepRecord, "measure" | "index">;

interface Timings {
	start: number;
	DOMLoad?: number;
	bridgeLoad?: number;
	bundleLoad?: number;
	deviceReady?: number;
	[label: string]: StepRecord | number | undefined;
}

/** The time that one character of a bar stands for. */
const BAR_MS = 100;

const db: Timings = Object.assign(Object.create(null), {
	start: window.__start ?? Date.now(),
	DOMLoad: window.__DOMContentLoaded,
	bridgeLoad: window.__bridgeLoad,
	bundleLoad: window.__bundleLoad,
	deviceReady: window.__deviceReady,
});
const history: StepRecord[] = [];
let lastMark = db.start;

/**
 * Times the steps of the start and of the first loads. The first call with a label begins
 * its step, the next one ends it:
 *
 *     const end = Performance.measure("fetch stores");
 *     fetchStores(end);
 */
export default class Performance {
	static readonly db = db;
	static readonly history = history;

	/** Begins or ends a step, and gives the function that ends it. */
	static measure(label: string, traced = true): () => void {
		const now = Date.now();
		const step = history.find(({ title }) => title === label);
		if (step) {
			step.duration = now - step.measure;
			step.durationFromStart = now - db.start;
		} else {
			const first: StepRecord = {
				title: label,
				measure: now,
				duration: now - lastMark,
				durationFromStart: now - db.start,
				index: history.length,
				firebase: traced,
			};
			history.push(first);
			db[label] = first;
		}
		if (traced) Performance.#trace(label, step ? "stopTrace" : "startTrace");
		lastMark = now;
		return () => {
			Performance.measure(label, traced);
		};
	}

	/** Times a step that the plugin doesn't trace. */
	static debugMeasure(label: string): () => void {
		return Performance.measure(label, false);
	}

	/**
	 * Writes all steps to the native log: first those that `index.html` has timed, unless
	 * `withStartup` is false.
	 */
	static print(withStartup = true): void {
		db.bundleLoad ??= window.__bundleLoad;
		if (withStartup) {
			for (const step of startupSteps()) Performance.printPerformance(step);
		}
		for (const step of history) Performance.printPerformance(step);
	}

	static printPerformance(
		step: PrintedStep,
		level: "log" | "warn" | "error" = "log",
	): void {
		const { title, duration, durationFromStart, firebase } = step;
		const bar = Performance.loadingBar(durationFromStart, duration);
		const debug = firebase ? "" : " DEBUG";
		window.__nativeLog?.[level](`${bar}> ${title} (${duration}ms)${debug}`);
	}

	/** Blanks up to the beginning of the step, then "=" up to its end. */
	static loadingBar(durationFromStart: number, duration: number): string {
		const whole = Math.max(0, Math.floor(durationFromStart / BAR_MS));
		const before = Math.floor((durationFromStart - duration) / BAR_MS);
		return "".padEnd(Math.min(Math.max(before, 0), whole)).padEnd(whole, "=");
	}

	/** Calls the plugin a moment later, so that timing costs next to nothing. */
	static #trace(label: string, operation: "startTrace" | "stopTrace"): void {
		setTimeout(() => getNamedTraces()?.[operation](label));
	}
}

function startupSteps(): PrintedStep[] {
	const { DOMLoad = 0, bridgeLoad = 0, bundleLoad = 0 } = db;
	const [first] = history;
	const startup = first ? first.durationFromStart - first.duration : bundleLoad;
	const step = (
		title: string,
		duration: number,
		durationFromStart: number,
	) => ({
		title,
		duration,
		durationFromStart,
		firebase: true,
	});
	return [
		step("STARTUP", startup, startup),
		step("load DOM Content", DOMLoad, DOMLoad),
		step("load Bridge", bridgeLoad, bridgeLoad),
		step("load Bundle", bundleLoad - bridgeLoad, bundleLoad),
	];
}
