/**
 * The id of a field that was given none. Two forms on the screen may have a field of the
 * same name, and a label belongs to the first element that has its id.
 */
export function fieldIdOf(view: {
	cid: string;
	options: { field: string };
}): string {
	return `${view.options.field}-${view.cid}`;
}
