import context from "ambientbox";
import { requireClass } from "classbin";

/** Measures the grid of products for this device as it is held now. */
export function measureGrid() {
	const { device } = context;
	const { width, orientation } = device.getViewport();
	const itemsPerRow = countColumns(device.isTablet(), orientation);
	const itemWidth = width / itemsPerRow;
	const itemHeight = requireClass("ProductsListItemView").getSize(itemWidth);
	// The list asks for further products two rows before its end.
	return { itemsPerRow, itemWidth, itemHeight, distance: 2 * itemHeight };
}

function countColumns(isTablet: boolean, orientation: string): number {
	if (!isTablet) return 2;
	return orientation === "portrait" ? 3 : 4;
}
