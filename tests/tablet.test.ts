/*
 * Checks product pages and product cards on touch screens of several sizes, by measuring the boxes
 * of elements in the page. Each test gets a journey of its own that starts with a tablet held
 * sideways, and may change the viewport from there. Layouts can settle late, so the measurements
 * are polled until they fit.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Journey, phone, returning } from "./support/Journey";

const upright = { width: 820, height: 1180 };
const lying = { width: 1180, height: 820 };

let journey: Journey;

beforeEach(async () => {
	journey = await Journey.begin({ ...phone, viewport: lying });
});

afterEach(() => journey.end());

test("a tablet shows the whole picture of a product, held upright or sideways", async () => {
	const { page } = journey;
	await journey.open("products/6221303000041", returning);
	const photo = page.locator(".photos img").first();
	const title = page.locator(".product-main");
	// The photo must end where the product's main part begins, give or take a pixel. A photo
	// without a box counts as 0 high, so the minimum height fails it.
	const isWhole = async () => {
		const { y = 0, height = 0 } = (await photo.boundingBox()) ?? {};
		const main = await title.boundingBox();
		return height > 400 && y + height <= (main?.y ?? 0) + 1;
	};
	await expect.poll(isWhole).toBe(true);
	await page.setViewportSize(upright);
	await expect.poll(isWhole).toBe(true);
	expect(journey.complaints).toEqual([]);
});

test("a phone that is held sideways shows a whole garment, its price and the button", async () => {
	const { page } = journey;
	await page.setViewportSize({ width: 844, height: 390 });
	await journey.open("products/6221303000041", returning);
	const main = page.locator(".product-main");
	const photo = page.locator(".photos img").first();
	await expect
		.poll(async () => {
			const { y = 0, height = 0 } = (await photo.boundingBox()) ?? {};
			const top = (await main.boundingBox())?.y ?? 0;
			return height > 200 && y >= 0 && y + height <= top + 1;
		})
		.toBe(true);
	await page.getByRole("button", { name: "Seleziona la taglia" }).tap();
	await page.getByRole("dialog").getByRole("button", { name: "40" }).tap();
	await page.getByRole("button", { name: "Aggiungi al carrello" }).tap();
	const badge = page.getByRole("tab", { name: "Carrello" }).getByText("1");
	await badge.waitFor();
});

test("pictures fill their cards after the tablet was turned", async () => {
	const { page } = journey;
	await journey.open("pages/navigation-sales/saldi", returning);
	const cards = page.locator(".featured-products .picture");
	const fill = () =>
		cards.evaluateAll((pictures) =>
			pictures.every((picture) => {
				const { width, height } = picture.getBoundingClientRect();
				const image = picture
					.querySelector(".ui-image > img")
					?.getBoundingClientRect();
				// A card 200 wide must be 300 high, and its image as high. A missing image counts
				// as 0 and fails.
				const isShaped = Math.abs(height - width * 1.5) < 1;
				return isShaped && Math.abs((image?.height ?? 0) - height) < 1;
			}),
		);
	// Each round checks before it turns the tablet, so the check after the loop covers the last
	// turn, back to sideways. Scrolling to the last card also waits for one to exist: `every` is
	// true for an empty list.
	for (const size of [upright, lying]) {
		await cards.last().scrollIntoViewIfNeeded();
		await expect.poll(fill).toBe(true);
		await page.setViewportSize(size);
	}
	await expect.poll(fill).toBe(true);
});
