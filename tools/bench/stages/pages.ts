import "paneworks/styles.css";
import context from "ambientbox";
import device from "gadgetinfo";
import { ViewStack } from "layerdeck";
import { html, PageView, setContent } from "paneworks";

/**
 * A page with as much content as a list of products. The bench opens two of them, and swipes
 * them away.
 */
class RowsPage extends PageView {
	override onRender(rendered: boolean): void {
		if (rendered) return;
		const rows = Array.from(
			{ length: 200 },
			(_, index) =>
				html`<div class="block"><p class="heading">Belted wool coat ${index}</p><p class="note">Camel, size 42</p></div>`,
		);
		setContent(
			this.el,
			html`<div class="content-page overflow-scroll">${rows}</div>`,
		);
	}
}

context.device = device;
const stack = new ViewStack();
document.body.append(stack.el);
const push = () =>
	stack.pushView(new RowsPage({ viewstack: stack, deltaPageRender: -400 }), {
		animated: true,
	});
push();
Object.assign(window, { push, countPages: () => stack.size() });
