/*
 * Builds the body of one request from the SKUs and the current visit, and derives the address it
 * is saved to from the same body. `askStaff` waits for a valid number before it creates one.
 */
import { CoreModel, utils } from "vendora";
import { getDeviceToken, getPickingId } from "../core/currentVisit";
import { storeUrl } from "../core/urls";
import { createRequestId } from "./createRequestId";

interface RequestAttributes {
	device_token: string | null;
	picking_id: string | null;
	request_id: string;
	channel: string;
	device_id: string;
	items: { sku: string; quantity: number }[];
}

/** One request to the staff of a store, for all sizes that they are to bring. */
export default class CreateRequest extends CoreModel<RequestAttributes> {
	/**
	 * The visit is read once, here, so a later change of it alters neither body nor address.
	 */
	static of(skus: string[]): CreateRequest {
		return new CreateRequest({
			device_token: getDeviceToken(),
			picking_id: getPickingId(),
			request_id: String(createRequestId()),
			channel: "B2C",
			device_id: "",
			items: skus.map((sku) => ({ sku, quantity: 1 })),
		});
	}

	override url(): string {
		return storeUrl(utils.path`/picking/${this.get("picking_id")}`);
	}
}
