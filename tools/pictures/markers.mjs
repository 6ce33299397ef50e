import { fileURLToPath } from "node:url";
import sharp from "sharp";

/*
 * Draws the markers of the map. A phone's map takes pictures only.
 *
 *     npm install --prefix tools/pictures --no-package-lock
 *     node tools/pictures/markers.mjs
 */
const INK = "#1a1715";
const SUN = "#fecb37";

/** A hanger in a drop. The tip of the drop points at the store. */
const store = `
<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48">
	<ellipse cx="20" cy="45" rx="7" ry="2" fill="${INK}" opacity="0.22"/>
	<path d="M20 45C14 38 3 30 3 18.5a17 17 0 0 1 34 0C37 30 26 38 20 45z" fill="${INK}" stroke="#fff" stroke-width="2"/>
	<path d="M65 55a10 10 0 1 1 14 9c-3 1.4-4 3-4 7l41 26c5 3 3 9-2 9H36c-5 0-7-6-2-9l41-26"
		transform="translate(3.6 1.4) scale(0.218)"
		fill="none" stroke="#fff" stroke-width="8" stroke-linecap="round" stroke-linejoin="round"/>
</svg>`;

const customer = `
<svg xmlns="http://www.w3.org/2000/svg" width="15" height="15">
	<circle cx="7.5" cy="7.5" r="7.5" fill="#fff"/>
	<circle cx="7.5" cy="7.5" r="5.2" fill="${SUN}" stroke="${INK}" stroke-width="1.6"/>
</svg>`;

await draw(store, "store-marker.png", 1);
await draw(store, "store-marker@2x.png", 2);
await draw(customer, "myposition.png", 3);

/** At 72 dots an inch, an SVG has the size that it names. */
function draw(svg, name, scale) {
	const file = new URL(`../../www/assets/img/${name}`, import.meta.url);
	return sharp(Buffer.from(svg), { density: 72 * scale })
		.png({ palette: true })
		.toFile(fileURLToPath(file));
}
