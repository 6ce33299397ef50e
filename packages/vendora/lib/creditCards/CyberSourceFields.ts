import { cartUrl } from "../cart/cartUrl";
import CoreModel, { type CoreModelOptions } from "../core/records/CoreModel";

interface CyberSourceFieldsOptions extends CoreModelOptions {
	cartCode?: string;
}

/** The fields about a cart that the card gateway needs besides the card. The shop signs them. */
export default class CyberSourceFields extends CoreModel<
	Record<string, string>
> {
	declare options: CyberSourceFieldsOptions;

	override url(): string {
		return `${cartUrl(this.options.cartCode)}/checkout/cc/fields`;
	}
}
