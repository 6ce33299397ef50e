/*
 * Fixes `ReturnReason` as the record class of the generic choices, under the name "returnReasons".
 */
import Choices from "../core/records/Choices";
import ReturnReason from "./ReturnReason";

export default class ReturnReasons extends Choices<ReturnReason> {
	override get model() {
		return ReturnReason;
	}

	override get listName(): string {
		return "returnReasons";
	}
}
