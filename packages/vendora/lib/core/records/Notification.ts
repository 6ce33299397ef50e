import type { Model } from "modelbase";
import { l } from "../country/localizations";
import CoreModel, { type Attributes } from "./CoreModel";

/** A product that was put into the cart or on the wishlist. `toString` gives its name. */
export interface NotifiedProduct extends Model {
	getProductImage(): Model | null | undefined;
}

/** What a toast shows, and how. The caller of "notify" may add more. */
export interface NotificationAttributes {
	message?: string;
	/** The name of the view that shows it; the plain toast by default. */
	view?: string;
	vibrate?: boolean;
	/** A further class for the element, such as "success". */
	customCss?: string;
	categoryId?: string | number;
	autohide?: boolean;
	/** In milliseconds. */
	timeout?: number;
	/** Whether it has a check mark. */
	showIcon?: boolean;
	/** The product that was put into the cart or on the wishlist. */
	product?: NotifiedProduct;
	/** The toast of a loyalty discount shows these. */
	useFidelityDiscount?: boolean;
	fidelityValue?: number;
	fidelityPoints?: string;
	fidelityCurrency?: string;
	[name: string]: unknown;
}

/** Long enough to read two lines. */
const TIMEOUT_MS = 5000;

/** One toast of the notification centre. */
export default class Notification extends CoreModel<NotificationAttributes> {
	override defaults(): NotificationAttributes {
		return {
			view: "NotificationView",
			autohide: true,
			timeout: TIMEOUT_MS,
			showIcon: true,
		};
	}

	/** An unknown error gets a message in the customer's language. */
	override parse(answer: Attributes, options?: unknown): Attributes {
		const attributes = super.parse(answer, options);
		if (attributes.message !== "UnknownError") return attributes;
		return { ...attributes, message: l("SERVER_ERROR->UNKNOWN_ERROR") };
	}
}
