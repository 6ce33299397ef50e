/*
 * Adapts a list to `layOut`, picking the fallback sizes for its orientation and wrapping its size
 * methods as callbacks.
 */
import type ListView from "../ListView";
import { type Layout, layOut } from "./layOut";

/**
 * Computes the places of all items and group headers from the sizes that the list's methods
 * give.
 */
export default function layOutItems(list: ListView): Layout {
	const { options, state } = list;
	const { groupBy, headerSize } = options;
	const isVertical = list.isVertical();
	const itemSize = isVertical ? options.itemHeight : options.itemWidth;
	const groupSize = isVertical ? options.groupHeight : options.groupWidth;
	return layOut({
		models: list.collection?.models ?? [],
		isVertical,
		itemsPerRow: list.getItemsPerRow(),
		breadth: list.getBreadth(),
		start: headerSize ?? 0,
		sizeOf: (model, index) =>
			toSize(
				list.getListItemSizeAtIndexWithOptions(index, { model, state }),
				itemSize,
			),
		// Without `groupBy` this gives undefined, which `layOut` takes as no new group, so no
		// header is added.
		groupOf: (model) =>
			typeof groupBy === "function"
				? groupBy(model)
				: groupBy && model.get(groupBy),
		groupSizeOf: (group) =>
			toSize(list.getListGroupSizeWithOptions({ group, state }), groupSize),
	});
}

/**
 * Zero counts as a size. NaN falls back as undefined does, since it would turn every later offset
 * into NaN.
 */
function toSize(size: number | undefined, fallback: number): number {
	return typeof size === "number" && !Number.isNaN(size) ? size : fallback;
}
