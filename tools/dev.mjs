import { spawn } from "node:child_process";

/* Builds again on every change, beside a shop that serves what was built last. */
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
