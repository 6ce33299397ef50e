import { spawn } from "node:child_process";

/* Builds the app again on every change, while a shop serves the last build. */
const children = [
	["node_modules/vite/bin/vite.js", "build", "--watch", "--logLevel", "info"],
	["--watch-path=sandbox", "--import", "tsx", "sandbox/main.ts"],
].map((args) => spawn(process.execPath, args, { stdio: "inherit" }));

const end = () => {
	for (const child of children) child.kill();
};
for (const child of children) {
	child.on("exit", (code) => {
		process.exitCode ||= code ?? 0;
		end();
	});
}
process.on("SIGINT", end);
process.on("SIGTERM", end);
