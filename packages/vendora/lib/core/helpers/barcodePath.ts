/** The SVG path of a barcode. Each digit stands for one unit of its width: 1 is a bar, 0 a gap. */
export function barcodePath(digits: string): string {
	return Array.from(
		digits.matchAll(/1+/g),
		({ index, 0: bar }) => `M${index} 0h${bar.length}v1h-${bar.length}z`,
	).join("");
}
