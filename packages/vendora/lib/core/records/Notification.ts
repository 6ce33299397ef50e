import type { Model } from "modelbase";
import { l } from "../country/localizations";
import CoreModel, { type Attributes } from "./CoreModel";

/** Whatever can be put into the cart or on the wishlist; as a text it is described. */
export interface NotifiedProduct extends Model {
	getProductImage(): Model | null | undefined;
}

/** What a toast shows, and how. Whoever raises "notify" may add more. */
export interface NotificationAttributes {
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
	/** A check mark, for what has been done. */
	showIcon?: boolean;
	/** What was put into the cart or on the wishlist. */
	product?: NotifiedProduct;
	/** What the toast of a loyalty discount tells. */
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

	/** What nobody has put into words, the customer reads in their language. */
	override parse(answer: Attributes, options?: unknown): Attributes {
		const attributes = super.parse(answer, options);
		if (attributes.message !== "UnknownError") return attributes;
		return { ...attributes, message: l("SERVER_ERROR->UNKNOWN_ERROR") };
	}
}
