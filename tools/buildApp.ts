import { execFileSync } from "node:child_process";
import { fileURLToPath } from "node:url";

const root = fileURLToPath(new URL("..", import.meta.url));
const vite = `${root}node_modules/vite/bin/vite.js`;

/**
 * Builds the app for tests or benches, and answers where. What is in `dist` stays as it
 * is, as a shop may be serving it.
 */
export function buildApp(name: "journeys" | "bench"): string {
	const folder = `${root}.cache/${name}/app`;
	// The lock keeps two builds out of one folder, and this has its own.
	const flags = ["--emptyOutDir", "--bypass-lock", "--logLevel", "warn"];
	execFileSync(
		process.execPath,
		[vite, "build", "--outDir", folder, ...flags],
		{
			cwd: root,
			stdio: "inherit",
			// The runner of tests sets it to its own.
			env: { ...process.env, NODE_ENV: "production" },
		},
	);
	return folder;
}
