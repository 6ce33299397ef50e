import { readdir } from "node:fs/promises";

/*
 * Runs all files in `benches`, or those that are named:
 *
 *     npm run bench
 *     npm run bench -- start tabs
 *
 * Each file in `benches` exports a function that measures something and prints the result. To
 * measure a page of the app, it needs no more than this:
 *
 *     const stage = await Stage.openApp("wishlist");
 *     await stage.measure("wishlist, flung", () => stage.fling(".wishlist"));
 *     await stage.close();
 */

const files = await readdir(new URL("benches", import.meta.url));
const all = files.map((file) => file.replace(/\.ts$/, ""));
const chosen = process.argv.slice(2);
const unknown = chosen.find((name) => !all.includes(name));
if (unknown) throw new Error(`No bench ${unknown} among ${all.join(", ")}`);

for (const name of chosen.length > 0 ? chosen : all) {
	const { default: measure } = await import(`./benches/${name}.ts`);
	await measure();
}
