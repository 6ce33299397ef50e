/**
 * Moves the decimal point of a number by `places`: to the right if they are positive, else to the
 * left. The point moves in the number's text, so that 1.005 becomes 100.5 and not
 * 100.49999999999999.
 */
export function movePoint(value: number, places: number): number {
	const [digits, exponent = "0"] = String(value).split("e");
	return Number(`${digits}e${Number(exponent) + places}`);
}
