import CoreCollection from "../core/records/CoreCollection";
import OrderReturnEntry from "./OrderReturnEntry";

/** The pieces that are to go back, each once. */
export default class OrderReturnEntries extends CoreCollection<OrderReturnEntry> {
	override get model() {
		return OrderReturnEntry;
	}
}
