type Render = () => void;

/** By their views. None while nobody renders. */
let due: Map<object, Render> | undefined;

/**
 * Renders a view, and behind it those that it has put in place: all of them show in the
 * same frame. Only the first render of a view can join, so this comes to an end.
 */
export function renderWithNew(render: Render): void {
	if (due) {
		render();
		return;
	}
	due = new Map();
	attempt(render);
	for (const [view, renderNew] of due) {
		due.delete(view);
		attempt(renderNew);
	}
	due = undefined;
}

/** Whether somebody renders right now, behind whom the view comes. */
export function joinRender(view: object, render: Render): boolean {
	due?.set(view, render);
	return due !== undefined;
}

export function leaveRender(view: object): void {
	due?.delete(view);
}

/** One that fails takes no other with it, as if each had a frame of its own. */
function attempt(render: Render): void {
	try {
		render();
	} catch (error) {
		reportError(error);
	}
}
