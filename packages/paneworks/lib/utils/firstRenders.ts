type Render = () => void;

/** The new views that are to render, with their renders. Undefined when no view is rendering. */
let due: Map<object, Render> | undefined;

/**
 * Renders a view, and then the new views that it has shown, all in the same frame. Only the
 * first render of a view can join, so this comes to an end.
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

/**
 * Lets a new view render after the one that is rendering now. Returns false when none is
 * rendering.
 */
export function joinRender(view: object, render: Render): boolean {
	due?.set(view, render);
	return due !== undefined;
}

export function leaveRender(view: object): void {
	due?.delete(view);
}

/** Reports an error, so that the other views still render. */
function attempt(render: Render): void {
	try {
		render();
	} catch (error) {
		reportError(error);
	}
}
