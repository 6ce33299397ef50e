import context from "ambientbox";
import type { Collection } from "modelbase";
import {
	BaseView,
	type BaseViewOptions,
	html,
	type Markup,
	SwitchView,
	setContent,
} from "paneworks";
import { currentCountryIsItaly } from "../../core/country/countries";
import { l } from "../../core/country/localizations";
import { isInStore } from "../../core/position/currentStore";
import ViewParts from "../../core/views/ViewParts";
import type InStoreStocks from "../../products/InStoreStocks";
import type BaseWishlistProduct from "../BaseWishlistProduct";
import wishlist_header from "./wishlist_header";
import "./WishlistHeaderView.css";

type Status = "in_store" | "out_of_store";

interface WishlistHeaderViewOptions extends BaseViewOptions {
	/** The products to count. */
	collection: Collection<BaseWishlistProduct>;
	collectionInStore?: InStoreStocks | null;
	/** Whether it is the whole wishlist, not one category. */
	group?: boolean;
	/** Whether the list shows only the products that the store has. */
	inStore?: boolean;
	status?: Status;
}

/**
 * Shows how many products are saved, and in a store how many of them are in stock there, with a
 * switch to show only those. Raises "in-store:switch" (whether it is on).
 */
export default class WishlistHeaderView extends BaseView<WishlistHeaderViewOptions> {
	static readonly STATUS_OUT_OF_STORE = "out_of_store";
	static readonly STATUS_IN_STORE = "in_store";

	declare collection: Collection<BaseWishlistProduct>;
	override status: Status;
	readonly #parts = new ViewParts(this.el);
	readonly #switch: SwitchView;

	constructor(options: WishlistHeaderViewOptions) {
		super(options);
		const { collectionInStore, inStore, status = getStatus() } = this.options;
		this.status = status;
		this.#switch = new SwitchView({
			field: "inStore",
			addClass: "inStore-switch",
			buttons: [{ value: 0 }, { value: 1 }],
			selected: Number(inStore),
		});
		this.addSubView("inStoreSwitch", this.#switch);
		this.listenTo(this.#switch, "select", this.onInStoreSwitch);
		this.listenTo(this.collection, "update reset", this.render);
		if (collectionInStore)
			this.listenTo(collectionInStore, "update reset sync", this.render);
		this.listenTo(
			context.pubsub,
			"in:locator out:locator",
			this.onLocatorInOut,
		);
	}

	override addClass(): string {
		return "wishlist-header";
	}

	/** Makes this the header of another list. */
	setCollection(collection?: Collection<BaseWishlistProduct>): void {
		if (!collection) return;
		this.stopListening(this.collection);
		this.collection = collection;
		this.listenTo(collection, "update reset", this.render);
		if (this.rendered) this.render();
	}

	override onRender(rendered: boolean): void {
		const parts = this.#parts;
		if (!rendered) {
			const label = `in-store-${this.cid}`;
			setContent(this.el, wishlist_header(label));
			this.#switch.el.setAttribute("aria-labelledby", label);
			this.showSubView("inStoreSwitch", this.#switch, ".js-in-store");
		}
		const { length } = this.collection;
		const text = this.options.group
			? "WISHLIST->LENGTH"
			: "WISHLIST->GROUP_LENGTH";
		parts.write("count", stressNumber(l(text, { length })));
		parts.show("reminder", currentCountryIsItaly());
		this.changeStatus(this.status);
		this.el.hidden = length === 0;
	}

	onLocatorInOut(): void {
		this.changeStatus(getStatus());
	}

	onInStoreSwitch(value: string | number): void {
		this.options.inStore = Number(value) === 1;
		this.trigger("in-store:switch", this.options.inStore);
	}

	/** While the switch is on it stays visible, so that the customer can turn it off. */
	override changeStatus(status: Status): void {
		this.status = status;
		const isHere = status === WishlistHeaderView.STATUS_IN_STORE;
		const length = isHere ? this.getInStoreStockCount() : 0;
		const isShown = isHere && (length > 0 || this.options.inStore === true);
		this.#parts.show("in-store", isShown);
		if (isShown)
			this.#parts.write(
				"in-store-count",
				l("WISHLIST->IN_STORE_LENGTH", { length }),
			);
	}

	getInStoreStockCount(): number {
		return this.options.collectionInStore?.count(this.collection) ?? 0;
	}
}

/** Writes the number in the text in bold. */
function stressNumber(text: string): Markup {
	const [before, number, after] = text.split(/(\d(?:[.,]?\d)*)/);
	return html`${before}<b>${number}</b>${after}`;
}

function getStatus(): Status {
	return isInStore() ? "in_store" : "out_of_store";
}
