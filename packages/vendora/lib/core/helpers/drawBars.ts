/** The path of a barcode's bars. There is a digit for each unit of its width: 1 for a bar, 0 for a gap. */
export function drawBars(digits: string): string {
	return Array.from(
		digits.matchAll(/1+/g),
		({ index, 0: bar }) => `M${index} 0h${bar.length}v1h-${bar.length}z`,
	).join("");
}
