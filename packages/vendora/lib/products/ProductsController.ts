import context from "ambientbox";
import type { Middleware } from "routeworks";
import {
	type AddToCartOptions,
	addProductToCart,
} from "../cart/addProductToCart";
import { findCategory } from "../categories/findCategory";
import type { SearchData } from "../search/SearchProducts";
import { fetchProduct } from "./fetchProduct";
import { type OpenProductOptions, openProduct } from "./openProduct";
import { pushResults, readSearch, searchQuickly } from "./openResults";
import type Product from "./Product";
import { forgetPreferredSizes } from "./preferredSize";

/** Opens products and lists of them, and puts them into the cart. */
export default class ProductsController {
	/** Takes the code of a product or of a size. */
	static openProductPage = openProduct;
	static fetchProduct = fetchProduct;
	static forgetPreferredSizes = forgetPreferredSizes;
	/** Searches for a typed text. */
	static openSearchProductsPage = searchQuickly;
	static pushSearchProductsPageView = pushResults;

	/** The step of "products/:productCode" and "products/:productCode/:action". */
	static openProductPageMiddleware: Middleware = ({ params }, next) => {
		const [code, action] = params;
		ProductsController.openProductPage(code ?? "", { action: action ?? "" });
		next();
	};

	/** Opens the product of a scanned label in a dialog. */
	static openMiniProductPage(
		code: string | number,
		options: OpenProductOptions = {},
		done?: (error: unknown, product: Product | null) => void,
	): void {
		ProductsController.openProductPage(
			code,
			{ miniProductPage: true, ...options },
			done,
		);
	}

	/** A step for paths that contain a text. It searches for the text as if the customer had typed it. */
	static searchProductsPage: Middleware = ({ params }, next) => {
		ProductsController.openSearchProductsPage(params[0] ?? "");
		next();
	};

	/** A step for paths with the code of a category. */
	static productsPageMiddleware: Middleware = ({ params }, next) => {
		ProductsController.openProductsPage(params[0] ?? "");
		next();
	};

	/** The step of "search/*query". */
	static openSearchProductsPageMiddleware: Middleware = (
		{ params, tabs },
		next,
	) => {
		const [path, query] = params;
		const text = (path ?? "").replaceAll(":", " ");
		const { category: categoryCode, filters, data } = readSearch(query);
		const state = tabs.getActiveState();
		const open = (title: string) => {
			const search = { ...data, text, categoryCode, title };
			ProductsController.pushSearchProductsPageView(state, {
				data: search,
				filters,
			});
		};
		if (text || !categoryCode) open(text);
		else findCategory(categoryCode, (category) => open(String(category ?? "")));
		next();
	};

	/** The step of "categories/:categoryId". */
	static openCategoriesPageMiddleware: Middleware = (
		{ params, tabs },
		next,
	) => {
		const [categoryCode, query] = params;
		const { filters, data } = readSearch(query);
		const state = tabs.getActiveState();
		findCategory(categoryCode ?? "", (category, failure) => {
			// When the categories can't be read, the products can still come.
			if (!category && !failure) return;
			const title = String(category ?? "");
			const search = { ...data, text: "", categoryCode, title };
			ProductsController.pushSearchProductsPageView(state, {
				data: search,
				filters,
			});
		});
		next();
	};

	/** Puts a size into the cart, and tells the customer. */
	static addProductToCart(
		size: string | AddToCartOptions,
		done?: (error?: unknown) => void,
	): void {
		addProductToCart(typeof size === "object" ? size : { sku: size }, done);
	}

	/** Lists the products of a category. */
	static openProductsPage(
		categoryCode: string,
		query: string | SearchData = "",
		state = context.tabs.getActiveState(),
	): void {
		findCategory(categoryCode, (category, failure) => {
			// When the categories can't be read, the products can still come.
			if (!category && !failure) return;
			const search = typeof query === "string" ? { text: query } : query;
			const title = String(category ?? "");
			const data = { ...search, categoryCode, title };
			pushResults(state, { data }, (failure) => {
				// Without an answer the page itself shows the failure.
				const { status } = Object(failure);
				if (status !== 0) context.pubsub.trigger("error", failure);
			});
		});
	}
}
