import context from "ambientbox";
import { getClass } from "classbin";
import type { BaseView, BaseViewOptions } from "paneworks";
import { openUrl } from "../../core/requests/urls";
import type Banner from "../Banner";
import type BannerProduct from "../BannerProduct";
import BannerProducts from "../BannerProducts";

interface CardOptions extends BaseViewOptions {
	model: BannerProduct;
	/** Whether the dots of the other colours show. */
	colors: boolean;
	/** Whether name and price show. */
	details: boolean;
	calculateMargin: boolean;
	/** In pixels. */
	itemWidth?: number;
}

declare module "classbin" {
	/** What isn't registered yet; its view takes the place of the line. */
	interface Classes {
		ProductsListItemView?: new (options: CardOptions) => BaseView;
	}
}

/** The products that came with a banner. */
export function readProducts(banner: Banner): BannerProducts {
	return new BannerProducts(banner.getList("products"), { parse: true });
}

/** The same cards as in the lists of the catalogue, one a product. */
export function createCards(
	banner: Banner,
	products: BannerProducts,
	options: Pick<CardOptions, "colors" | "itemWidth" | "state">,
): BaseView[] {
	// Until the catalogue has its cards, the pictures alone stand there.
	const Card =
		getClass("ProductsListItemView") ?? getClass("BannerProductItemView");
	const details = banner.get("productinfo") === true;
	return products.map(
		(model) =>
			new Card({
				model,
				details,
				calculateMargin: false,
				className: "products-list-item js-clickable",
				...options,
			}),
	);
}

/** Opens the product of a card; what stands beside the cards leads where the banner does. */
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
	const state = view.getState() ?? undefined;
	getClass("ProductsController").openProductPage(code, { state });
}
