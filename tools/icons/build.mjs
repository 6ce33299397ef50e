import { readFileSync, writeFileSync } from "node:fs";
import { fileURLToPath } from "node:url";
import svg2ttf from "svg2ttf";
import svgpath from "svgpath";
import { compress } from "woff2-encoder";
import { icons } from "./icons.mjs";

const FONT = "../../packages/paneworks/fonts/qzicons.woff2";
const STYLES = "../../packages/paneworks/styles/icon-names.css";

/** The side of a drawing, and of its square in the font, which has room for curves. */
const DRAWING_SIZE = 256;
const GLYPH_SIZE = 1024;
/** The first of Unicode's characters for private use. */
const FIRST_CODE = 0xe001;

/** Icons of one drawing share its character. */
const drawings = [...new Set(Object.values(icons))];

writeFileSync(pathOf(FONT), await compress(svg2ttf(font(), { ts: 0 }).buffer));
writeFileSync(pathOf(STYLES), styles());

function font() {
	const glyphs = drawings.map(
		(drawing) =>
			`<glyph unicode="&#x${codeOf(drawing)};" d="${outline(drawing)}"/>`,
	);
	return `<svg><defs><font horiz-adv-x="${GLYPH_SIZE}">
		<font-face font-family="qzicons" units-per-em="${GLYPH_SIZE}" ascent="${GLYPH_SIZE}" descent="0"/>
		${glyphs.join("")}
	</font></defs></svg>`;
}

/** Turns the drawing's path upside down, because fonts count from the base line up. */
function outline(drawing) {
	const weight = drawing.endsWith("-fill") ? "fill" : "light";
	const file = weight === "fill" ? drawing : `${drawing}-light`;
	const url = import.meta.resolve(`@phosphor-icons/core/${weight}/${file}.svg`);
	const svg = readFileSync(fileURLToPath(url), "utf8");
	const path = [...svg.matchAll(/ d="([^"]+)"/g)].map((match) => match[1]);
	const scale = GLYPH_SIZE / DRAWING_SIZE;
	return svgpath(path.join(""))
		.scale(scale, -scale)
		.translate(0, GLYPH_SIZE)
		.toString();
}

function styles() {
	const names = Object.keys(icons).sort();
	const properties = names.map(
		(name) => `\t--icon-${name}: "\\${codeOf(icons[name])}";`,
	);
	const rules = names.map(
		(name) => `.icon-${name} {\n\t--icon: var(--icon-${name});\n}`,
	);
	return `/* Written by \`npm run icons\` from tools/icons/icons.mjs. */
:root {
${properties.join("\n")}
}
${rules.join("\n")}
`;
}

function codeOf(drawing) {
	return (FIRST_CODE + drawings.indexOf(drawing)).toString(16);
}

function pathOf(relative) {
	return fileURLToPath(new URL(relative, import.meta.url));
}
