/*
 * Measures how long 500 towns take to appear in a select field, a dialog or a lookup page.
 * openTowns calls the chosen opener, which starts the view and returns a selector, and then looks
 * for that selector once a frame. closeTowns has to run between two measurements, or elements of
 * the last one could match at once.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import device from "gadgetinfo";
import { ViewStack } from "layerdeck";
import { Collection, Model } from "modelbase";
import { html, ModalView, SelectField, setContent } from "paneworks";
import LookupPage from "../../../packages/paneworks/lib/forms/LookupPage";

/** Fields and pages with 500 towns to choose from. */
class Town extends Model {
	/**
	 * The dialog writes each town with String(town), which gives its name, such as "San Donato 1".
	 */
	override toString = () => this.get("name");
}

const NAMES = ["Milano", "San Donato", "Castel Maggiore", "Reggio", "Monte"];
const towns = new Collection(
	Array.from(
		{ length: 500 },
		(_, id) => new Town({ id, name: `${NAMES[id % NAMES.length]} ${id}` }),
	),
);

class TownsDialog extends ModalView {
	override onRender(rendered: boolean): void {
		super.onRender(rendered);
		const [content] = this.cache.$content;
		// Fills the dialog on the first render only, once the base class has run.
		if (rendered || !content) return;
		const names = towns.map(
			(town) => html`<p class="block">${String(town)}</p>`,
		);
		setContent(content, html`${names}`);
	}
}

const stack = new ViewStack();
context.device = device;
context.viewstack = stack;
document.body.append(stack.el);

/** The functions that open each view. They return what is on the screen once the towns are visible. */
const openers = {
	select() {
		const field = new SelectField({ field: "town", collection: towns });
		stack.el.append(field.render().el);
		// The last of the 500 options, so the wait ends when the whole list is there.
		return "option:nth-child(500)";
	},
	dialog() {
		stack.pushView(new TownsDialog(), { animated: true });
		return ".ui-modal .block:nth-child(500)";
	},
	lookupPage() {
		stack.pushView(new LookupPage({ collection: towns }), { animated: true });
		return ".ui-list-item > span:not(:empty)";
	},
};

export type Opener = keyof typeof openers;

/** Returns the time until the towns are on the screen, in milliseconds. */
async function openTowns(name: Opener): Promise<number> {
	const start = performance.now();
	const shown = openers[name]();
	// Looks before it waits, so a view that is there at once costs no frame in this loop.
	while (!document.querySelector(shown)) await nextFrame();
	document.querySelector("select")?.showPicker();
	await nextFrame();
	return performance.now() - start;
}

function closeTowns(): void {
	stack.clearStack(0);
	// The select field was appended to this element without being pushed as a view, so it is
	// removed here.
	stack.el.replaceChildren();
}

function nextFrame(): Promise<unknown> {
	return new Promise((resolve) => requestAnimationFrame(resolve));
}

Object.assign(window, { openTowns, closeTowns });
