import type { BaseView, BaseViewOptions, State } from "paneworks";
import type Product from "../Product";
import type ProductPrice from "../ProductPrice";
import type SimilarProducts from "../SimilarProducts";

export interface KeepOptions {
	/** The size, or without one the code of the product. */
	sku: string | undefined;
	model: Product;
	analyticsEventName: string;
	b2c?: boolean;
}

type Keep = (options: KeepOptions, done?: (error?: unknown) => void) => void;

interface Strip extends BaseViewOptions {
	collection: SimilarProducts;
}

interface Points extends BaseViewOptions {
	price: ProductPrice | undefined;
}

interface Question {
	type: "product";
	productCode: string | undefined;
	productName: string | null;
}

/**
 * What the screens of a product use of other features, and leave out where it isn't
 * registered. A feature that declares its own takes the place of the line here.
 */
declare module "classbin" {
	interface Classes {
		SwipeProductsListView?: new (options: Strip) => BaseView;
		FidelityPointsView?: new (options: Points) => BaseView;
		WishlistController?: { addProduct: Keep };
		/** The requests made inside a store are a package above this one. */
		StorePickingController?: { addProduct: Keep };
		StoresController?: { openStoreLocatorPage(state?: State | null): void };
		ContactUsController?: {
			openContactUsPage(state?: State | null, question?: Question): void;
		};
	}
}
