import context from "ambientbox";
import { create, requireClass } from "classbin";
import type { BaseView, State } from "paneworks";
import { openUrl } from "../../core/requests/urls";
import { whenPagesAreThere } from "../../core/views/whenPagesAreThere";
import { readProducts } from "../../products/readProducts";
import type ProductsListItemView from "../../products/views/ProductsListItemView";
import type Banner from "../Banner";
import type BannerProduct from "../BannerProduct";
import BannerProducts from "../BannerProducts";

interface CardOptions {
	/** The tab in which a product opens. */
	state: State | undefined;
	/** Whether the card shows the other colours. */
	colors: boolean;
	/** The width of a card, in pixels. */
	itemWidth?: number;
	/** Whether the picture leaves 5 px of that width to its neighbour. */
	calculateMargin?: boolean;
}

/** Makes the products that came with a banner. */
export function createProducts(banner: Banner): BannerProducts {
	const products = readProducts(banner.get("products"));
	return new BannerProducts(products, { parse: true });
}

/** Makes a card like those in the lists of products. */
export function createCard(
	banner: Banner,
	model: BannerProduct,
	options: CardOptions,
): ProductsListItemView {
	return create("ProductsListItemView", {
		model,
		details: banner.get("productinfo") === true,
		calculateMargin: false,
		className: "products-list-item js-clickable",
		...options,
	});
}

/** Opens the product of a tapped card. A tap beside the cards opens the address of the banner. */
export function openTapped(
	{ currentTarget }: JQuery.TriggeredEvent,
	view: BaseView & { model: Banner; products: BannerProducts },
): void {
	const code: string | null = currentTarget.getAttribute("data-product-code");
	if (!code) {
		openUrl(view.model.resolveActionUrl());
		return;
	}
	const product = view.products.get(code);
	context.pubsub.trigger("analytics", "banner_product_click", {
		products: [product],
	});
	const state = view.getState();
	whenPagesAreThere(() =>
		requireClass("ProductsController").openProductPage(code, {
			state,
			card: product,
		}),
	);
}
