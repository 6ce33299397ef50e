import { spawnSync } from "node:child_process";
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from "node:fs";
import { createRequire } from "node:module";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";
import { features } from "web-features";
import { OLDEST } from "../config/phones.ts";

/*
 * Finds what the oldest phones don't know. The compiler reads the app once more, with
 * a DOM whose newer members may be undefined.
 */

const ADVICE = `
The app runs on iOS ${OLDEST.ios} and Chrome ${OLDEST.chrome} too, and some don't know this. Use what is older,
or ask first, as in "element.newer?.()", and do without. A style that costs nothing
where it is ignored joins HARMLESS in tools/checkPhones.ts.`;

/** Styles that a page can do without, or that the build writes in an older way, too. */
const HARMLESS = [
	"background-clip.text",
	"container-type.scroll-state",
	"cursor",
	"hyphens",
	"interactivity",
	"justify-content.safe",
	"mask",
	"outline",
	"overflow-anchor",
	"overflow-clip-margin",
	"overscroll-behavior",
	"resize",
	"scrollbar-width",
	"text-wrap",
	"touch-action",
	"user-select",
];

/** Features that are old, although the data has no version for them. */
const KNOWN = ["api.Window.devicePixelRatio", "api.Window.open"];

const root = fileURLToPath(new URL("..", import.meta.url));
const folder = join(root, ".cache/phones");
const newer = findNewer();

const faults = [...checkScripts(), ...checkStyles()];
if (faults.length > 0) {
	console.error([...faults, ADVICE].join("\n"));
	process.exitCode = 1;
}

/**
 * Finds the features that the oldest phones lack, with names such as "api.URL.canParse_static"
 * and "css.properties.field-sizing".
 */
function findNewer(): Set<string> {
	const found = new Set<string>();
	for (const feature of Object.values(features)) {
		const parts = feature.kind === "feature" && feature.status.by_compat_key;
		for (const [name, { support }] of Object.entries(parts || {})) {
			const isOld =
				isSupported(support.safari_ios, OLDEST.ios) &&
				isSupported(support.chrome_android, OLDEST.chrome);
			if (!isOld && !KNOWN.includes(name)) found.add(name);
		}
	}
	return found;
}

function isSupported(version: string | undefined, oldest: number): boolean {
	return Number.parseFloat(version?.replace("≤", "") ?? "Infinity") <= oldest;
}

function checkScripts(): string[] {
	write("node_modules/@typescript/lib-dom/index.d.ts", getOldDom());
	const paths = ["**/node_modules", "**/*.test.ts", "**/demo"];
	const settings = {
		extends: "../../tsconfig.json",
		compilerOptions: { libReplacement: true },
		include: ["app", "packages", "platform"].map((room) => `../../${room}`),
		exclude: paths.map((path) => `../../${path}`),
	};
	write("tsconfig.json", JSON.stringify(settings));
	const compiler = join(root, "node_modules/typescript/bin/tsc");
	const options = { cwd: root, encoding: "utf8" } as const;
	const args = [compiler, "-p", folder, "--pretty", "false"];
	const { stdout, stderr } = spawnSync(process.execPath, args, options);
	return `${stdout}${stderr}`.split("\n").filter(Boolean);
}

/**
 * Changes the compiler's own DOM: newer members may be undefined. Each member has a link to
 * its description, which tells its age.
 */
function getOldDom(): string {
	const { platform, arch } = process;
	const compiler = `@typescript/typescript-${platform}-${arch}/package.json`;
	const path = createRequire(import.meta.url).resolve(compiler);
	const dom = readFileSync(join(dirname(path), "lib/lib.dom.d.ts"), "utf8");
	let isNewer = false;
	return dom
		.split("\n")
		.map((line) => {
			const link = /\/Web\/API\/([^)]+)/.exec(line)?.[1];
			if (link) isNewer = isMissing(link);
			if (/^\s*(?:\/?\*|$)/.test(line)) return line;
			const name = /^declare var (\w+): \{$/.exec(line)?.[1];
			const isMarked = isNewer || (name !== undefined && isMissing(name));
			isNewer = false;
			return isMarked ? makeOptional(line) : line;
		})
		.join("\n");
}

/** Some members of the window are described at those of a worker. */
function isMissing(link: string): boolean {
	const isOfWorkers = /WorkerGlobalScope\//.test(link);
	return !isOfWorkers && newer.has(`api.${link.replaceAll("/", ".")}`);
}

function makeOptional(line: string): string {
	return line
		.replace(/^( {4}(?:readonly )?\w+)(?=[(:<])/, "$1?")
		.replace(
			/^((?:declare)? *)function (\w+)(\(.*\)): (.*);$/,
			"$1var $2: ($3 => $4) | undefined;",
		)
		.replace(/^(declare var \w+: )/, "$1undefined | ");
}

function checkStyles(): string[] {
	const sheets = ["app", "packages", "platform"].flatMap((room) =>
		readdirSync(join(root, room), { recursive: true, encoding: "utf8" })
			.filter((path) => /^(?!.*node_modules).*\.css$/.test(path))
			.map((path) => join(room, path)),
	);
	return sheets.flatMap((path) => {
		const text = readFileSync(join(root, path), "utf8");
		const bare = text.replace(/\/\*.*?\*\//gs, (comment) =>
			comment.replace(/[^\n]/g, " "),
		);
		return [...findStyles(bare)].map(([index, name]) => {
			const line = bare.slice(0, index).split("\n").length;
			return `${path}(${line}): ${name}`;
		});
	});
}

/** Finds newer styles, with their places in the style sheet. */
function* findStyles(css: string): Generator<[number, string]> {
	for (const { index, 1: property, 2: value } of css.matchAll(
		/([\w-]+)\s*:\s*([^;{}]+)(?=[;}])/g,
	)) {
		const words = (value ?? "").match(/[\w-]+/g) ?? [];
		const names = words.map((word) => `${property}.${word}`);
		const found = [`${property}`, ...names].find((name) =>
			newer.has(`css.properties.${name}`),
		);
		if (found && !HARMLESS.some((name) => found.startsWith(name)))
			yield [index, found];
	}
	for (const { index, 1: sign, 2: name } of css.matchAll(
		/(@|::?)([\w-]+)(?=[^;{}]*\{)/g,
	)) {
		const kind = sign === "@" ? "at-rules" : "selectors";
		if (newer.has(`css.${kind}.${name}`)) yield [index, `${sign}${name}`];
	}
}

function write(path: string, text: string): void {
	const file = join(folder, path);
	mkdirSync(dirname(file), { recursive: true });
	writeFileSync(file, text);
}
