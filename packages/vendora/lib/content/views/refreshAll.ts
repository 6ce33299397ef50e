import type { BaseView } from "paneworks";

/** Passes on to the children that a tab has come back to the front. */
export function refreshAll({ views }: BaseView): void {
	for (const view of Object.values(views)) {
		const { refresh } = view as { refresh?: () => void };
		refresh?.call(view);
	}
}
