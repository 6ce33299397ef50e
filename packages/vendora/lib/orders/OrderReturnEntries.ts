import CoreCollection from "../core/records/CoreCollection";
import OrderReturnEntry from "./OrderReturnEntry";

/** The pieces of an order that the customer wants to return, each once. */
export default class OrderReturnEntries extends CoreCollection<OrderReturnEntry> {
	override get model() {
		return OrderReturnEntry;
	}
}
