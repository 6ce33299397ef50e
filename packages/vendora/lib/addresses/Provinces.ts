import { currentCountryIsItaly } from "../core/country/countries";
import Province from "./Province";
import Regions from "./Regions";

export default class Provinces extends Regions<Province> {
	override get model() {
		return Province;
	}

	override get listName(): string {
		return "provinces";
	}

	/** Other countries may have none. In Italy no address can be saved without one. */
	override get contentNames(): string[] | undefined {
		return currentCountryIsItaly() ? [this.listName] : undefined;
	}
}
