import type SwipeListItemView from "../SwipeListItemView";
import type { SideName } from "./options";

/** Opens the row as long as keys have the focus on one of its actions. */
export default function openForFocus(row: SwipeListItemView, name: SideName) {
	const area = row.drawer[name];
	const status = `${name}_active` as const;
	area.addEventListener("focusin", ({ target }) => {
		const isByKey = (target as Element).matches(":focus-visible");
		if (isByKey && row.status !== status) row.openDrawer(status);
	});
	area.addEventListener("focusout", ({ relatedTarget }) => {
		if (!area.contains(relatedTarget as Node | null)) row.closeDrawer();
	});
}
