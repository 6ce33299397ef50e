/**
 * The items that have all wanted values. Where `criteria` has a list of values, the item needs
 * one of them.
 */
export function whereIncludes<T extends object>(
	items: readonly T[],
	criteria: { [Name in keyof T]?: T[Name] | readonly T[Name][] },
): T[] {
	const wanted = Object.entries(criteria) as [keyof T, unknown][];
	return items.filter((item) =>
		wanted.every(([name, value]) =>
			Array.isArray(value) ? value.includes(item[name]) : item[name] === value,
		),
	);
}
