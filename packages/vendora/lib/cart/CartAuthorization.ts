import CoreModel, { type CoreModelOptions } from "../core/records/CoreModel";
import { cartUrl } from "./cartUrl";
import type { CartAtShop } from "./Purchase";

interface AuthorizationOptions extends CoreModelOptions {
	parent?: CartAtShop;
}

/** Asks the shop whether every line can be bought. The failure lists the sizes that are sold out. */
export default class CartAuthorization extends CoreModel {
	declare options: AuthorizationOptions;

	override url(): string {
		return `${cartUrl(this.options.parent?.getCode())}/authorization`;
	}
}
