/** Enough for a long list of products. A picture has a few dozen kilobytes. */
const MAX_PICTURES = 300;

/** The pictures by address. The one that was shown last is at the end. */
const recent = new Map<string, HTMLImageElement>();

/**
 * Keeps a loaded picture in memory, so that it is there at once when it is shown again. The
 * oldest picture goes when there are too many.
 */
export function keepPicture(address: string): void {
	const picture = recent.get(address) ?? new Image();
	if (!picture.src) picture.src = address;
	recent.delete(address);
	recent.set(address, picture);
	const [oldest] = recent.keys();
	if (recent.size > MAX_PICTURES && oldest !== undefined) recent.delete(oldest);
}

export function isKept(address: string): boolean {
	return recent.has(address);
}
