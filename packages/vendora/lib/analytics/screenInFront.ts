import context from "ambientbox";
import { NavigationModalView } from "paneworks";

/** The name of the visible page, if it has one. */
export function getNameInFront(): string | null {
	const { tabs, viewstack } = context;
	const top = viewstack.getViewActive();
	const state = areTabsInFront()
		? tabs?.getActiveState()
		: top instanceof NavigationModalView && top.getState();
	const view = state ? state.get("viewstack")?.getViewActive() : top;
	return hasName(view) ? view.getName() : null;
}

/** The name of the visible tab, or of the screen in front of all tabs. */
export function getTabInFront(): string {
	const { tabs, viewstack } = context;
	if (tabs && areTabsInFront()) return tabs.getActiveTabName();
	return viewstack.size() === 1 ? "tutorial" : "menu";
}

function areTabsInFront(): boolean {
	const { tabs, viewstack } = context;
	return Boolean(tabs) && viewstack.size() === viewstack._length;
}

function hasName(view: unknown): view is { getName(): string | null } {
	return typeof (view as { getName?: unknown })?.getName === "function";
}
