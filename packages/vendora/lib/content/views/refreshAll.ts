import type { BaseView } from "paneworks";

/** Tells the child views that their tab has come to the front again. */
export function refreshAll({ views }: BaseView): void {
	for (const view of Object.values(views)) {
		const { refresh } = view as { refresh?: () => void };
		refresh?.call(view);
	}
}
