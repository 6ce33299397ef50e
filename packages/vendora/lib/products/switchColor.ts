import context from "ambientbox";
import { fetchProduct } from "./fetchProduct";
import type Product from "./Product";

type Restore = () => void;

/** How to bring back what a product was before it became another colour. */
const restores = new WeakMap<Product, Restore>();

/**
 * Makes a product another colour of its article. The customer waits until that is there;
 * the callback comes when the stock of its sizes is known as well. When there is no such
 * colour to be had, she is told, and the product is what it was.
 */
export function switchColor(
	product: Product,
	code: string,
	done: (isSwitched: boolean) => void,
): void {
	const { loadingScreen, notificationCenter, pubsub } = context;
	if (!restores.has(product)) restores.set(product, keep(product));
	const onStocks = () => done(true);
	// The stocks of the colour before can still be on their way.
	const awaitStocks = () => product.once("stock:fetch", onStocks);
	loadingScreen?.show();
	// What the last colour lacked, this one may have.
	notificationCenter?.hide();
	product.clear({ silent: true });
	product.set({ code }, { silent: true });
	product.once("fetch", awaitStocks);
	fetchProduct(product, (error) => {
		const restore = restores.get(product);
		restores.delete(product);
		loadingScreen?.hide();
		if (!error) return;
		product.off("fetch", awaitStocks).off("stock:fetch", onStocks);
		// Of two colours chosen in a hurry, only the first failure brings it back.
		if (restore && !error.isAborted) {
			restore();
			pubsub.trigger("error", error);
		}
		done(false);
	});
}

/** Text, price and pictures stand again at once, and follow the live database anew. */
function keep(product: Product): Restore {
	const sizeVariants = product.sizeVariants.toJSON();
	const record = { ...product.attributes, sizeVariants };
	const price = { ...product.price?.attributes };
	return () => {
		product.clear({ silent: true });
		const attributes = product.parse(record, { bind: false });
		product.price?.set(price);
		product.set(attributes);
		product.once("sync", () => product.fetchStocks());
		product.fetch();
	};
}
