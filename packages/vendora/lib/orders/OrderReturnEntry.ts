import { l } from "../core/country/localizations";
import CoreModel, { type Attributes } from "../core/records/CoreModel";
import { type FieldFault, isMissing, listFaults } from "../core/records/faults";
import type Product from "../products/Product";
import type OrderEntry from "./OrderEntry";

export interface OrderReturnEntryAttributes {
	/** The `cid` of the order's row. It is never sent. */
	id?: string;
	/** The code of the reason. */
	motivationCode?: string;
	description?: string;
	/** Up to three JPEGs in base64. */
	images?: string[];
	/** Whether the customer wants another size or colour, and not the money. */
	isExchange?: boolean;
	/** The size that was bought, as a number. */
	entryNumber?: number | string;
	/** The size that the customer wants in exchange. */
	requestedSku?: string;
	/** The product in the colour that the customer wants in exchange. It is never sent. */
	product?: Product;
}

/** The request to return or exchange one piece. */
export default class OrderReturnEntry extends CoreModel<OrderReturnEntryAttributes> {
	declare orderEntry: OrderEntry | undefined;

	override validate({
		motivationCode,
	}: OrderReturnEntryAttributes): FieldFault[] | undefined {
		return listFaults(
			isMissing(motivationCode) && [
				"motivation",
				l("ORDER_RETURN->MOTIVATION_MANDATORY"),
			],
		);
	}

	isExchange(): boolean {
		return this.get("isExchange") === true;
	}

	/** The colour and size that the customer wants in exchange, as "Navy blue, 44". */
	describeWish(): string {
		const { product, requestedSku } = this.attributes;
		const size = product?.getSizeVariant(requestedSku ?? "")?.getLocalSize();
		return [product?.translate("color"), size].filter(Boolean).join(", ");
	}

	toBody(): Attributes {
		const { id, product, ...body } = this.attributes;
		return body;
	}
}
