import { execFileSync } from "node:child_process";
import { fileURLToPath } from "node:url";

const root = fileURLToPath(new URL("..", import.meta.url));
const vite = `${root}node_modules/vite/bin/vite.js`;

/**
 * Builds the app for tests or benches, and returns its folder. `dist` isn't changed, because a
 * shop may be serving it.
 */
export function buildApp(name: "journeys" | "bench"): string {
	const folder = `${root}.cache/${name}/app`;
	// The lock prevents two builds in the same folder. This build has a folder of its own.
	const flags = ["--emptyOutDir", "--bypass-lock", "--logLevel", "warn"];
	execFileSync(
		process.execPath,
		[vite, "build", "--outDir", folder, ...flags],
		{
			cwd: root,
			stdio: "inherit",
			// The test runner sets another value.
			env: { ...process.env, NODE_ENV: "production" },
		},
	);
	return folder;
}
