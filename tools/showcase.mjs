import { mkdirSync } from "node:fs";
import { chromium } from "playwright";
import { createServer } from "vite";
import { findChromium } from "./chromium.mjs";

/*
 * Shows the controls of the app, all on one page or each alone:
 *
 *     npm run showcase                          serves the page until it is stopped
 *     npm run showcase -- pictures              takes a picture of the whole page
 *     npm run showcase -- pictures buttons ...  takes pictures of these controls
 */

const PAGE = "packages/paneworks/demo/index.html";
const PICTURES = ".cache/showcase";
const SCREENS = [
	{ width: 360, height: 740 },
	{ width: 390, height: 844 },
	{ width: 820, height: 1180 },
];

const [wish, ...names] = process.argv.slice(2);
const server = await createServer({
	cacheDir: ".cache/vite-showcase",
	logLevel: "warn",
	/* A library that is found late would make the page load again in the middle of a picture. */
	optimizeDeps: { entries: [PAGE, "{packages/*,app}/demo/*.ts"] },
	server: { host: "127.0.0.1", port: Number(process.env.PORT ?? 5180) },
});
await server.listen();
const address = new URL(PAGE, server.resolvedUrls.local[0]).href;

if (wish === "pictures") {
	await takePictures(names.length > 0 ? names : [""]);
	await server.close();
} else {
	console.log(address);
}

async function takePictures(demos) {
	mkdirSync(PICTURES, { recursive: true });
	const browser = await chromium.launch({ executablePath: findChromium() });
	for (const viewport of SCREENS) {
		const page = await browser.newPage({ viewport, hasTouch: true });
		page.on("console", (message) => {
			if (message.type() === "error") console.error(message.text());
		});
		for (const demo of demos) {
			const path = `${PICTURES}/${demo || "all"}-${viewport.width}.png`;
			await page.goto("about:blank");
			await page.goto(`${address}#${demo}`);
			await page.locator("body.ready").waitFor();
			await page.evaluate(() => document.fonts.ready);
			await page.screenshot({ path, fullPage: true, animations: "disabled" });
			console.log(path);
		}
		await page.close();
	}
	await browser.close();
}
