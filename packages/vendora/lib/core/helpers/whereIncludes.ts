/** The items that have every wanted value, or one of those in a list. */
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
