import { execFileSync } from "node:child_process";
import { readFileSync } from "node:fs";

const isWindows = process.platform === "win32";

/* Installs the packages of the lock file unless they are here already. */
if (!isInstalled()) {
	const flags = ["ci", "--no-audit", "--no-fund", "--loglevel=error"];
	execFileSync(isWindows ? "npm.cmd" : "npm", flags, {
		stdio: "inherit",
		shell: isWindows,
	});
}

function isInstalled() {
	const installed = readPackages("node_modules/.package-lock.json");
	const wanted = Object.entries(readPackages("package-lock.json"));
	return wanted.every(([path, { version, optional, devOptional }]) => {
		const isOurs = !path.startsWith("node_modules/");
		const isForSomeSystems = optional || devOptional;
		// Links to our own packages have no version.
		const isHere = path in installed && installed[path].version === version;
		return isOurs || isForSomeSystems || isHere;
	});
}

function readPackages(path) {
	try {
		return JSON.parse(readFileSync(path, "utf8")).packages;
	} catch {
		return {};
	}
}
