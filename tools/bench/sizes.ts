import { readdir, readFile } from "node:fs/promises";
import { gzipSync } from "node:zlib";

/** What a customer's phone has to fetch and read. */
export async function benchSizes(): Promise<void> {
	const names = await readdir("dist");
	for (const name of names.filter((file) => /\.(js|css)$/.test(file))) {
		const size = gzipSync(await readFile(`dist/${name}`)).length / 1000;
		console.log(`${name}: ${size.toFixed(1)} kB compressed`);
	}
}
