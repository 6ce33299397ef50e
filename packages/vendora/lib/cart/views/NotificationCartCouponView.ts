/*
 * A toast about the cart's coupon. It keeps what the general notification describes and sets one
 * fixed, localized description.
 */
import { l } from "../../core/country/localizations";
import NotificationView from "../../core/views/toasts/NotificationView";
import type { Toast } from "../../core/views/toasts/notification";

export default class NotificationCartCouponView extends NotificationView {
	override className(): string {
		return `${super.className()} notification-cart-coupon`;
	}

	protected override describe(): Toast {
		const description = l("CART->COUPON_NOTIFICATION_DESCRIPTION");
		// Comes after the spread, so it replaces a description from the base class.
		return { ...super.describe(), description };
	}
}
