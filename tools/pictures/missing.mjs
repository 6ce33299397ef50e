import { fileURLToPath } from "node:url";
import sharp from "sharp";

/*
 * Draws the picture for products that have none: an empty hanger on the wall.
 *
 *     npm install --prefix tools/pictures --no-package-lock
 *     node tools/pictures/missing.mjs
 */
const FILE = fileURLToPath(
	new URL("../../www/assets/img/image_not_available.jpg", import.meta.url),
);

const WALL = "#f4f2ef";
const SHADOW = "#d3cdc5";
/** The hanger of the loading screen. */
const HANGER =
	"M65 55a10 10 0 1 1 14 9c-3 1.4-4 3-4 7l41 26c5 3 3 9-2 9H36c-5 0-7-6-2-9l41-26";

const picture = `<svg xmlns="http://www.w3.org/2000/svg" width="600" height="900"><path fill="${WALL}" d="M0 0h600v900H0z"/><path transform="translate(300 420) scale(3.6) translate(-75 -76)" d="${HANGER}" fill="none" stroke="${SHADOW}" stroke-width="3.4" stroke-linecap="round" stroke-linejoin="round"/></svg>`;

await sharp(Buffer.from(picture))
	.jpeg({ quality: 80, mozjpeg: true })
	.toFile(FILE);
