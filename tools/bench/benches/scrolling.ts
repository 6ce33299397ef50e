import { SLOWDOWNS, Stage } from "../Stage";
import { measureWork, middleOf } from "../work";

declare global {
	interface Window {
		showList(name: string): void;
		countElements(): Promise<number>;
	}
}

interface Figures {
	/** The work of the main thread for a frame, in milliseconds. */
	median: number;
	worst: number;
	/** The greatest number of elements that the list has at the same time. */
	elements: number;
	/** How much the heap has grown, in megabytes. */
	memory: number;
}

const ROUNDS = 3;
const LIST = ".stage > *";

/**
 * Measures quick scrolling through 10,000 rows of two sizes, with group headers. The lists are
 * measured in turns, because the machine can be busier at one time than at another.
 */
export default async function measureLists(): Promise<void> {
	const ours = await show("ours");
	const theirs = await show("theirs");
	for (const rate of SLOWDOWNS) {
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
	await ours.close();
	await theirs.close();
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

/** Shows a list, and scrolls through it once, so that the browser has compiled its code. */
async function show(name: string): Promise<Stage> {
	const stage = await Stage.open("list");
	const { page } = stage;
	await page.goto(stage.address);
	await page.evaluate((list) => window.showList(list), name);
	await page.waitForTimeout(500);
	await stage.fling(LIST);
	return stage;
}

async function measure(stage: Stage, rate: number): Promise<Figures> {
	const before = await measureHeap(stage);
	await stage.slowDown(rate);
	const frames = await measureWork(stage, () => stage.fling(LIST));
	await stage.slowDown(1);
	return {
		median: middleOf(frames),
		worst: Math.max(...frames),
		elements: await stage.page.evaluate(() => window.countElements()),
		memory: (await measureHeap(stage)) - before,
	};
}

async function measureHeap({ devtools }: Stage): Promise<number> {
	await devtools.send("HeapProfiler.collectGarbage");
	const { usedSize } = await devtools.send("Runtime.getHeapUsage");
	return usedSize / 1e6;
}
