import { mkdir, writeFile } from "node:fs/promises";
import { fileURLToPath } from "node:url";
import { type Browser, type CDPSession, chromium, type Page } from "playwright";
import { build } from "vite";
import { Sandbox } from "../../sandbox/sandbox";
import { findChromium } from "../chromium.mjs";

const root = fileURLToPath(new URL("../../", import.meta.url));

/** A phone's browser that shows a page of ours, at the speed that is asked for. */
export class Stage {
	private constructor(
		readonly page: Page,
		readonly devtools: CDPSession,
		readonly address: string,
		private readonly browser: Browser,
		private readonly shop: Sandbox,
	) {}

	/** Shows the built app, or with a name the script of that name in `stages`. */
	static async open(name?: string): Promise<Stage> {
		const webRoot = name ? await buildStage(name) : `${root}dist`;
		const shop = await new Sandbox({ port: 0, delayMs: 0, webRoot }).start();
		const browser = await chromium.launch({ executablePath: findChromium() });
		const page = await browser.newPage({
			viewport: { width: 390, height: 844 },
			deviceScaleFactor: 2,
			hasTouch: true,
			isMobile: true,
		});
		// The runner of these tools marks functions with it, also those sent to the page.
		await page.addInitScript("globalThis.__name = (value) => value");
		const devtools = await page.context().newCDPSession(page);
		return new Stage(page, devtools, shop.address, browser, shop);
	}

	/** How many times slower than this machine the processor is. */
	async slowDown(rate: number): Promise<void> {
		await this.devtools.send("Emulation.setCPUThrottlingRate", { rate });
	}

	async close(): Promise<void> {
		await this.browser.close();
		await this.shop.stop();
	}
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
