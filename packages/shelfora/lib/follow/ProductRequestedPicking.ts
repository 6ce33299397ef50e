import { CoreModel } from "vendora";

export interface RequestedAttributes {
	sku: string;
	/** The id of the request to which the product belongs. */
	request_id: string | null;
	/** The state of the whole request: one of the constants STATUS_REQUEST_…. */
	request_status: string | null;
	/** The state of the product: one of the constants STAUTS_…. */
	status: number | string | null;
}

/** A size that was requested from the staff of a store today. */
export default class ProductRequestedPicking extends CoreModel<RequestedAttributes> {
	static readonly STATUS_REQUEST_OPEN = "OPEN";
	static readonly STATUS_REQUEST_OK = "DONE_OK";
	static readonly STATUS_REQUEST_FAIL = "DONE_FAIL";
	static readonly STATUS_REQUEST_CANCELLED = "CANCELLED";
	static readonly STATUS_REQUEST_DELIVERED = "DELIVERED";

	/** Misspelt on purpose: others compare with the constants by these names. */
	static readonly STAUTS_NEW = 1;
	static readonly STAUTS_TAKEN_BY_OPERATOR = 2;
	static readonly STAUTS_CANCELED = 3;
	static readonly STAUTS_COLLECTED_BY_OPERATOR = 4;
	static readonly STAUTS_NOT_FOUND = 5;
	static readonly STAUTS_GROUP_CLOSED_BY_POSITIVE = 6;
	static readonly STAUTS_GROUP_CLOSED_BY_NEGATIVE = 7;
	static readonly STAUTS_DELIVERED = 8;
	static readonly STAUTS_EDITED = 9;

	override get idAttribute(): string {
		return "sku";
	}

	override defaults(): Partial<RequestedAttributes> {
		return { request_id: null, request_status: null, status: null };
	}

	override parse(answer: Partial<RequestedAttributes>, options?: unknown) {
		const { request_status: state, ...record } = super.parse(answer, options);
		const isText = typeof state === "string";
		return { ...record, request_status: isText ? state.toUpperCase() : null };
	}
}
