import { getCurrencySettings } from "./currency";
import { movePoint } from "./decimals";

export type Operator = "+" | "-" | "*" | "/" | "%";

/**
 * Calculates with prices, which are whole numbers of cents: 0.1 and 0.2 are 0.3. A
 * quotient is not rounded, and any other operator gives 0.
 */
export function safeMathOperation(
	a: number,
	b: number,
	operator: Operator = "+",
): number {
	const { precision } = getCurrencySettings();
	const [left, right] = [a, b].map((value) =>
		Math.round(movePoint(value, precision)),
	) as [number, number];
	switch (operator) {
		case "+":
			return movePoint(left + right, -precision);
		case "-":
			return movePoint(left - right, -precision);
		case "*":
			return movePoint(left * right, -2 * precision);
		case "/":
			return left / right;
		case "%":
			return movePoint(left % right, -precision);
		default:
			return 0;
	}
}

/** Whether a value is a number below zero, negative zero included. */
export function Number_isNegative(value: unknown): boolean {
	return typeof value === "number" && (value < 0 || Object.is(value, -0));
}

/** Whether a value can name a record: a text, or a whole number from 0. */
export function isIdFriendly(value: unknown): value is string | number {
	if (typeof value === "string") return value !== "";
	return Number.isInteger(value) && !Number_isNegative(value);
}

/** What a switch or a field stands for: "true", and any number but 0, is true. */
export function toBoolean(value: unknown): boolean {
	return value === "true" || Boolean(Number(value));
}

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

/** A deep copy of what JSON can hold. */
export function JSON_clone<T>(value: T): T {
	return JSON.parse(JSON.stringify(value));
}
