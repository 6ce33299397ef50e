import type { Model } from "modelbase";
import CoreModel from "./CoreModel";

/** What a toast shows, and how. Whoever raises "notify" may add more. */
interface NotificationAttributes {
	message?: string;
	/** The class of the view that shows it, when it isn't the plain toast. */
	view?: string;
	vibrate?: boolean;
	/** A further class for the element, such as "success". */
	customCss?: string;
	categoryId?: string | number;
	autohide?: boolean;
	/** In milliseconds. */
	timeout?: number;
	showIcon?: boolean;
	/** What was put into the cart or on the wishlist. */
	product?: Model;
	/** What the toast of a loyalty discount tells. */
	useFidelityDiscount?: boolean;
	fidelityValue?: number;
	fidelityPoints?: string;
	fidelityCurrency?: string;
	[name: string]: unknown;
}

/** One toast of the notification centre. */
export default class Notification extends CoreModel<NotificationAttributes> {}
