import { l } from "../core/country/localizations";
import CoreModel, { type Attributes } from "../core/records/CoreModel";
import { type FieldFault, isMissing, listFaults } from "../core/records/faults";
import type Product from "../products/Product";
import type OrderEntry from "./OrderEntry";

export interface OrderReturnEntryAttributes {
	/** Which row of the order it is about: that record's own id. Never sent. */
	id?: string;
	/** The reason's. */
	motivationCode?: string;
	description?: string;
	/** Up to three JPEGs in base64. */
	images?: string[];
	/** For another size or colour, or else for the money. */
	isExchange?: boolean;
	/** The size that was bought, as a number. */
	entryNumber?: number | string;
	/** The size that she wants instead. */
	requestedSku?: string;
	/** In the colour that she wants. Never sent. */
	product?: Product;
}

/** What the customer says about one piece that goes back. */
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

	/** What she gets instead, as "Navy blue, 44". */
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
