/*
 * Tells Choices to build Interest records and to use the list name "interests".
 */
import Choices from "../core/records/Choices";
import Interest from "./Interest";

export default class Interests extends Choices<Interest> {
	override get model() {
		return Interest;
	}

	override get listName(): string {
		return "interests";
	}
}
