/** Some screens full of cards, of a few dozen kilobytes each. */
const KEPT = 60;

/** By address, the one shown last at the end. */
const recent = new Map<string, HTMLImageElement>();

/**
 * Keeps the browser from letting go of a picture that it has loaded: as long as others
 * didn't take its place, the picture is there at once when it is wanted again.
 */
export function keepPicture(address: string): void {
	const picture = recent.get(address) ?? new Image();
	if (!picture.src) picture.src = address;
	recent.delete(address);
	recent.set(address, picture);
	const [oldest] = recent.keys();
	if (recent.size > KEPT && oldest !== undefined) recent.delete(oldest);
}

export function isKept(address: string): boolean {
	return recent.has(address);
}
