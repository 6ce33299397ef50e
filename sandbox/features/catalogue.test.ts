import { deleteApp, initializeApp } from "firebase/app";
import { type Database, get, getDatabase, ref } from "firebase/database";
import { afterAll, beforeAll, expect, test } from "vitest";
import { Sandbox } from "../sandbox";

let sandbox: Sandbox;
let database: Database;

beforeAll(async () => {
	sandbox = await new Sandbox({ port: 0, delayMs: 0 }).start();
	const databaseURL = sandbox.databaseAddress;
	database = getDatabase(initializeApp({ databaseURL }));
});

afterAll(async () => {
	await deleteApp(database.app);
	await sandbox.stop();
});

async function read(path: string) {
	return (await get(ref(database, path))).val();
}

test("a scanned size leads to its product, its price, its stock and its other colours", async () => {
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

test("every picture that a product names is there", async () => {
	const products: Product[] = Object.values(await read("/products/eu"));
	const addresses = products.flatMap(({ images }) =>
		images.map(({ url }) => url),
	);
	const missing = await Promise.all(
		[...new Set(addresses)].map(async (address) => {
			const { headers } = await fetch(address);
			return headers.get("content-type") === "image/webp" ? [] : address;
		}),
	);
	expect(missing.flat()).toEqual([]);
});
