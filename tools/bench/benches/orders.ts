/*
 * Places 300 orders for one customer in the sandbox shop, signs in through the dialog, and
 * measures a fling through the list of orders. Then, at each slowdown, it times the way from a tap
 * on the first order to its lines. Each timed run goes back to the list before it ends, because
 * the next run has to find a row to tap.
 */
import { addTo } from "../../../sandbox/carts/carts";
import { products } from "../../../sandbox/catalogue/products";
import { placeOrder } from "../../../sandbox/orders/placeOrder";
import type { Sandbox } from "../../../sandbox/sandbox";
import { SLOWDOWNS, Stage } from "../Stage";
import { middleOf } from "../work";

const GIULIA = "giulia.ferri@calvory.example";
const ORDERS = 300;
const LINES = 40;
const RUNS = 5;

/** Measures quick scrolling through 300 orders, and the opening of an order with 40 lines. */
export default async function measureOrders(): Promise<void> {
	const stage = await Stage.openApp("my-account/orders", async (shop) => {
		// The count starts at 1, so this places 299 orders of one line, and the large one below
		// makes 300.
		for (let count = 1; count < ORDERS; count++) order(shop, 1);
		// The runs tap the first row of the list, so the printed number of lines is right only if
		// the list puts this last order on top.
		order(shop, LINES);
		return {};
	});
	const { page } = stage;
	const [email, password] = await page
		.getByRole("dialog")
		.locator("input")
		.all();
	await email?.fill(GIULIA);
	await password?.fill("Girasole7");
	await password?.press("Enter");
	await page.locator(".orders-list-item .js-code").first().waitFor();
	await stage.measure(`list of ${ORDERS} orders, flung`, () =>
		stage.fling(".orders-list"),
	);
	for (const rate of SLOWDOWNS) {
		await stage.slowDown(rate);
		const times: number[] = [];
		for (let run = 0; run < RUNS; run++) times.push(await open(stage));
		console.log(
			`order of ${LINES} lines, processor ÷${rate}: ${middleOf(times).toFixed(0)} ms from the tap to its lines`,
		);
	}
	await stage.close();
}

function order(shop: Sandbox, lines: number): void {
	const cart = shop.carts.create("it", GIULIA);
	const goods = products.filter(({ isSoldOnline }) => isSoldOnline);
	// A product gives one line, with its first size. One without sizes is skipped and not
	// replaced, so an order can have fewer lines than asked for.
	for (const { sizes } of goods.slice(0, lines))
		if (sizes[0]) addTo(cart, sizes[0].sku, 1);
	placeOrder(shop, cart, "creditcard");
}

/** Measures until the lines are on the screen, not only in the document. */
async function open({ page }: Stage): Promise<number> {
	const time = await page.evaluate(async () => {
		const frame = () => new Promise(requestAnimationFrame);
		const row = document.querySelector<HTMLElement>(".orders-list-item");
		const { x = 0, y = 0 } = row?.getBoundingClientRect() ?? {};
		const start = performance.now();
		// Without bubbling, a listener on an element around the row wouldn't get the click.
		const place = { clientX: x + 50, clientY: y + 50, bubbles: true };
		row?.dispatchEvent(new MouseEvent("click", place));
		while (!document.querySelector(".order-entry .product-name")?.textContent)
			await frame();
		// The text is in the document now, and one more frame lets the browser draw it before the
		// clock stops.
		await frame();
		return performance.now() - start;
	});
	await page.waitForTimeout(800);
	await page.locator(".order-detail-page .left-side").tap();
	// If the old page were still in the document, the next run would find its product names and
	// stop the clock at once.
	await page.locator(".order-detail-page").waitFor({ state: "detached" });
	await page.waitForTimeout(600);
	return time;
}
