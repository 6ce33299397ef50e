import { getCurrencySettings } from "./currency";
import { movePoint } from "./decimals";

export type Operator = "+" | "-" | "*" | "/" | "%";

/**
 * Calculates with prices in whole cents, so that 0.1 and 0.2 are 0.3. A quotient isn't
 * rounded. Any other operator gives 0.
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
