/**
 * Writes a build number as people read it. "1005014" becomes 1.5.14, and "10050143" becomes
 * 1.5.14.3. In a shorter number of Android the last digit is the variant: 153/2.
 */
export function formatBuild(
	build: string | number,
	isAndroid: boolean,
): string {
	const text = String(build);
	if (text.length >= 7 && !text.includes(".")) {
		const parts = [text.slice(0, 1), text.slice(1, 4), text.slice(4, 7)];
		if (text.length > 7) parts.push(text.slice(7));
		return parts.map((part) => Number.parseInt(part, 10)).join(".");
	}
	return isAndroid ? `${text.slice(0, -1)}/${text.slice(-1)}` : text;
}
