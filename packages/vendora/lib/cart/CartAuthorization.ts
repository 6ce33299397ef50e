import CoreModel, { type CoreModelOptions } from "../core/records/CoreModel";
import { cartUrl } from "./cartUrl";
import type { CartAtShop } from "./Purchase";

interface AuthorizationOptions extends CoreModelOptions {
	parent?: CartAtShop;
}

/** Whether all that is in a cart can be bought. A failure names what is sold out. */
export default class CartAuthorization extends CoreModel {
	declare options: AuthorizationOptions;

	override url(): string {
		return `${cartUrl(this.options.parent?.getCode())}/authorization`;
	}
}
