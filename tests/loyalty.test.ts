/*
 * Checks, at three screen sizes and pixel densities, that the barcode on the loyalty card can be
 * decoded from a screenshot. The WebAssembly module of the reader is prepared once for all cases.
 * A case then begins a journey with its own screen, signs in, brings up the barcode and polls
 * until the reader gives the right format and number.
 */
import { readFile } from "node:fs/promises";
import { createRequire } from "node:module";
import { afterEach, beforeAll, expect, test } from "vitest";
import { prepareZXingModule, readBarcodes } from "zxing-wasm/reader";
import { Journey, returning } from "./support/Journey";
import { phone } from "./support/phone";

/**
 * The last digit is the EAN-13 check digit: 17 + 3 × 29 = 104, and 6 more make 110.
 */
const NUMBER = "2049381755206";

/** The reader only tries the simple way, as the scanner at a till does. */
const plain = { tryHarder: false, tryRotate: false, tryInvert: false };

let journey: Journey;

/** Loads a file of the reader, which would come from the web otherwise. */
beforeAll(async () => {
	const { resolve } = createRequire(import.meta.url);
	const file = await readFile(resolve("zxing-wasm/reader/zxing_reader.wasm"));
	// Copying gives a buffer with exactly the bytes of the file, while a Node buffer may be a view
	// into a larger one.
	const wasmBinary = Uint8Array.from(file).buffer;
	await prepareZXingModule({
		overrides: { wasmBinary },
		fireImmediately: true,
	});
});

afterEach(() => journey.end());

test.each([
	[390, 844, 3],
	[360, 740, 2.625],
	[820, 1180, 2],
])(
	"a till can read the loyalty card from a screen of %i × %i",
	async (...screen) => {
		const [width, height, deviceScaleFactor] = screen;
		const viewport = { width, height };
		journey = await Journey.begin({ ...phone, viewport, deviceScaleFactor });
		const { page } = journey;
		await journey.open("login", returning);
		await journey.signIn();

		await journey.open("fidelitycard");
		await page.getByRole("button", { name: "codice a barre" }).tap();
		await page.getByRole("img", { name: NUMBER }).waitFor();
		const card = page.locator(".flip-card");
		// Takes a new screenshot at each try, so a picture taken too early costs no more than a
		// retry.
		const read = async () => {
			const codes = await readBarcodes(await card.screenshot(), plain);
			return codes.map(({ format, text }) => [format, text]);
		};
		await expect.poll(read).toEqual([["EAN13", NUMBER]]);
	},
);
