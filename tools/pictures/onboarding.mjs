import { mkdirSync, writeFileSync } from "node:fs";
import { fileURLToPath } from "node:url";
import sharp from "sharp";
import { wordmark } from "../../sandbox/garments/cloth/wordmark.ts";
import { scene } from "../../sandbox/garments/pictures.ts";

/*
 * Draws the pictures of the slides that introduce the app: garments on yellow, and the subject
 * of the slide in black and white.
 *
 *     npm install --prefix tools/pictures --no-package-lock
 *     node --import tsx tools/pictures/onboarding.mjs
 */
const FOLDER = fileURLToPath(
	new URL("../../www/assets/img/onboarding/", import.meta.url),
);

/** Twice the size on a phone's screen. The pictures stand on the lower edge of their area. */
const SIZE = [780, 560];
/** Fine weaves turn into stripes unless they are drawn larger than they are shown. */
const DENSITY = 144;

const INK = "#1a1715";
const SUN = "#fecb37";
const PAPER = "#ffffff";
const WALL = "#f4f2ef";
/** Lines and shadows on the yellow. */
const LINE = "#f3b90f";
const SHADE = "#8a6200";

/** The bell of the app's icons. */
const BELL =
	"M220.07,176.94C214.41,167.2,206,139.73,206,104a78,78,0,1,0-156,0c0,35.74-8.42,63.2-14.08,72.94A14,14,0,0,0,48,198H90.48a38,38,0,0,0,75,0H208a14,14,0,0,0,12.06-21.06ZM128,218a26,26,0,0,1-25.29-20h50.58A26,26,0,0,1,128,218Zm81.71-33a1.9,1.9,0,0,1-1.7,1H48a1.9,1.9,0,0,1-1.7-1,2,2,0,0,1,0-2C53.87,170,62,139.69,62,104a66,66,0,1,1,132,0c0,35.68,8.14,65.95,15.71,79A2,2,0,0,1,209.71,185Z";

const coat = {
	kind: "coat",
	collar: "shawl",
	isBelted: true,
	fabric: "wool",
	color: "#b58a5c",
	seed: "coat",
};
const shirt = {
	kind: "shirt",
	fabric: "cotton",
	color: "#f6f5f2",
	seed: "shirt",
};
const dress = {
	kind: "dress",
	neck: "v",
	sleeve: "puff",
	belt: true,
	fabric: "crepe",
	color: "#2f3e52",
	print: {
		type: "flowers",
		ink: ["#e8d9c5", "#d98a6a", "#f0c9a8"],
		leaf: "#7f9077",
	},
	seed: "dress",
};
const bag = {
	kind: "bag",
	style: "flap",
	fabric: "leather",
	color: "#232125",
	seed: "bag",
};

const tote = { kind: "bag", fabric: "leather", color: "#4a2a20", seed: "tote" };

const at = (x, y, width, height, turn = 0) => ({
	place: { x, y, width, height, turn, shade: SHADE },
});

const pictures = {
	logo: [await laidOut(SUN, { ...coat, ...at(390, 520, 590, 860) }), tag()],
	geolocation: [
		pin(await laidOut(WALL, { ...coat, ...at(390, 372, 300, 500) })),
	],
	catalogue: [
		await laidOut(
			SUN,
			{ ...dress, ...at(190, 300, 330, 500, -8) },
			{ ...bag, ...at(640, 390, 230, 300, 8) },
			{ ...shirt, ...at(430, 270, 350, 420, 5) },
		),
	],
	fidelity: [
		await laidOut(SUN, { ...tote, ...at(390, 291, 560, 510) }),
		card(),
	],
	notification: [
		phone(await laidOut(WALL, { ...dress, ...at(390, 525, 300, 540) })),
		message(),
	],
};

mkdirSync(FOLDER, { recursive: true });
for (const [name, parts] of Object.entries(pictures))
	writeFileSync(
		`${FOLDER}${name}.svg`,
		`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${SIZE.join(" ")}">${parts.join("")}</svg>`,
	);

