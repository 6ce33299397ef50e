import { letters } from "../../catalogue/sizes";
import type { Attributes, Value } from "./filters";

/** Counts the products with each value of each wanted attribute. "*" means all attributes. */
export function countsOf(
	found: Attributes[],
	wanted: string[],
): Record<string, Record<string, number>> {
	return Object.fromEntries(
		namesIn(found, wanted).map((name) => {
			const counts = new Map<Value, number>();
			for (const value of valuesOf(found, name))
				counts.set(value, (counts.get(value) ?? 0) + 1);
			const sorted = [...counts].sort(name === "size" ? bySize : byCount);
			return [name, Object.fromEntries(sorted)];
		}),
	);
}

/** The lowest, highest and average value, and the sum, of wanted attributes that are numbers. */
export function statisticsOf(found: Attributes[], wanted: string[]) {
	return Object.fromEntries(
		namesIn(found, wanted).flatMap((name) => {
			const values = valuesOf(found, name).filter(
				(value) => typeof value === "number",
			);
			if (values.length === 0) return [];
			const sum = values.reduce((total, value) => total + value, 0);
			const [min, max] = [Math.min(...values), Math.max(...values)];
			return [[name, { min, max, avg: sum / values.length, sum }]];
		}),
	);
}

function namesIn(found: Attributes[], wanted: string[]): string[] {
	const names = Object.keys(found[0] ?? {});
	return wanted.includes("*")
		? names
		: names.filter((name) => wanted.includes(name));
}

function valuesOf(found: Attributes[], name: string): Value[] {
	return found.flatMap((attributes) => attributes[name] ?? []);
}

type Count = [value: Value, count: number];

function byCount([, a]: Count, [, b]: Count): number {
	return b - a;
}

const sizes = [...new Set([...letters.regular, ...letters.plus])];

/** Sorts sizes that are letters. JavaScript objects always have their numeric keys in order. */
function bySize([a]: Count, [b]: Count): number {
	return sizes.indexOf(String(a)) - sizes.indexOf(String(b));
}
