/*
 * Tells Choices to build Occupation records and to use the list name "occupations".
 */
import Choices from "../core/records/Choices";
import Occupation from "./Occupation";

export default class Occupations extends Choices<Occupation> {
	override get model() {
		return Occupation;
	}

	override get listName(): string {
		return "occupations";
	}
}
