import context from "ambientbox";
import { requireClass } from "classbin";
import {
	type ListRowOptions,
	type ListSelection,
	ListView,
	type ListViewOptions,
} from "paneworks";
import type Order from "../Order";
import OrdersListItemView from "./OrdersListItemView";

/** A customer's orders, each of which opens its page. Pulled down, it asks for them anew. */
export default class OrdersListView extends ListView<OrdersListItemView> {
	override defaults(): ListViewOptions {
		return {
			...super.defaults(),
			itemClass: "orders-list-item ruled",
			itemHeight: OrdersListItemView.ORDERS_LIST_ITEM_HEIGHT,
		};
	}

	override addClass(): string {
		return "orders-list";
	}

	override getListItemViewAtIndexWithOptions(
		_index: number,
		options: ListRowOptions<OrdersListItemView>,
	): OrdersListItemView {
		return new OrdersListItemView(options);
	}

	override getListItemSizeAtIndexWithOptions(
		_index: number,
		{ model }: { model: Order },
	): number {
		return OrdersListItemView.getSize(model);
	}

	/** The next tap counts when the page is there. */
	override onSelectItem(
		{ view }: ListSelection<OrdersListItemView>,
		done: () => void,
	): void {
		const { model } = view;
		if (!model) {
			done();
			return;
		}
		requireClass("OrdersController").openOrderPage(
			this.getState(),
			{ model },
			(page) => setTimeout(done, page?.getAnimationPushDuration()),
		);
	}

	override onRefresh(done: () => void): void {
		requireClass("OrdersController").fetchOrders((failure) => {
			if (failure) context.pubsub.trigger("error", failure);
			done();
		});
	}
}
