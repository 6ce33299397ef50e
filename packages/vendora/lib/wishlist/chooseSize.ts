import context from "ambientbox";
import { create, requireClass } from "classbin";
import type { Collection } from "modelbase";
import { fetchProduct } from "../products/fetchProduct";
import type Product from "../products/Product";
import type BaseWishlistProduct from "./BaseWishlistProduct";
import { getList } from "./lists";
import WishlistController from "./WishlistController";

const PATIENCE_MS = 3000;

/** Lets the customer choose the size of what she saved without one. */
export function chooseSize(wish: BaseWishlistProduct): void {
	const { loadingScreen, pubsub } = context;
	if (wish.product) {
		openSizes(wish, wish.product);
		return;
	}
	loadingScreen?.show();
	readSizes(String(wish.id), (error, product) => {
		loadingScreen?.hide();
		if (error) pubsub.trigger("error", error);
		if (!product) return;
		wish.product = product;
		openSizes(wish, product);
	});
}

/** Also those that are sold out: she may wait for one. */
function openSizes(wish: BaseWishlistProduct, product: Product): void {
	const options = {
		product,
		disableColorVariants: true,
		status: "size",
		sizeVariants: product.getSizeVariants(),
		productCode: wish.getCode(),
		showError: false,
	} as const;
	requireClass("ProductSelectorModal").showModal(options, (size) => {
		if (size) replace(wish, String(size.id));
	});
}

/** There is a choice once it is known what there is of each size. */
function readSizes(
	code: string,
	done: (error?: unknown, product?: Product) => void,
): void {
	const product = create("Product", { code });
	product.once("stock:fetch", () => done(null, product));
	fetchProduct(product, (error) => {
		if (!error) return;
		product.releaseFirebase();
		done(error.isAborted ? null : error);
	});
}

/** The new size is saved before the old wish goes: whatever fails, one of them is there. */
function replace(wish: BaseWishlistProduct, sku: string): void {
	const { loadingScreen, pubsub } = context;
	const finish = (error?: unknown) => {
		loadingScreen?.hide();
		if (error) pubsub.trigger("error", error);
	};
	const chosen = { sku, model: wish, b2c: wish.isB2C, notify: false };
	loadingScreen?.show();
	WishlistController.addProduct(chosen, (error) => {
		if (error) finish(error);
		else
			whenThere(sku, () =>
				WishlistController.removeProduct({ sku: String(wish.id) }, finish),
			);
	});
}

/** The live database tells a moment after the shop, and an emptied category has no page. */
function whenThere(sku: string, done: () => void): void {
	const list: Collection = getList();
	const go = () => {
		clearTimeout(timer);
		list.off("add", look);
		done();
	};
	const look = () => {
		if (list.get(sku)) go();
	};
	const timer = setTimeout(go, PATIENCE_MS);
	list.on("add", look);
	look();
}
