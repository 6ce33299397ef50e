/*
 * Shows a list of addresses whose rows have buttons to the left and right of their content. The
 * list creates an `AddressRow` for each row that is asked for, and the row fills its three parts
 * when it renders. Two addresses name a side in `opens`, and their rows open the drawer on their
 * first render.
 */
import { Collection } from "modelbase";
import ListView, { type ListRowOptions } from "../lib/listviews/ListView";
import SwipeListItemView from "../lib/listviews/SwipeListItemView";
import { html, setContent } from "../lib/utils/html";
import "./swipe.css";

export const title = "Rows that slide";

const addresses = new Collection([
	{ name: "Home", street: "Via della Spiga 18, 20121 Milano" },
	{
		name: "Office",
		street: "Corso Vittorio Emanuele II 104, 10121 Torino",
		opens: "right_active",
	},
	{
		name: "Giulia",
		street: "Piazza Santa Croce 7, 50122 Firenze",
		opens: "left_active",
	},
	{ name: "Holiday house", street: "Via Roma 3, 80073 Capri" },
	{ name: "Parents", street: "Strada Maggiore 51, 40125 Bologna" },
]);

class AddressRow extends SwipeListItemView {
	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		const { left, right, content } = this.drawer;
		const { name, street, opens } = this.model?.attributes ?? {};
		setContent(content, html`<b>${name}</b>Ginevra Bellandi<br>${street}`);
		// The buttons are the same for each address, so they are built once, while the content
		// above is written on each render. Returning here also keeps a later render from opening a
		// drawer again that was closed in the meantime.
		if (rendered) return this;
		setContent(
			left,
			html`<button type="button"><i class="icon-truck"></i>Deliver here</button>`,
		);
		setContent(
			right,
			html`
			<button type="button"><i class="icon-edit"></i>Edit</button>
			<button type="button"><i class="icon-remove"></i>Remove</button>`,
		);
		if (opens) this.openDrawer(opens, false);
		return this;
	}
}

class AddressList extends ListView<AddressRow> {
	override getListItemViewAtIndexWithOptions(
		_index: number,
		options: ListRowOptions<AddressRow>,
	): AddressRow {
		return new AddressRow({
			...options,
			toggleRightWidth: 144,
			drawerClassName: "address",
		});
	}
}

export function show(stage: HTMLElement): void {
	const list = new AddressList({ collection: addresses, itemHeight: 96 });
	list.el.classList.add("showcase-swipe");
	stage.append(list.render().el);
}
