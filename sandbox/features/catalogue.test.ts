/*
 * Reads the sandbox's live database with the real Firebase client, as an app would, and checks
 * that the records lead to each other and to existing pictures. A scanned size is followed from
 * its sku to a product code, and from there to prices, stock and colours.
 */
import { readdir } from "node:fs/promises";
import { basename } from "node:path";
import { deleteApp, initializeApp } from "firebase/app";
import { type Database, get, getDatabase, ref } from "firebase/database";
import { afterAll, beforeAll, expect, test } from "vitest";
import { Sandbox } from "../sandbox";

let sandbox: Sandbox;
let database: Database;

// One sandbox serves both tests, since they only read.
beforeAll(async () => {
	sandbox = await new Sandbox({ port: 0, delayMs: 0 }).start();
	const databaseURL = sandbox.databaseAddress;
	database = getDatabase(initializeApp({ databaseURL }));
});

afterAll(async () => {
	// The client goes first, so that its connection is closed before the server stops.
	await deleteApp(database.app);
	await sandbox.stop();
});

async function read(path: string) {
	// Gives null when nothing is stored at the path.
	return (await get(ref(database, path))).val();
}

test("the live database has the product, price, stock and colours of a scanned size", async () => {
	// Takes whichever sku comes first, so the test depends on no particular product.
	const [sku] = Object.keys(await read("/skuMappings"));
	const code = await read(`/skuMappings/${sku}`);
	const product = await read(`/products/it/${code}`);
	expect(product.sizeVariants[0]).toMatchObject({ sku });
	const { currencyIso } = await read(`/prices/ecommerce/cz/${code}`);
	expect(currencyIso).toBe("CZK");
	const { stockLevel } = await read(`/stocks/10001/ecommerce/${sku}`);
	expect(stockLevel).toBeTypeOf("number");
	const colors = await read(`/colorVariants/${product.parentCode}`);
	expect(Object.keys(colors)).toContain(code);
});

interface Product {
	images: { url: string }[];
}

test("every picture of a product exists", async () => {
	const products: Product[] = Object.values(await read("/products/eu"));
	const addresses = products.flatMap(({ images }) =>
		images.map(({ url }) => url),
	);
	// Compares file names with the folder, which covers every picture without a request for each.
	// A single fetch then checks that pictures are really served.
	const files = new Set(await readdir(new URL("../pictures", import.meta.url)));
	const missing = addresses.filter((url) => !files.has(basename(url)));
	expect(missing).toEqual([]);
	const { headers } = await fetch(String(addresses[0]));
	expect(headers.get("content-type")).toBe("image/webp");
});
