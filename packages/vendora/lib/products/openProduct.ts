import context from "ambientbox";
import { create, requireClass } from "classbin";
import type { State } from "paneworks";
import { l } from "../core/country/localizations";
import { cover } from "../core/requests/covered";
import { whenPagesAreThere } from "../core/views/whenPagesAreThere";
import { fetchProduct } from "./fetchProduct";
import type Image from "./Image";
import type Price from "./Price";
import Product from "./Product";
import type ProductPrice from "./ProductPrice";
import { isCatalogueCode, isSku } from "./productCodes";

/** A product as a list shows it. Its price can be an older one. */
export interface Card {
	readonly price?: Price | ProductPrice;
	getTitle(): string;
	getProductImage(): Image;
	isOnSale(): boolean;
	isSpecialPrice(): boolean;
}

export interface OpenProductOptions {
	/** The tab on which the page opens; by default the one in front. */
	state?: State;
	/** Whether to open the short sheet in place of the page. */
	miniProductPage?: boolean;
	/** A button that the page presses once the product has come: "add-wishlist" or "add-cart". */
	action?: string;
	/** The index and the query of the search that found the product. */
	algoliaIndexUsed?: string | null;
	algoliaQueryID?: string | null;
	seasonCode?: string;
	/** The card that was tapped. */
	card?: Card;
	analyticsScreenName?: string;
	analyticsList?: string;
}

type Done = (error: unknown, product: Product | null) => void;

/** Opens a product by its code or by the code of a size. The page comes first, and then the product is read. */
export function openProduct(
	code: string | number,
	options: OpenProductOptions = {},
	done: Done = () => {},
): void {
	if (!isCatalogueCode(code)) {
		report(new Error(l("PRODUCT->SKU_NOT_FOUND")), done);
		return;
	}
	const open = (product: Product) =>
		whenPagesAreThere(() => show(product, options, done));
	if (!isSku(code)) {
		open(new Product({ code: String(code) }));
		return;
	}
	const uncover = cover();
	const product = Product.createFromSKU(
		String(code),
		{ fetch: false },
		(error) => {
			uncover();
			if (error) report(error, done);
			else open(product);
		},
	);
}

/** Opens the page or the sheet at once, and closes it again when the product can't be read. */
function show(product: Product, options: OpenProductOptions, done: Done): void {
	const {
		algoliaIndexUsed = null,
		algoliaQueryID = null,
		seasonCode,
	} = options;
	const found = { algoliaIndexUsed, algoliaQueryID };
	product.set(seasonCode ? { ...found, seasonCode } : found, { silent: true });
	const close = options.miniProductPage
		? showSheet(product)
		: showPage(product, options);
	fetchProduct(product, (error) => {
		if (!error) {
			done(null, product);
			return;
		}
		close();
		if (error.isAborted) done(error, null);
		else report(options.miniProductPage ? error : toCustomerError(error), done);
	});
}

function showSheet(model: Product): () => void {
	const { state } = context;
	const sheet = requireClass("MiniProductModal").showModal({ state, model });
	return () => sheet.close();
}

function showPage(
	model: Product,
	{ state = context.tabs.getActiveState(), action, card }: OpenProductOptions,
): () => void {
	const masterDetails = state?.get("masterDetails") === true;
	const layout = masterDetails ? "small" : undefined;
	const page = create("ProductPage", {
		state,
		model,
		masterDetails,
		layout,
		action,
		card,
	});
	page.open();
	return () => page.close();
}

/**
 * Chooses the error for the customer when a page can't be opened. A page opens from a link or
 * a list, so its product was sold once. The code of a sheet comes from a label or was typed,
 * and can be wrong.
 */
function toCustomerError(error: Error): Error {
	const isGone = error.message === l("PRODUCTS->PRODUCT_NOT_FOUND");
	return isGone ? new Error(l("PRODUCTS->PRODUCT_NOT_AVAILABLE")) : error;
}

function report(error: Error, done: Done): void {
	context.pubsub.trigger("error", error);
	done(error, null);
}
