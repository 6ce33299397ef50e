import context from "ambientbox";
import { requireClass } from "classbin";
import { countColumns } from "../../core/device/countColumns";

/** Measures the grid of products for this device as it is held now. */
export function measureGrid() {
	const { width } = context.device.getViewport();
	const itemsPerRow = countColumns();
	const itemWidth = width / itemsPerRow;
	const itemHeight = requireClass("ProductsListItemView").getSize(itemWidth);
	// The list asks for further products two rows before its end.
	return { itemsPerRow, itemWidth, itemHeight, distance: 2 * itemHeight };
}
