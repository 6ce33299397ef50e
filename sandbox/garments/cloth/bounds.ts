/** Left, top, right and bottom of all points that a path names. */
export function boundsOf(
	path: string,
): [left: number, top: number, right: number, bottom: number] {
	const numbers = (path.match(/-?[\d.]+/g) ?? []).map(Number);
	const xs = numbers.filter((_, index) => index % 2 === 0);
	const ys = numbers.filter((_, index) => index % 2 === 1);
	return [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)];
}
