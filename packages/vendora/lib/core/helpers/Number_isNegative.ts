/** Whether a value is a number below zero, negative zero included. */
export function Number_isNegative(value: unknown): boolean {
	return typeof value === "number" && (value < 0 || Object.is(value, -0));
}
