/** How long a value lasts. The members are added up, and any of them can be left out. */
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
