/**
 * The default id of a field. It is unique, since two forms on the screen can have fields of
 * the same name, and a label belongs to the first element with its id.
 */
export function fieldIdOf(view: {
	cid: string;
	options: { field: string };
}): string {
	return `${view.options.field}-${view.cid}`;
}
