import { afterEach, beforeEach, expect, test } from "vitest";
import { Journey, returning } from "./support/Journey";

/** One transparent pixel. */
const PIXEL =
	"iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPhfDwAChwGA60e6kgAAAABJRU5ErkJggg==";

declare global {
	interface Window {
		/** The phone's functions that the test plays. */
		phone: {
			takeScreenshot(): void;
			isCopying: boolean;
			/** The arguments that other apps have got. */
			shared: unknown[][];
		};
	}
}

let journey: Journey;

beforeEach(async () => {
	journey = await Journey.begin();
	await journey.page.addInitScript((pixel) => {
		// Changed by pause and resume below, so a screenshot taken while the app has paused them
		// is lost.
		let isListening = true;
		// Does nothing until the app calls listen, so an early screenshot is no error.
		let tell = (_image: string) => {};
		// Stands for the sharing functions, whose last two arguments are the callbacks for success
		// and failure. It records the arguments before them, and then reports success.
		const answer = (...args: unknown[]) => {
			window.phone.shared.push(args.slice(0, -2));
			(args.at(-2) as () => void)();
		};
		window.phone = {
			takeScreenshot: () => isListening && tell(pixel),
			isCopying: true,
			shared: [],
		};
		window.plugins = {
			screenshots: {
				listen: (taken) => {
					tell = taken;
				},
				pause: () => {
					isListening = false;
				},
				resume: () => {
					isListening = true;
				},
			},
			clipboard: {
				copy: (_text, copied, failed) =>
					window.phone.isCopying ? copied() : failed(),
			},
			sharing: {
				// Text messages are the one way that can't be used, so their button must be
				// missing from the dialog.
				canShare: (target, _m, _s, _f, _u, can, cannot) =>
					target === "sms" ? cannot() : can(),
				shareBySms: answer,
				shareByWhatsapp: answer,
				shareByEmail: answer,
				shareWithOptions: answer,
			},
		};
	}, PIXEL);
});

afterEach(() => journey.end());

test("a screenshot of a product's page offers to share its address", async () => {
	const { page } = journey;
	const takeScreenshot = () =>
		page.evaluate(() => window.phone.takeScreenshot());
	const dialog = page.getByRole("dialog");
	await journey.open("", returning);
	// Taken with no product open, so it must bring no dialog, neither now nor once the product has
	// appeared.
	await takeScreenshot();
	await page.evaluate(() =>
		window.handleOpenURL?.("calvory://products/6221303000041"),
	);
	await page.locator(".product-page").getByText("149,00").first().waitFor();
	expect(await dialog.count()).toBe(0);

	await expect
		.poll(async () => {
			// Repeated at each try, because one that comes before the app listens is lost. However
			// many are taken, there must be one dialog.
			await takeScreenshot();
			return dialog.count();
		})
		.toBe(1);
	await expect
		.poll(() => dialog.getByRole("button").allTextContents())
		.toEqual(expect.arrayContaining(["WhatsApp", "E-mail", "Copia il link"]));
	expect(await dialog.getByText("Messaggio").isVisible()).toBe(false);
	await dialog.getByText("WhatsApp").tap();
	await dialog.waitFor({ state: "detached" });
	const [shared] = await page.evaluate(() => window.phone.shared);
	// The text with the price comes first, then null, then the product's address on the web.
	expect(shared).toEqual([
		expect.stringContaining("149,00"),
		null,
		expect.stringMatching(/^https:\/\/it\.calvory\.example\/p-6221303000041-/),
	]);

	await takeScreenshot();
	await page.evaluate(() => {
		// The first copy fails: the app must show an alert and keep the dialog open, so that the
		// same button can be tapped again below.
		window.phone.isCopying = false;
	});
	await dialog.getByText("Copia il link").tap();
	await page.getByRole("alert").waitFor();
	await page.evaluate(() => {
		window.phone.isCopying = true;
	});
	// A button takes no second tap right after the first, by the clock of its page.
	await page.evaluate(() => new Promise((done) => setTimeout(done, 400)));
	await dialog.getByText("Copia il link").tap();
	await page.getByText("Link copiato!").waitFor();
	await dialog.waitFor({ state: "detached" });

	await page.getByRole("tab", { name: "Carrello" }).tap();
	// The page is hidden but stays in the document, so it must stop reacting to screenshots
	// without being removed, and begin again when its tab is back.
	await page.locator(".product-page").waitFor({ state: "hidden" });
	await takeScreenshot();
	expect(await dialog.count()).toBe(0);
	await page.getByRole("tab", { name: "Home" }).tap();
	await expect
		.poll(async () => {
			await takeScreenshot();
			return dialog.count();
		})
		.toBe(1);
	expect(journey.complaints).toEqual([]);
});
