/*
 * Draws one order as a row and tells the list how high that row is. Rows are used again for other
 * orders, so `#show` writes or switches each part anew and leaves nothing of the order before. The
 * height from `getSize` and the line of points both depend on `hasLoyaltyCard`, and have to change
 * together.
 */
import { ListItemView, setContent } from "paneworks";
import { formatPoints } from "../../core/helpers/currency";
import { writeDay } from "../../core/helpers/writeDay";
import ViewParts from "../../core/views/ViewParts";
import { hasLoyaltyCard } from "../hasLoyaltyCard";
import { nameOrder } from "../nameOrder";
import type Order from "../Order";
import { OrderStatus } from "../orderValues";
import orders_list_item from "./orders_list_item";
import "./OrdersListItemView.css";

/** The class of a row for each state. An unknown state looks like an order that is being prepared. */
const CLASSES: Record<string, string> = {
	[OrderStatus.Cancelled]: "cancelled",
	[OrderStatus.Processing]: "processing",
	[OrderStatus.Delivered]: "delivered",
	[OrderStatus.Shipped]: "shipped",
	[OrderStatus.PartiallyCompleted]: "partially-completed",
	[OrderStatus.AvailableOnStore]: "available-on-store",
};

/** An order in the list of all orders. */
export default class OrdersListItemView extends ListItemView<Order> {
	static readonly ORDERS_LIST_ITEM_HEIGHT = 176;
	/** The height without the line of the points. */
	static readonly ORDERS_LIST_ITEM_NO_FIDELITY_HEIGHT = 151;

	readonly #parts = new ViewParts(this.el);

	/**
	 * With a loyalty card a row is 176 high, and without one 151, as the line of points is
	 * missing. A row that has no order yet gets the full height.
	 */
	static getSize(order?: Order): number {
		return !order || hasLoyaltyCard()
			? OrdersListItemView.ORDERS_LIST_ITEM_HEIGHT
			: OrdersListItemView.ORDERS_LIST_ITEM_NO_FIDELITY_HEIGHT;
	}

	override onRender(rendered: boolean): void {
		if (!rendered) setContent(this.el, orders_list_item());
		this.el.style.opacity = this.model ? "1" : "0";
		if (this.model) this.#show(this.model);
	}

	#show(order: Order): void {
		const { code, placed, status, statusDisplay } = order.attributes;
		const { fidelityCardRewardPoints } = order.attributes;
		const { firstName = "", lastName = "" } =
			order.shippingAddress?.attributes ?? {};
		const parts = this.#parts;
		// "COMPLETED" has no class of its own and gets "processing", and so does an order without
		// a status.
		const mark = CLASSES[status ?? ""] ?? CLASSES[OrderStatus.Processing];
		// Goes through all the classes, so that the one of the previous order is taken off.
		for (const name of Object.values(CLASSES))
			this.el.classList.toggle(name, name === mark);
		parts.write("code", nameOrder(code));
		parts.write("placed", writeDay(placed));
		parts.writeIfAny("status", statusDisplay);
		parts.show("points", hasLoyaltyCard());
		// A missing or unreadable number of points counts as 0.
		const points = Number(fidelityCardRewardPoints) || 0;
		parts.write("points-value", formatPoints(points));
		// The defaults above catch undefined, and `??` catches null. `trim` removes the space that
		// is left when one name is missing.
		parts.write("recipient", `${firstName ?? ""} ${lastName ?? ""}`.trim());
		this.#showTotal(order);
	}

	/** When loyalty points have paid a part, the full price is shown crossed out before the total. */
	#showTotal(order: Order): void {
		const { totalPriceBeforeFidelityDiscount: full, totalPrice } = order;
		const total = totalPrice.getOriginalPrice() ?? 0;
		// A full price of 598 and a total of 573 count as discounted. With a total of 0 or none,
		// no crossed-out price is shown.
		const isDiscounted = total > 0 && (full.getOriginalPrice() ?? 0) > total;
		const parts = this.#parts;
		parts.writeIfAny(
			"subtotal",
			isDiscounted ? full.getFormattedOriginalPrice() : null,
		);
		parts.write("total", total ? totalPrice.getFormattedOriginalPrice() : "");
		parts.mark("prices", "reduced", isDiscounted);
		parts.mark("total", "discounted", isDiscounted);
	}
}
