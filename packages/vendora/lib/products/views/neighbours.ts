import type { BaseView, BaseViewOptions } from "paneworks";
import type ProductPrice from "../ProductPrice";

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
	}
}
