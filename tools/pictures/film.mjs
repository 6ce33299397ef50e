import { execFileSync } from "node:child_process";
import { mkdirSync, mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { fileURLToPath } from "node:url";
import sharp from "sharp";
import { designOf } from "../../sandbox/catalogue/pictures.ts";
import { productNamed } from "../../sandbox/catalogue/products.ts";
import { scene } from "../../sandbox/garments/pictures.ts";

/*
 * Films how a coat is made: one piece of cloth after the other, on its own shadow.
 * Needs ffmpeg.
 *
 *     npm install --prefix tools/pictures --no-package-lock
 *     node --import tsx tools/pictures/film.mjs
 */
const FOLDER = fileURLToPath(
	new URL("../../sandbox/content/films/", import.meta.url),
);

const SIZE = [960, 540];
const GROUND = ["#dccdb6", "#cdbb9f"];
const PLACE = { x: 480, y: 268, width: 500, height: 500 };

const PIECES_PER_S = 2;
/** How long the film shows the finished coat, as a number of pieces. */
const LAST_LOOK = 5;

/** The drawing of each piece ends with its outline. */
const PIECE_END = /stroke-width="\.7" opacity="\.5"\/>/g;

const coat = designOf(productNamed("Arona", "camel"));
const drawing = scene([{ ...coat, place: PLACE }], SIZE, GROUND);
const ends = [...drawing.matchAll(PIECE_END)].map(
	({ index, 0: end }) => index + end.length,
);
const shadow =
	drawing.indexOf("/>", drawing.lastIndexOf("translate(8 14)")) + 2;
const steps = [shadow, ...ends].map(
	(end) => `${drawing.slice(0, end)}</g></svg>`,
);
steps.push(...Array(LAST_LOOK).fill(drawing));

const folder = mkdtempSync(join(tmpdir(), "film-"));
for (const [index, step] of steps.entries())
	await sharp(Buffer.from(step), { density: 144 })
		.resize(...SIZE)
		.png()
		.toFile(join(folder, `${String(index).padStart(3, "0")}.png`));

mkdirSync(FOLDER, { recursive: true });
execFileSync("ffmpeg", [
	...["-y", "-loglevel", "error"],
	...["-framerate", `${PIECES_PER_S}`, "-i", join(folder, "%03d.png")],
	...["-vf", "framerate=fps=25:interp_start=0:interp_end=255:scene=100"],
	...["-c:v", "libvpx-vp9", "-crf", "36", "-b:v", "0", "-pix_fmt", "yuv420p"],
	join(FOLDER, "6300000000001.webm"),
]);
rmSync(folder, { recursive: true });
