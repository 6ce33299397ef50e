/*
 * Builds the toast's message and description from the attributes of the notification's model, and
 * leaves the rest of the toast to the base class.
 */
import { l } from "../../core/country/localizations";
import NotificationView from "../../core/views/toasts/NotificationView";
import type { Toast } from "../../core/views/toasts/notification";

/** Tells that a loyalty discount was applied to the cart or taken off it. */
export default class NotificationCartFidelityView extends NotificationView {
	override className(): string {
		return `${super.className()} notification-cart-fidelity`;
	}

	protected override describe(): Toast {
		// These defaults stand in for undefined only; a null passes through to the text.
		const {
			useFidelityDiscount,
			fidelityCurrency: currency = "",
			fidelityValue: value = 0,
			fidelityPoints: points = "",
		} = this.model.attributes;
		const texts = useFidelityDiscount
			? {
					message: l("CART->FIDELITY_ADDED_NOTIFICATION"),
					description: l("CART->FIDELITY_ADDED_NOTIFICATION_DESCRIPTION", {
						currency,
						value,
						points,
					}),
				}
			: {
					message: l("CART->FIDELITY_REMOVED_NOTIFICATION"),
					description: l("CART->FIDELITY_REMOVED_NOTIFICATION_DESCRIPTION"),
				};
		// The texts come last so that they replace any message and description from the base
		// class.
		return { ...super.describe(), ...texts };
	}
}
