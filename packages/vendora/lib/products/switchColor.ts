import context from "ambientbox";
import { cover } from "../core/requests/covered";
import { fetchProduct } from "./fetchProduct";
import type Product from "./Product";

type Restore = () => void;

/**
 * For each product that is becoming another colour: the function that brings back the colour it
 * had before.
 */
const restores = new WeakMap<Product, Restore>();

/**
 * Turns a product into another colour of its article. The app is covered until the colour has
 * come. Calls back with true when the stock of its sizes has been read, too. When the colour
 * can't be read, the customer is told, the earlier colour comes back, and the callback gets
 * false.
 */
export function switchColor(
	product: Product,
	code: string,
	done: (isSwitched: boolean) => void,
): void {
	const { notificationCenter, pubsub } = context;
	if (!restores.has(product)) restores.set(product, rememberColor(product));
	const onStocks = () => done(true);
	// Stocks that come before "fetch" still belong to the last colour.
	const awaitStocks = () => product.once("stock:fetch", onStocks);
	const uncover = cover();
	// A toast about the last colour may not be true for this one.
	notificationCenter?.hide();
	product.clear({ silent: true });
	product.set({ code }, { silent: true });
	product.once("fetch", awaitStocks);
	fetchProduct(product, (error) => {
		const restore = restores.get(product);
		restores.delete(product);
		uncover();
		if (!error) return;
		product.off("fetch", awaitStocks).off("stock:fetch", onStocks);
		// When two colours were chosen quickly, only the first failure brings the earlier colour back.
		if (restore && !error.isAborted) {
			restore();
			pubsub.trigger("error", error);
		}
		done(false);
	});
}

/**
 * Remembers texts, price, pictures and colours. The returned function puts them back at once,
 * and lets the product follow the live database again.
 */
function rememberColor(product: Product): Restore {
	const sizeVariants = product.sizeVariants.toJSON();
	const record = { ...product.attributes, sizeVariants };
	const price = { ...product.price?.attributes };
	const colors = [...product.colorVariants.models];
	return () => {
		product.clear({ silent: true });
		const attributes = product.parse(record, { bind: false });
		product.price?.set(price);
		product.colorVariants.set(colors);
		product.set(attributes);
		// With a bad connection, "sync" can come late.
		product.once("sync", () => {
			product.colorVariants.fetch();
			product.fetchStocks();
		});
		product.fetch();
	};
}
