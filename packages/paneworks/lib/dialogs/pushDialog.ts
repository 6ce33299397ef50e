import type { StackView, ViewStack } from "layerdeck";

/** Shows a view above the active one. The active view stays in its place. */
export function pushDialog(
	view: StackView,
	viewstack: ViewStack | null | undefined,
): void {
	viewstack?.pushView(view, { animated: true, animatePreviousView: false });
}
