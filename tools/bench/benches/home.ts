import { Stage } from "../Stage";

/** Measures how smoothly the home page scrolls, and a row of products on it. */
export default async function measureHome(): Promise<void> {
	const stage = await Stage.openApp("home");
	await stage.page.locator(".banner-newsletter").waitFor({ state: "attached" });
	await stage.measure("home, flung", () =>
		stage.fling(".home-page .content-page"),
	);
	await stage.measure("a row of products, flung", () =>
		stage.fling(".banner-product-horizontal-list .container"),
	);
	await stage.close();
}
