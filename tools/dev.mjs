import { spawn } from "node:child_process";

/* Builds anew on every change, beside a shop that serves what was built last. */
const children = [
	spawn("vite", ["build", "--watch", "--logLevel", "info"], {
		stdio: "inherit",
	}),
	spawn(
		"node",
		["--watch-path=sandbox", "--import", "tsx", "sandbox/main.ts"],
		{
			stdio: "inherit",
		},
	),
];
for (const child of children) {
	child.on("exit", (code) => {
		for (const other of children) other.kill();
		process.exitCode = code ?? 0;
	});
}
process.on("SIGINT", () => {});
