import { execFileSync } from "node:child_process";
import { readFileSync, writeFileSync } from "node:fs";

const LOCK = "package-lock.json";
const INSTALLED = "node_modules/.installed-lock.json";

/* Installs the packages unless those of this very lock file are here already. */
if (read(INSTALLED) !== read(LOCK)) {
	const npm = process.platform === "win32" ? "npm.cmd" : "npm";
	execFileSync(npm, ["ci", "--no-audit", "--no-fund", "--loglevel=error"], {
		stdio: "inherit",
		shell: process.platform === "win32",
	});
	writeFileSync(INSTALLED, read(LOCK));
}

function read(path) {
	try {
		return readFileSync(path, "utf8");
	} catch {
		return undefined;
	}
}
