import type { Model } from "modelbase";
import type { BaseView, BaseViewOptions } from "paneworks";
import type ProductPrice from "../ProductPrice";

export interface KeepOptions {
	/** The size, or without one the code of the product. */
	sku: string | undefined;
	model: Model;
	analyticsEventName: string;
	b2c?: boolean;
}

type Keep = (options: KeepOptions, done?: (error?: unknown) => void) => void;

interface RemoveOptions {
	sku: string;
	/** Whether the sizes of the product go as well, where that is its code. */
	everySize?: boolean;
}

interface Points extends BaseViewOptions {
	price: ProductPrice | undefined;
}

/**
 * What the screens of a product use of other features, and leave out where it isn't
 * registered. A feature that declares its own takes the place of the line here.
 */
declare module "classbin" {
	interface Classes {
		FidelityPointsView?: new (options: Points) => BaseView;
		WishlistController?: {
			addProduct: Keep;
			removeProduct(
				options: RemoveOptions,
				done?: (error?: unknown) => void,
			): void;
		};
		/** The requests made inside a store are a package above this one. */
		StorePickingController?: { addProduct: Keep };
	}
}
