/*
 * Extends the base notification with one more class name and a localized cart coupon description;
 * the rest of the toast stays as the base gives it.
 */
import type { Toast } from "../../../templates/notifications/notification";
import { l } from "../../utils/localizations";
import NotificationView from "./NotificationView";

export default class NotificationCartCouponView extends NotificationView {
	override className(): string {
		return `${super.className()} notification-cart-coupon`;
	}

	protected override describe(): Toast {
		const description = l("CART->COUPON_NOTIFICATION_DESCRIPTION");
		return { ...super.describe(), description };
	}
}
