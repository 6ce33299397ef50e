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
