/*
 * Finds the path of a browser in up to three ways, each tried only when the one before gives
 * nothing, and throws when all fail.
 */
import { execFileSync } from "node:child_process";
import { accessSync, constants } from "node:fs";
import { delimiter, join } from "node:path";

const NAMES = [
	"chromium",
	"chromium-browser",
	"google-chrome",
	"google-chrome-stable",
];
const MAC_CHROME =
	"/Applications/Google Chrome.app/Contents/MacOS/Google Chrome";

/**
 * The browser for tests and benches: the one that CHROMIUM names, else one on the
 * PATH, else Debian's, which is installed where the machine allows it.
 */
export function findChromium() {
	// An empty CHROMIUM counts as unset; any other value is returned without a check.
	const found = process.env.CHROMIUM || findInstalled() || install();
	if (found) return found;
	throw new Error(
		"No Chromium found: install it, or set CHROMIUM to the path of one.",
	);
}

function findInstalled() {
	const folders = (process.env.PATH ?? "").split(delimiter);
	// An earlier folder on the PATH wins over an earlier name.
	const paths = folders.flatMap((folder) =>
		NAMES.map((name) => join(folder, name)),
	);
	return [...paths, MAC_CHROME].find(isExecutable);
}

function isExecutable(path) {
	try {
		accessSync(path, constants.X_OK);
		return true;
	} catch {
		return false;
	}
}

function install() {
	// Only root installs. Where getuid doesn't exist, as on Windows, the result is undefined and
	// nothing is installed either.
	if (process.getuid?.() !== 0) return undefined;
	const options = {
		stdio: ["ignore", "ignore", "inherit"],
		env: { ...process.env, DEBIAN_FRONTEND: "noninteractive" },
	};
	try {
		execFileSync("apt-get", ["update", "-qq"], options);
		execFileSync("apt-get", ["install", "-y", "-qq", "chromium"], options);
	} catch {
		return undefined;
	}
	// Searches again, since the installation itself gives no path.
	return findInstalled();
}
