/** The items that have all wanted values. A list of values means any one of them. */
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
