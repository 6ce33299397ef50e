import Province from "./Province";
import Regions from "./Regions";

export default class Provinces extends Regions<Province> {
	override get model() {
		return Province;
	}

	override get listName(): string {
		return "provinces";
	}
}
