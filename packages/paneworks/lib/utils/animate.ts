import { requestNextAnimationFrame } from "./requestAnimationFrame";
import { getVendorStyle, styleOf, type Target, write } from "./style";

type Styles = Record<string, string | number | null | undefined>;

export interface Animation {
	/** Written before the transition; a property without a value starts where it is. */
	start: Styles;
	end: Styles;
	/** In milliseconds, as "300ms". */
	duration?: string;
	timing?: string;
}

/**
 * Moves an element from one set of styles to another, and calls back when it is
 * there. The function that it gives calls off a move that has yet to begin, which
 * takes two frames.
 */
export default function animate(
	target: Target,
	animation: Animation,
	done?: () => void,
): () => void {
	if (!isRecord(animation)) throw new Error("animation is required");
	if (!isRecord(animation.start))
		throw new Error("animation.start is required");
	if (!isRecord(animation.end)) throw new Error("animation.end is required");
	animation.duration ??= "300ms";
	animation.timing ??= "";
	const { start, end, duration, timing } = animation;
	const names = Object.keys(start);
	const style = styleOf(target);

	holdMovingValues(target, names);
	write(style, "transition", "");
	write(style, "transitionTimingFunction", "");
	for (const name of names) {
		const value = start[name];
		if (value !== null && value !== undefined)
			write(style, name, String(value));
	}
	applyStyles(target);
	const properties = names.map(
		(name) => `${toProperty(getVendorStyle(name) ?? name)} ${duration}`,
	);
	write(style, "transition", properties.join(", "));
	write(style, "transitionTimingFunction", timing);

	let isCalledOff = false;
	requestNextAnimationFrame(() => {
		if (isCalledOff) return;
		for (const name of names) write(style, name, String(end[name]));
		if (typeof done !== "function") return;
		if (duration)
			setTimeout(done, Number.parseInt(/\d+/.exec(duration)?.[0] ?? "0", 10));
		else done();
	});
	return () => {
		isCalledOff = true;
	};
}

/**
 * A property that is still on its way in an earlier move stays where the customer
 * sees it; without this it would jump to that move's end.
 */
function holdMovingValues(target: Target, names: string[]): void {
	const element = target instanceof Element ? target : target[0];
	if (!element?.getAnimations?.().length) return;
	const computed = getComputedStyle(element) as unknown as Record<
		string,
		string
	>;
	const values = names.map((name) => [
		name,
		computed[getVendorStyle(name) ?? name],
	]);
	for (const [name = "", value = ""] of values)
		write(styleOf(element), name, value);
}

/** Reading a computed style makes the web view apply what was written so far. */
function applyStyles(target: Target): string {
	const element = target instanceof Element ? target : target[0];
	return element ? getComputedStyle(element).transition : "";
}

function toProperty(name: string): string {
	return name.replace(/[A-Z]/g, (capital) => `-${capital.toLowerCase()}`);
}

function isRecord(value: unknown): boolean {
	return typeof value === "object" && value !== null;
}
