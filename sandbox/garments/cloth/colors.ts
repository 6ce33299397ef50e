import { clamp } from "./numbers";

type Channels = [red: number, green: number, blue: number];

/** Mixes two colours. `share` is the part of the second one, from 0 to 1. */
export function mix(from: string, to: string, share: number): string {
	return combine(from, to, (a, b) => a + (b - a) * share);
}

/** The first colour as seen through the second. */
export function multiply(color: string, glass: string): string {
	return combine(color, glass, (a, b) => (a * b) / 255);
}

/** How light a colour is, from 0 for black to 1 for white. */
export function lightnessOf(color: string): number {
	const [red, green, blue] = channelsOf(color);
	return (0.3 * red + 0.59 * green + 0.11 * blue) / 255;
}

function combine(
	one: string,
	other: string,
	blend: (a: number, b: number) => number,
): string {
	const [a, b] = [channelsOf(one), channelsOf(other)];
	return hexOf([blend(a[0], b[0]), blend(a[1], b[1]), blend(a[2], b[2])]);
}

function channelsOf(color: string): Channels {
	const number = Number.parseInt(color.slice(1), 16);
	return [number >> 16, (number >> 8) & 255, number & 255];
}

function hexOf(channels: Channels): string {
	const digits = channels.map((value) =>
		Math.round(clamp(value, 0, 255))
			.toString(16)
			.padStart(2, "0"),
	);
	return `#${digits.join("")}`;
}
