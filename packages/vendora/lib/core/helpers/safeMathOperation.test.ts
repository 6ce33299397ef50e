/*
 * Checks each operator with amounts that plain floating-point arithmetic or rounding could get
 * wrong.
 */
import { beforeAll, expect, test } from "vitest";
import { fillConfiguration } from "../../../../../app/configuration";
import { type Operator, safeMathOperation } from "./safeMathOperation";

beforeAll(() => {
	fillConfiguration();
});

// Both amounts are rounded to cents first: 1.005 becomes 101 cents, and 0.0000001 becomes 0.
test.each<[number, Operator, number, number]>([
	[0.1, "+", 0.2, 0.3],
	[1.005, "+", 0, 1.01],
	[616.3, "-", 25, 591.3],
	[19.99, "*", 3, 59.97],
	[10, "/", 3, 3.3333333333333335],
	[10, "%", 3, 1],
	[0.0000001, "+", 5, 5],
	[12345678901.23, "*", 1000, 12345678901230],
	[5, "x" as Operator, 3, 0],
])("%d %s %d is %d", (a, operator, b, result) => {
	expect(safeMathOperation(a, b, operator)).toBe(result);
});
