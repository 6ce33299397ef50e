import { cartUrl } from "../cart/cartUrl";
import CoreModel, { type CoreModelOptions } from "../core/records/CoreModel";

interface CyberSourceFieldsOptions extends CoreModelOptions {
	cartCode?: string;
}

/** What the card gateway wants to hear of a cart besides the card, signed by the shop. */
export default class CyberSourceFields extends CoreModel<
	Record<string, string>
> {
	declare options: CyberSourceFieldsOptions;

	override url(): string {
		return `${cartUrl(this.options.cartCode)}/checkout/cc/fields`;
	}
}
