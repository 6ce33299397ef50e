import context from "ambientbox";
import { create, requireClass } from "classbin";
import type { Collection } from "modelbase";
import { inTime } from "platform/inTime";
import { cover } from "../core/requests/covered";
import { sendCovered } from "../core/requests/sendCovered";
import { fetchProduct } from "../products/fetchProduct";
import type Product from "../products/Product";
import type BaseWishlistProduct from "./BaseWishlistProduct";
import { getList } from "./lists";
import WishlistController from "./WishlistController";

/** Lets the customer choose a size for a product that was saved without one. */
export function chooseSize(wish: BaseWishlistProduct): void {
	if (wish.product) {
		openSizes(wish, wish.product);
		return;
	}
	const uncover = cover();
	readSizes(String(wish.id), (error, product) => {
		uncover();
		if (error) context.pubsub.trigger("error", error);
		if (!product) return;
		wish.product = product;
		openSizes(wish, product);
	});
}

/** Sizes that are sold out can be chosen, too: the customer may wait for one. */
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

/** Reads the product, and calls back when the stock of its sizes is known, too. */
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

/**
 * Saves the new size before it removes the old entry. If a request fails, at least one of them
 * stays on the wishlist.
 */
function replace(wish: BaseWishlistProduct, sku: string): void {
	const chosen = { sku, model: wish, b2c: wish.isB2C, notify: false };
	const old = { sku: String(wish.id) };
	sendCovered((_handlers, done) =>
		WishlistController.addProduct(chosen, (error) => {
			if (error) done(error);
			else whenListed(sku, () => WishlistController.removeProduct(old, done));
		}),
	);
}

/**
 * Waits until the new size is in the list, which can be a moment after the answer of the shop.
 * Otherwise the old entry could be the only product on the page of a category, and the page
 * would close when it is removed.
 */
function whenListed(sku: string, done: () => void): void {
	const list: Collection = getList();
	const look = () => {
		if (list.get(sku)) finish();
	};
	const finish = inTime(() => {
		list.off("add", look);
		done();
	});
	list.on("add", look);
	look();
}