/** Garments on one colour, as part of a larger drawing. */
async function laidOut(ground, ...garments) {
	const drawing = scene(garments, SIZE, [ground, ground]);
	const picture = await sharp(Buffer.from(drawing), { density: DENSITY })
		.resize(SIZE[0])
		.webp({ quality: 80, effort: 6, smartSubsample: true })
		.toBuffer();
	return `<image width="${SIZE[0]}" height="${SIZE[1]}" href="data:image/webp;base64,${picture.toString("base64")}"/>`;
}

/** Draws paper or a card, with a shadow on the things behind it. */
function sheet(width, height, corner, fill) {
	const box = `x="${-width / 2}" y="${-height / 2}" width="${width}" height="${height}" rx="${corner}"`;
	return `<filter id="soft" x="-20%" y="-20%" width="140%" height="150%"><feGaussianBlur stdDeviation="9"/></filter><rect ${box} transform="translate(4 10)" opacity=".35" filter="url(#soft)"/><rect ${box} fill="${fill}"/>`;
}

/** The label of a garment, on its thread. */
function tag() {
	return `<path d="M389 152Q372 220 397 282" fill="none" stroke="${INK}" stroke-width="2.4"/><g transform="translate(390 350) rotate(-4)">${sheet(300, 164, 4, PAPER)}<circle cx="11" cy="-66" r="6" fill="#8b6b45"/><g transform="translate(0 8)">${wordmark(232, INK, 5)}</g></g>`;
}

/** A place on the map, with the garment that waits there. */
function pin(garment) {
	const rings = [70, 150, 240].map(
		(radius) =>
			`<ellipse cx="390" cy="506" rx="${radius}" ry="${radius / 5}"/>`,
	);
	return `<g fill="none" stroke="${LINE}" stroke-width="4">${rings.join("")}</g><ellipse cx="390" cy="506" rx="34" ry="7" fill="${SHADE}" opacity=".5"/><path d="${drop(390, 216, 150, 500)}" fill="${INK}" stroke="${INK}" stroke-width="10" stroke-linejoin="round"/><clipPath id="window"><circle cx="390" cy="216" r="138"/></clipPath><g clip-path="url(#window)"><path fill="${WALL}" d="M240 70h300v300h-300z"/>${garment}</g>`;
}

/** A circle that ends in a point below. */
function drop(x, y, radius, tip) {
	const distance = tip - y;
	const down = radius ** 2 / distance;
	const aside = Math.sqrt(radius ** 2 - down ** 2);
	const [left, right] = [x - aside, x + aside].map(Math.round);
	const height = Math.round(y + down);
	return `M${x} ${tip}L${left} ${height}A${radius} ${radius} 0 1 1 ${right} ${height}Z`;
}

function card() {
	const lattice = [-3, -2, -1, 0, 1, 2, 3]
		.map(
			(step) => `M${step * 60 - 45} 122l90-244M${step * 60 + 45} 122l-90-244`,
		)
		.join("");
	return `<clipPath id="card"><rect x="-171" y="-108" width="342" height="216" rx="12"/></clipPath><g transform="translate(390 380) rotate(-8) scale(.86)">${sheet(342, 216, 12, SUN)}<path clip-path="url(#card)" d="${lattice}" fill="none" stroke="${LINE}" stroke-width="1.4"/><g transform="translate(-76 70)">${wordmark(138, INK, 4)}</g></g>`;
}

function phone(garment) {
	return `<filter id="wide"><feGaussianBlur stdDeviation="15"/></filter><rect x="240" y="56" width="300" height="620" rx="44" transform="translate(8 14)" fill="${SHADE}" opacity=".4" filter="url(#wide)"/><rect x="240" y="56" width="300" height="620" rx="44" fill="${INK}"/><clipPath id="screen"><rect x="252" y="68" width="276" height="600" rx="33"/></clipPath><g clip-path="url(#screen)"><path fill="${WALL}" d="M252 68h276v600h-276z"/>${garment}</g>`;
}

/** A message on the phone, without words that would need a translation. */
function message() {
	return `<g transform="translate(390 178)">${sheet(440, 108, 6, PAPER)}<circle cx="-160" r="34" fill="${SUN}"/><path transform="translate(-184 -24) scale(.1875)" fill="${INK}" d="${BELL}"/><path d="M-100 -15h150" stroke="${INK}" stroke-width="9"/><path d="M-100 15h270" stroke="#d9d4cd" stroke-width="9"/></g>`;
}
