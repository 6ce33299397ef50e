import { requestNextAnimationFrame } from "./requestAnimationFrame";
import { getVendorStyle, styleOf, type Target, write } from "./style";

type Styles = Record<string, string | number | null | undefined>;

export interface Animation {
	/** Set before the transition. A property without a value starts with its present one. */
	start: Styles;
	end: Styles;
	/** For example "300ms". */
	duration?: string;
	timing?: string;
}

/**
 * Moves an element from one set of styles to another, and calls back at the end. Returns a
 * function that cancels the movement during the first two frames, before it begins.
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

	let isCancelled = false;
	requestNextAnimationFrame(() => {
		if (isCancelled) return;
		for (const name of names) write(style, name, String(end[name]));
		if (typeof done !== "function") return;
		if (duration)
			setTimeout(done, Number.parseInt(/\d+/.exec(duration)?.[0] ?? "0", 10));
		else done();
	});
	return () => {
		isCancelled = true;
	};
}

/**
 * Keeps the present value of properties that are still moving. Without this they would jump to
 * the end of the last movement.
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

/** Makes the web view apply all styles that were set, by reading one. */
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
