/** A deep copy of what JSON can hold. */
export function JSON_clone<T>(value: T): T {
	return JSON.parse(JSON.stringify(value));
}
