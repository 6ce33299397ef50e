/** How long a stored value lives: one member is enough, several add up. */
export interface Lifetime {
	hours?: number;
	minutes?: number;
	seconds?: number;
}

export function toMilliseconds({
	hours = 0,
	minutes = 0,
	seconds = 0,
}: Lifetime): number {
	return ((hours * 60 + minutes) * 60 + seconds) * 1000;
}
