import { existsSync, mkdirSync, readdirSync, rmSync } from "node:fs";
import { fileURLToPath } from "node:url";
import sharp from "sharp";
import {
	designOf,
	hasDetail,
	isPictured,
} from "../../sandbox/catalogue/pictures.ts";
import { products } from "../../sandbox/catalogue/products.ts";
import { scenes } from "../../sandbox/content/scenes/index.ts";
import {
	detail,
	garment,
	scene,
	swatch,
} from "../../sandbox/garments/pictures.ts";

/*
 * Draws the pictures that the demo shop lacks, and deletes those that it doesn't
 * show any more. To draw one again, delete it first.
 *
 *     npm install --prefix tools/pictures --no-package-lock
 *     node --import tsx tools/pictures/draw.mjs
 */
const FOLDER = fileURLToPath(
	new URL("../../sandbox/pictures/", import.meta.url),
);

/** Two pixels for each pixel on a phone's screen. */
const WIDTH = 780;
const SWATCH_WIDTH = 96;
/** Fine weaves look like stripes unless they are drawn larger than they are shown. */
const DENSITY = 144;
const QUALITY = 70;
/** Scenes are large, and a page has many. */
const SCENE_QUALITY = 55;

const pictures = new Map([
	...products.flatMap((product) => {
		const design = designOf(product);
		return [
			...(isPictured(product)
				? [[product.code, [() => garment(design), WIDTH]]]
				: []),
			[`${product.code}-cloth`, [() => swatch(design), SWATCH_WIDTH]],
			...(hasDetail(product)
				? [[`${product.code}-detail`, [() => detail(design), WIDTH]]]
				: []),
		];
	}),
	...Object.entries(scenes).map(
		([name, { garments, size, ground, setting }]) => [
			name,
			[() => scene(garments, size, ground, setting), size[0], SCENE_QUALITY],
		],
	),
]);

mkdirSync(FOLDER, { recursive: true });
for (const file of readdirSync(FOLDER))
	if (!pictures.has(file.replace(".webp", ""))) rmSync(FOLDER + file);

await Promise.all(
	[...pictures]
		.map(([name, picture]) => [`${FOLDER}${name}.webp`, picture])
		.filter(([file]) => !existsSync(file))
		.map(([file, [draw, width, quality = QUALITY]]) =>
			sharp(Buffer.from(draw()), { density: DENSITY })
				.resize(width)
				.webp({ quality, effort: 6, smartSubsample: true })
				.toFile(file),
		),
);
