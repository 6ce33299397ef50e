import { readFileSync, writeFileSync } from "node:fs";
import { fileURLToPath } from "node:url";
import { merge, mesh } from "topojson-client";
import { toMapPoint } from "../../platform/browserMap/mercator.ts";

/*
 * Draws the coasts and the borders of Europe from an atlas of the world, for browsers.
 *
 *     npm install --prefix tools/map --no-package-lock
 *     node --import tsx tools/map/build.mjs
 */
const ATLAS = import.meta.resolve("world-atlas/countries-10m.json");
const OUTLINE = new URL(
	"../../platform/browserMap/europe.svg",
	import.meta.url,
);

/** From the Canary Islands to Finland, in degrees. */
const [WEST, SOUTH, EAST, NORTH] = [-32, 24, 50, 73];
/** How near a point must be to a straight line to be left out, in degrees. */
const TOLERANCE = 0.02;
/** Islands are left out when their width and height together are less than this, in degrees. */
const SMALLEST = 0.15;

const atlas = JSON.parse(readFileSync(fileURLToPath(ATLAS), "utf8"));
const { countries } = atlas.objects;
const coasts = merge(atlas, countries.geometries).coordinates.flat();
const borders = mesh(atlas, countries, (one, other) => one !== other);

const land = coasts
	.filter((ring) => isNear(ring) && measure(ring) > SMALLEST)
	.map((ring) => `${draw(simplify(ring.map(keepInside)))}z`);
const lines = borders.coordinates.filter(isNear).map(simplify).map(draw);
const svg = `<svg xmlns="http://www.w3.org/2000/svg"><path class="land" d="${land.join("")}"/><path class="border" d="${lines.join("")}"/></svg>\n`;
writeFileSync(OUTLINE, svg);

function isNear(line) {
	return line.some(
		([lng, lat]) => lng > WEST && lng < EAST && lat > SOUTH && lat < NORTH,
	);
}

/** Moves a point outside of the map to its edge. */
function keepInside([lng, lat]) {
	return [
		Math.min(Math.max(lng, WEST), EAST),
		Math.min(Math.max(lat, SOUTH), NORTH),
	];
}

/** The width and the height of a ring together, in degrees. */
function measure(ring) {
	const [lngs, lats] = [0, 1].map((axis) => ring.map((point) => point[axis]));
	const extent = (values) =>
		values.reduce((a, b) => Math.max(a, b)) -
		values.reduce((a, b) => Math.min(a, b));
	return extent(lngs) + extent(lats);
}

/** Keeps only the points that are far enough from the line between the points that are kept already. */
function simplify(line) {
	const kept = new Set([0, line.length - 1]);
	const parts = [[0, line.length - 1]];
	for (const [from, to] of parts) {
		const distances = line
			.slice(from + 1, to)
			.map((point) => distanceTo(line[from], line[to], point));
		const farthest = distances.reduce((a, b) => Math.max(a, b), 0);
		if (farthest < TOLERANCE) continue;
		const middle = from + 1 + distances.indexOf(farthest);
		kept.add(middle);
		parts.push([from, middle], [middle, to]);
	}
	return line.filter((_point, index) => kept.has(index));
}

/** When a ring begins and ends at the same point, the distance to this point counts. */
function distanceTo([x1, y1], [x2, y2], [x, y]) {
	const [width, height] = [x2 - x1, y2 - y1];
	const length = Math.hypot(width, height);
	if (length === 0) return Math.hypot(x - x1, y - y1);
	return Math.abs(width * (y - y1) - height * (x - x1)) / length;
}

/** Writes each point as its distance from the one before, which is shorter. */
function draw(line) {
	const points = line.map(([lng, lat]) => toMapPoint({ lat, lng }));
	const places = points.map(({ x, y }) => [Math.round(x), Math.round(y)]);
	const [[left, top]] = places;
	const steps = places.slice(1).map(([x, y], index) => {
		const [lastX, lastY] = places[index];
		return `${x - lastX} ${y - lastY}`;
	});
	return `M${left} ${top}l${steps.join(" ").replaceAll(" -", "-")}`;
}
