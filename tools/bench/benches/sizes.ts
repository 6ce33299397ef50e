import { readdir, readFile } from "node:fs/promises";
import { gzipSync } from "node:zlib";
import { buildAppOnce } from "../Stage";

/** Prints the size of each file that a phone has to load. */
export default async function measureSizes(): Promise<void> {
	const folder = buildAppOnce();
	const names = await readdir(folder);
	for (const name of names.filter((file) => /\.(js|css)$/.test(file))) {
		const size = gzipSync(await readFile(`${folder}/${name}`)).length / 1000;
		console.log(`${name}: ${size.toFixed(1)} kB compressed`);
	}
}
