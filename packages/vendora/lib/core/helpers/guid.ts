/** A new random identifier, as "1f0c…-….": 32 hexadecimal digits in five groups. */
export function guid(): string {
	return "xxxxxxxx-xxxx-xxxx-xxxx-xxxxxxxxxxxx".replace(/x/g, () =>
		Math.floor(Math.random() * 16).toString(16),
	);
}
