import context from "ambientbox";
import { requireClass } from "classbin";

/** How the cards of a grid stand on this device, as it is held now. */
export function measureGrid() {
	const { device } = context;
	const { width, orientation } = device.getViewport();
	const itemsPerRow = countColumns(device.isTablet(), orientation);
	const itemWidth = width / itemsPerRow;
	const itemHeight = requireClass("ProductsListItemView").getSize(itemWidth);
	// Further products are asked for two rows before the end.
	return { itemsPerRow, itemWidth, itemHeight, distance: 2 * itemHeight };
}

function countColumns(isTablet: boolean, orientation: string): number {
	if (!isTablet) return 2;
	return orientation === "portrait" ? 3 : 4;
}
