import { Stage } from "./Stage";
import { measureWork, middleOf } from "./work";

declare global {
	interface Window {
		showList(name: string): void;
		measureList(): number;
		countElements(): Promise<number>;
	}
}

interface Figures {
	/** The work of the main thread for a frame, in milliseconds. */
	median: number;
	worst: number;
	/** The most elements that the list has at a time. */
	elements: number;
	/** What the heap gained, in megabytes. */
	memory: number;
}

interface List {
	stage: Stage;
	/** How far it scrolls. */
	length: number;
}

const ROUNDS = 3;
/** A fling: how much of the way it goes, and at how many pixels a second. */
const FLING = [
	[0.95, 400_000],
	[0.04, 30_000],
	[0.01, 8_000],
] as const;

/**
 * 10,000 rows of two sizes with group headers, flung from end to end and back. The
 * lists take turns, as the machine may be busier at one time than at another.
 */
export async function benchScrolling(): Promise<void> {
	const ours = await show("ours");
	const theirs = await show("theirs");
	for (const rate of [1, 4]) {
		const rounds: [ours: Figures, theirs: Figures][] = [];
		for (let round = 0; round < ROUNDS; round++) {
			rounds.push([await measure(ours, rate), await measure(theirs, rate)]);
		}
		console.log(`list of 10,000 rows, processor ÷${rate}:`);
		const own = print(
			"ours",
			rounds.map(([figures]) => figures),
		);
		const other = print(
			"@tanstack/virtual-core",
			rounds.map(([, figures]) => figures),
		);
		const ratio = (name: keyof Figures) => (other[name] / own[name]).toFixed(2);
		console.log(
			`  theirs to ours: median ${ratio("median")}, worst ${ratio("worst")}, elements ${ratio("elements")}`,
		);
	}
	await ours.stage.close();
	await theirs.stage.close();
}

function print(name: string, rounds: Figures[]): Figures {
	const middle = (figure: keyof Figures) =>
		middleOf(rounds.map((figures) => figures[figure]));
	const figures = {
		median: middle("median"),
		worst: middle("worst"),
		elements: middle("elements"),
		memory: middle("memory"),
	};
	const { median, worst, elements, memory } = figures;
	console.log(
		`  ${name}: median ${median.toFixed(2)} ms, worst ${worst.toFixed(1)} ms a frame, ${elements} elements, memory ${memory.toFixed(1)} MB`,
	);
	return figures;
}

/** Shows a list, and flings it once so that all its code has run. */
async function show(name: string): Promise<List> {
	const stage = await Stage.open("list");
	const { page } = stage;
	await page.goto(stage.address);
	await page.evaluate((list) => window.showList(list), name);
	await page.waitForTimeout(500);
	const list = {
		stage,
		length: await page.evaluate(() => window.measureList()),
	};
	await fling(list);
	return list;
}

async function measure(list: List, rate: number): Promise<Figures> {
	const { stage } = list;
	const { page } = stage;
	const before = await measureHeap(stage);
	await stage.slowDown(rate);
	const frames = await measureWork(stage, () => fling(list));
	await stage.slowDown(1);
	return {
		median: middleOf(frames),
		worst: Math.max(...frames),
		elements: await page.evaluate(() => window.countElements()),
		memory: (await measureHeap(stage)) - before,
	};
}

async function fling({ stage, length }: List): Promise<void> {
	for (const direction of [-1, 1]) {
		for (const [part, speed] of FLING) {
			await stage.devtools.send("Input.synthesizeScrollGesture", {
				x: 190,
				y: 600,
				yDistance: direction * Math.ceil(length * part),
				speed,
				gestureSourceType: "mouse",
			});
		}
	}
}

async function measureHeap({ devtools }: Stage): Promise<number> {
	await devtools.send("HeapProfiler.collectGarbage");
	const { usedSize } = await devtools.send("Runtime.getHeapUsage");
	return usedSize / 1e6;
}
