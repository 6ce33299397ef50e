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

/** The customer's orders. A tap opens an order, and pulling the list down reads all of them again. */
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

	/** The list takes the next tap once the page has moved in. */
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
