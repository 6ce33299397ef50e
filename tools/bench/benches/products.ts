import { SLOWDOWNS, Stage } from "../Stage";
import { FRAME_MS, measureWork, middleOf } from "../work";

declare global {
	interface Window {
		showGrid(name: string): Promise<void>;
		glide(rows: number, rowHeight: number): Promise<void>;
	}
}

const ROUNDS = 5;
const ROWS = 40;
const ROW_PX = 370;

/**
 * Compares the app's grid of 300 products with the same cards in a list made with a library.
 * Both create a row of new cards in every frame. They are measured in turns. The round in which
 * the machine had the least other work counts.
 */
export default async function measureProducts(): Promise<void> {
	const grids = { ours: await show("ours"), theirs: await show("theirs") };
	for (const rate of SLOWDOWNS) {
		const best: Record<string, number[]> = {};
		for (let round = 0; round < ROUNDS; round++) {
			for (const [name, stage] of Object.entries(grids)) {
				const frames = await measure(stage, rate);
				const last = best[name];
				if (!last || sum(frames) < sum(last)) best[name] = frames;
			}
		}
		for (const [name, frames] of Object.entries(best))
			console.log(
				`grid of products, ${name}, processor ÷${rate}: ${describe(frames)}`,
			);
	}
	for (const stage of Object.values(grids)) await stage.close();
}

async function show(name: string): Promise<Stage> {
	const stage = await Stage.open("grid");
	await stage.page.goto(stage.address);
	await stage.page.evaluate((grid) => window.showGrid(grid), name);
	await glide(stage);
	return stage;
}

async function measure(stage: Stage, rate: number): Promise<number[]> {
	await stage.slowDown(rate);
	const frames = await measureWork(stage, () => glide(stage));
	await stage.slowDown(1);
	return frames;
}

function glide({ page }: Stage): Promise<void> {
	return page.evaluate(([rows, px]) => window.glide(rows, px), [
		ROWS,
		ROW_PX,
	] as const);
}

function describe(frames: number[]): string {
	const mean = sum(frames) / frames.length;
	const late = frames.filter((time) => time > FRAME_MS).length;
	return `mean ${mean.toFixed(2)} ms, median ${middleOf(frames).toFixed(2)} ms a frame, ${late} of ${frames.length} over ${FRAME_MS} ms`;
}

function sum(values: number[]): number {
	return values.reduce((total, value) => total + value, 0);
}
