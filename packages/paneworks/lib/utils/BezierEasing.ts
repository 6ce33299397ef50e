export type Easing = (progress: number) => number;

const PRECISION = 1e-6;

/**
 * The timing function cubic-bezier(x1, y1, x2, y2) in code, for movements that follow a
 * finger.
 */
export default function BezierEasing(
	x1: number,
	y1: number,
	x2: number,
	y2: number,
): Easing {
	const x = curve(x1, x2);
	const y = curve(y1, y2);
	return (progress) => {
		if (progress <= 0) return 0;
		if (progress >= 1) return 1;
		return y(findTime(x, progress));
	};
}

/** One coordinate of the curve, which goes from 0 to 1. */
function curve(first: number, second: number): Easing {
	return (time) => {
		const rest = 1 - time;
		return (
			3 * rest * rest * time * first +
			3 * rest * time * time * second +
			time ** 3
		);
	};
}

/** Finds the time at which a rising curve reaches a value. */
function findTime(x: Easing, value: number): number {
	let low = 0;
	let high = 1;
	while (high - low > PRECISION) {
		const middle = (low + high) / 2;
		if (x(middle) < value) low = middle;
		else high = middle;
	}
	return (low + high) / 2;
}
