/*
 * Holds size records and finds one by its displayed label.
 */
import CoreCollection from "../core/records/CoreCollection";
import SizeVariant from "./SizeVariant";

/** The sizes of a product. */
export default class SizeVariants extends CoreCollection<SizeVariant> {
	override get model() {
		return SizeVariant;
	}

	/**
	 * If two sizes share a label, the first wins.
	 */
	getSizeVariantByLocalSize(label: string): SizeVariant | undefined {
		return this.models.find((size) => size.getLocalSize() === label);
	}
}
