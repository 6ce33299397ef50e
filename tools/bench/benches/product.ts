import type { Page } from "playwright";
import { SLOWDOWNS, Stage } from "../Stage";
import { middleOf } from "../work";

const CARDS = ".products-page [data-product-code]";
const VISITS = 50;
/** After this time the page has closed, and the list takes taps again. */
const LEAVE_MS = 700;
/** The app keeps the pictures of closed pages for a minute, and their listeners with them. */
const REST_MS = 62_000;

/** The times from the tap on, in milliseconds. */
interface Arrival {
	/** When the page has its text, its price and its picture. */
	content: number;
	/** The number of frames until then. */
	frames: number;
	/** When the page has moved in. */
	end: number;
}

/** Measures how soon the page of a tapped product shows, and the memory that closed pages still use. */
export default async function measureProduct(): Promise<void> {
	const stage = await Stage.openApp();
	const { page } = stage;
	const queries = countQueries(page);
	await page.goto(`${stage.address}/#categories/101`);
	await page.reload();
	await page.locator(CARDS).first().waitFor();
	await visit(page, 0);
	for (const rate of SLOWDOWNS) {
		await stage.slowDown(rate);
		const arrivals: Arrival[] = [];
		for (let card = 0; card < 5; card++) arrivals.push(await visit(page, card));
		const middle = (name: keyof Arrival) =>
			middleOf(arrivals.map((arrival) => arrival[name])).toFixed(0);
		console.log(
			`product, processor ÷${rate}: text, price and picture after ${middle("content")} ms, in frame ${middle("frames")}, moved in after ${middle("end")} ms`,
		);
	}
	await stage.slowDown(1);
	const before = await countLeftovers(stage);
	const followed = queries();
	for (let card = 0; card < VISITS; card++) await visit(page, card);
	await page.waitForTimeout(REST_MS);
	const after = await countLeftovers(stage);
	console.log(
		`${VISITS} products leave behind: elements ${after.elements - before.elements}, listeners ${Math.max(after.listeners - before.listeners, 0)}, live queries ${queries() - followed}`,
	);
	await stage.close();
}

async function visit(page: Page, card: number): Promise<Arrival> {
	const arrival = await page.evaluate(openCard, { selector: CARDS, card });
	await page.locator(".product-page .left-side").click();
	await page.waitForTimeout(LEAVE_MS);
	return arrival;
}

/** Runs in the page: taps a card that is in view, and looks at every frame from then on. */
function openCard({ selector, card }: { selector: string; card: number }) {
	const cards = [...document.querySelectorAll<HTMLElement>(selector)].filter(
		(element) => {
			const { top, bottom } = element.getBoundingClientRect();
			return top > 0 && bottom < innerHeight;
		},
	);
	const start = performance.now();
	cards[card % cards.length]?.querySelector("figure")?.click();
	return new Promise<Arrival>((resolve) => {
		let filled: Omit<Arrival, "end"> | undefined;
		let frames = 0;
		const look = () => {
			const time = performance.now() - start;
			const page = document.querySelector(".product-page");
			const has = (part: string) => Boolean(page?.querySelector(part));
			const isFilled =
				has(".product-title:not(:empty)") &&
				has(".selling-price:not(:empty)") &&
				has(".photos > .loaded");
			if (isFilled) filled ??= { content: time, frames };
			if (filled && page && page.getBoundingClientRect().x < 1)
				resolve({ ...filled, end: time });
			else next();
		};
		/** Looks when a frame is complete, after the page has drawn into it. */
		const next = () =>
			requestAnimationFrame(() => {
				frames++;
				setTimeout(look);
			});
		next();
	});
}

async function countLeftovers({ page, devtools }: Stage) {
	await devtools.send("HeapProfiler.collectGarbage");
	await devtools.send("Performance.enable");
	const { metrics } = await devtools.send("Performance.getMetrics");
	const listeners =
		metrics.find(({ name }) => name === "JSEventListeners")?.value ?? 0;
	return { elements: await page.locator("*").count(), listeners };
}

/** Counts the queries that the app follows in the live database. It sends "q" to begin, and "n" to end. */
function countQueries(page: Page): () => number {
	let count = 0;
	page.on("websocket", (socket) =>
		socket.on("framesent", ({ payload }) => {
			for (const [, action] of `${payload}`.matchAll(/"a":"([qn])"/g))
				count += action === "q" ? 1 : -1;
		}),
	);
	return () => count;
}
