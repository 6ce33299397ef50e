/*
 * Holds `State` records under the list name "states", with the search methods of `Regions`.
 */
import Regions from "./Regions";
import State from "./State";

export default class States extends Regions<State> {
	override get model() {
		return State;
	}

	override get listName(): string {
		return "states";
	}
}
