/*
 * Lets a bench push and remove an animated page with a list of 100 garments. The garments are made
 * once, while each push creates a new page whose list gets a collection of its own from them. pop
 * empties the whole stack.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import device from "gadgetinfo";
import { ViewStack } from "layerdeck";
import { Collection } from "modelbase";
import { PageView } from "paneworks";
import Garment from "../../../packages/paneworks/demo/list/Garment";
import Garments from "../../../packages/paneworks/demo/list/Garments";
import GarmentsListView from "../../../packages/paneworks/demo/list/views/GarmentsListView";

/** A page with a list that has all its items from the start. */
class GarmentsPage extends PageView {
	override onRender(rendered: boolean): void {
		// Without this, a repeated render would append a second list.
		if (rendered) return;
		const list = new GarmentsListView({
			collection: new Garments(garments),
			wishlist: new Collection<Garment>(),
		});
		this.el.append(list.render().el);
	}
}

const PICTURE =
	"data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg' width='80' height='120'/%3E";

/**
 * Every third garment has an offer: 0 and 3 leave no remainder and get the text, 1 and 2 get
 * undefined.
 */
const garments = Array.from(
	{ length: 100 },
	(_, id) =>
		new Garment({
			id: String(id),
			name: `Belted wool coat ${id}`,
			colour: "Camel",
			price: `€ ${100 + id},00`,
			picture: PICTURE,
			offer: id % 3 ? undefined : "You save € 20,00",
		}),
);

context.device = device;
const stack = new ViewStack();
document.body.append(stack.el);

Object.assign(window, {
	push(): void {
		const page = new GarmentsPage({ viewstack: stack, deltaPageRender: -400 });
		stack.pushView(page, { animated: true });
	},
	pop(): void {
		stack.clearStack(0);
	},
});
