/*
 * Shows an error as a toast that interrupts screen readers, with an alert icon whatever the
 * record's showIcon says.
 */
import NotificationView from "./NotificationView";
import type { Toast } from "./notification";

export default class NotificationErrorView extends NotificationView {
	override className(): string {
		return `${super.className()} notification-error`;
	}

	protected override getRole(): "alert" {
		return "alert";
	}

	protected override describe(): Toast {
		return { icon: "icon-alert", message: this.getMessage() };
	}
}
