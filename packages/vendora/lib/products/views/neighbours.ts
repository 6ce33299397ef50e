import type { Model } from "modelbase";
import type { BaseView, BaseViewOptions } from "paneworks";
import type { ProductEvent } from "../../analytics/busEvents";
import type ProductPrice from "../ProductPrice";

export interface KeepOptions {
	/** The size, or without one the code of the product. */
	sku: string | undefined;
	model: Model;
	analyticsEventName: ProductEvent;
	b2c?: boolean;
}

type Keep = (options: KeepOptions, done?: (error?: unknown) => void) => void;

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
		/** The requests made inside a store are a package above this one. */
		StorePickingController?: { addProduct: Keep };
	}
}
