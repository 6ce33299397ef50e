/*
 * Renders a fixed list of sample notifications into the stage it is given. One
 * NotificationCenterView builds a view for each record, and the same center is then added to the
 * page in a fixed position. The button builds no toast itself: it only triggers an error on the
 * shared bus.
 */
import context from "ambientbox";
import { create } from "classbin";
import { Model } from "modelbase";
import type {
	NotificationAttributes,
	NotifiedProduct,
} from "../lib/core/records/Notification";
import NotificationCenterView from "../lib/core/views/toasts/NotificationCenterView";
import coat from "./support/coat.webp";
import prepareShop from "./support/prepareShop";

export const title = "Toasts";

const toasts: NotificationAttributes[] = [
	{ message: "Promocode removed" },
	{ message: "Press again to exit", showIcon: false },
	{ message: "Changes saved", customCss: "success" },
	{
		view: "NotificationAddToCartView",
		message: "Product added to cart",
		product: describe({ sku: "20412345678901" }),
	},
	{
		view: "NotificationAddToWishlistView",
		message: "Product added to wishlist",
		product: describe(),
	},
	{
		view: "NotificationCartCouponView",
		message: "Promocode AUTUMN10 applied",
	},
	{
		view: "NotificationCartFidelityView",
		useFidelityDiscount: true,
		fidelityCurrency: "€",
		fidelityValue: 10,
		fidelityPoints: "1.000",
	},
	{
		view: "NotificationErrorView",
		message: "Accept the terms of sale before proceeding",
	},
];

export async function show(stage: HTMLElement): Promise<void> {
	// Has to come first: it loads the texts and fills context.pubsub, which the button's handler
	// uses.
	await prepareShop();
	const center = new NotificationCenterView();
	for (const attributes of toasts) {
		// The spread leaves the sample in the list unchanged, and autohide comes last so that it
		// wins over a value in the sample.
		const record = create("Notification", { ...attributes, autohide: false });
		const toast = center.createNotificationView(record);
		toast.el.style.marginBottom = "var(--space-3)";
		stage.append(toast.render().el);
	}
	const button = document.createElement("button");
	button.className = "outline-button";
	button.textContent = "Raise an error";
	button.addEventListener("click", () => {
		context.pubsub.trigger("error", new Error("The coat is sold out"));
	});
	stage.append(button);
	center.el.style.position = "fixed";
	document.body.append(center.el);
}

/**
 * Has to stay a function declaration: the list above calls it while the module is still being
 * evaluated, which works only because declarations are hoisted.
 */
function describe(attributes = {}): NotifiedProduct {
	return Object.assign(new Model(attributes), {
		getProductImage: () => new Model({ url: coat }),
		toString: () => "Belted wool coat, camel, size 42",
	});
}
