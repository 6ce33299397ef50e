import type { StackView, ViewStack } from "layerdeck";

/** Shows a view above the active one, which doesn't move aside. */
export function pushDialog(
	view: StackView,
	viewstack: ViewStack | null | undefined,
): void {
	viewstack?.pushView(view, { animated: true, animatePreviousView: false });
}
