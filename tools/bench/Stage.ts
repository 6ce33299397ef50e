import { mkdir, writeFile } from "node:fs/promises";
import { fileURLToPath } from "node:url";
import { type Browser, type CDPSession, chromium, type Page } from "playwright";
import { build } from "vite";
import { Sandbox } from "../../sandbox/sandbox";
import { phone, returning } from "../../tests/support/phone";
import { buildApp } from "../buildApp";
import { findChromium } from "../chromium.mjs";
import { describeWork, measureWork } from "./work";

const root = fileURLToPath(new URL("../../", import.meta.url));

/** The factors by which the processor is slowed down: not at all, and as on a slow phone. */
export const SLOWDOWNS = [1, 4];

/** The parts of a quick scroll: the share of the distance, and its time in seconds. */
const FLING = [
	[0.95, 2.5],
	[0.04, 1.3],
	[0.01, 1.2],
] as const;

/** The middle of an element, and the distance and the direction in which it can scroll. */
interface Scroller {
	x: number;
	y: number;
	axis: "xDistance" | "yDistance";
	length: number;
}

let app: string | undefined;

/** A phone's browser that shows the app, or a page of `stages`. */
export class Stage {
	private constructor(
		public page: Page,
		public devtools: CDPSession,
		readonly address: string,
		private readonly browser: Browser,
		readonly shop: Sandbox,
	) {}

	/** Serves the built app, or with a name the script of that name in `stages`. */
	static async open(name?: string): Promise<Stage> {
		const webRoot = name ? await buildStage(name) : buildAppOnce();
		const shop = await new Sandbox({ port: 0, delayMs: 0, webRoot }).start();
		const browser = await chromium.launch({ executablePath: findChromium() });
		const context = await browser.newContext({
			...phone,
			deviceScaleFactor: 2,
		});
		// The tool that runs TypeScript adds calls of this function, also to functions that are sent
		// to the page.
		await context.addInitScript("globalThis.__name = (value) => value");
		const page = await context.newPage();
		const devtools = await context.newCDPSession(page);
		return new Stage(page, devtools, shop.address, browser, shop);
	}

	/**
	 * Opens the app at a path, for a customer who has used it before. `prepare` can fill the
	 * shop, and gives more records for the phone's storage.
	 */
	static async openApp(
		path = "",
		prepare?: (shop: Sandbox) => Promise<Record<string, string>>,
	): Promise<Stage> {
		const stage = await Stage.open();
		const { page } = stage;
		const more = await prepare?.(stage.shop);
		await page.addInitScript(
			(records) => {
				Object.assign(localStorage, records);
			},
			{ ...returning, ...more },
		);
		await page.goto(`${stage.address}/#${path}`);
		await page.locator("#boot-placeholder").waitFor({ state: "detached" });
		return stage;
	}

	/**
	 * Replaces the page with a new one. Its process is new, too, and has run no code yet. What
	 * the browser has stored stays.
	 */
	async replacePage(): Promise<void> {
		const context = this.page.context();
		const page = await context.newPage();
		await this.page.close();
		this.page = page;
		this.devtools = await context.newCDPSession(page);
	}

	/**
	 * Prints how long the main thread works for a frame while `act` runs, at all speeds. `act`
	 * runs once before, so that the browser has compiled its code, and must end where it began.
	 */
	async measure(name: string, act: () => Promise<unknown>): Promise<void> {
		await act();
		for (const rate of SLOWDOWNS) {
			await this.slowDown(rate);
			const frames = await measureWork(this, act);
			console.log(`${name}, processor ÷${rate}: ${describeWork(frames)}`);
		}
		await this.slowDown(1);
	}

	/** Flings an element to its end and back, sideways if it scrolls that way. */
	async fling(selector: string): Promise<void> {
		const box = await this.page.waitForFunction(findScroller, selector);
		const { x, y, axis, length } = (await box.jsonValue()) as Scroller;
		for (const direction of [-1, 1]) {
			for (const [part, seconds] of FLING) {
				await this.devtools.send("Input.synthesizeScrollGesture", {
					x,
					y,
					[axis]: direction * Math.ceil(length * part),
					speed: Math.ceil((length * part) / seconds),
					gestureSourceType: "mouse",
				});
			}
		}
	}

	/** Makes the processor this many times slower than it is. */
	async slowDown(rate: number): Promise<void> {
		await this.devtools.send("Emulation.setCPUThrottlingRate", { rate });
	}

	async close(): Promise<void> {
		await this.browser.close();
		await this.shop.stop();
	}
}

export function buildAppOnce(): string {
	app ??= buildApp("bench");
	return app;
}

/** Runs in the page, until the element is there and has something to scroll. */
function findScroller(selector: string): Scroller | undefined {
	const element = document.querySelector(selector);
	if (!element) return undefined;
	element.scrollIntoView({ block: "nearest" });
	const { left, top } = element.getBoundingClientRect();
	const { scrollWidth, scrollHeight, clientWidth, clientHeight } = element;
	const x = left + clientWidth / 2;
	const y = top + clientHeight / 2;
	const down = scrollHeight - clientHeight;
	const across = scrollWidth - clientWidth;
	if (down > 0) return { x, y, axis: "yDistance", length: down };
	if (across > 0) return { x, y, axis: "xDistance", length: across };
	return undefined;
}

async function buildStage(name: string): Promise<string> {
	const outDir = `${root}.cache/bench/${name}`;
	await build({
		root,
		logLevel: "warn",
		publicDir: false,
		build: {
			outDir,
			emptyOutDir: true,
			rolldownOptions: {
				input: `${root}tools/bench/stages/${name}.ts`,
				output: { entryFileNames: "app.js" },
			},
		},
	});
	await mkdir(outDir, { recursive: true });
	await writeFile(
		`${outDir}/index.html`,
		`<!doctype html><meta name="viewport" content="width=device-width">
<link rel="stylesheet" href="app.css"><body><script type="module" src="app.js"></script>`,
	);
	return outDir;
}
