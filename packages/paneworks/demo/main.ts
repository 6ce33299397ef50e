import "../styles/index.css";
import "./main.css";
import context from "ambientbox";
import { Device } from "gadgetinfo";
import { ViewStack } from "layerdeck";

/** One page of the showcase: a kind of control in all its states. */
interface Demo {
	title: string;
	show(stage: HTMLElement): unknown;
}

const demos = import.meta.glob<Demo>([
	"./*.ts",
	"/{packages/vendora,app}/demo/*.ts",
	"!./main.ts",
	"!./*.test.ts",
]);
const main = document.querySelector("main");
const chosen = location.hash.slice(1);

context.device = new Device(navigator);
/** Dialogs that a demo opens fill the screen, as in the app. */
context.viewstack = new ViewStack({ el: ".showcase-screen" });

window.addEventListener("hashchange", () => location.reload());
document.body.classList.toggle("alone", chosen !== "");
for (const [path, load] of Object.entries(demos)) {
	const name = path.replace(/^.*\/|\.ts$/g, "");
	if (!chosen || chosen === name) await present(name, load);
}
document.body.classList.add("ready");

/** A demo that fails shows its error, and the others go on. */
async function present(name: string, load: () => Promise<Demo>) {
	const section = document.createElement("section");
	const heading = document.createElement("h2");
	const link = document.createElement("a");
	const stage = document.createElement("div");
	link.href = chosen ? "#" : `#${name}`;
	link.textContent = name;
	stage.className = "stage";
	heading.append(link);
	section.append(heading, stage);
	main?.append(section);
	try {
		const { title, show } = await load();
		link.textContent = title;
		await show(stage);
	} catch (error) {
		console.error(error);
		stage.textContent = `${name}: ${error}`;
	}
}
