/** An element or a jQuery object. */
export type Target = Element | ArrayLike<Element>;
type Length = number | string;
type Direction = "vertical" | "horizontal" | (string & {});
type StyleRecord = Record<string, string>;

const PREFIXES = ["ms", "O", "Webkit", "Khtml", "Moz"];

const known = document.createElement("div").style;
let momentumProperty: string | undefined;

/** The name of a style property in this web view. Undefined when it has none. */
export function getVendorStyle(name: string): string | undefined {
	if (name in known) return name;
	const capitalised = name.charAt(0).toUpperCase() + name.slice(1);
	return PREFIXES.map((prefix) => prefix + capitalised).find(
		(vendorName) => vendorName in known,
	);
}

/**
 * Switches scrolling with momentum on or off. When it is on, the list scrolls in the given
 * direction alone. Any other word changes neither direction.
 */
export function overflowScrolling(
	target: Target,
	on: boolean,
	direction: Direction = "vertical",
): void {
	const style = styleOf(target);
	momentumProperty ??=
		"webkitOverflowScrolling" in style
			? "webkitOverflowScrolling"
			: "overflowScrolling";
	style[momentumProperty] = on ? "touch" : "auto";
	if (!on) {
		style.overflowX = style.overflowY = "hidden";
	} else if (direction === "vertical" || direction === "horizontal") {
		style.overflowX = direction === "horizontal" ? "auto" : "hidden";
		style.overflowY = direction === "vertical" ? "auto" : "hidden";
	}
}

export function scale(target: Target, factor: Length, now = false): void {
	transform(target, `scale(${factor})`, now);
}

/** Numbers are pixels. Texts such as "50%" are used as they are. */
export function translate3d(
	target: Target,
	x: Length,
	y: Length,
	z: Length,
	now = false,
): void {
	transform(target, translation(x, y, z), now);
}

export function scaleAndTranslate3d(
	target: Target,
	factor: Length,
	x: Length,
	y: Length,
	z: Length,
	now = false,
): void {
	transform(target, `scale(${factor}) ${translation(x, y, z)}`, now);
}

export function transition(target: Target, value: string): void {
	write(styleOf(target), "transition", value);
}

/** Sets a style property under its name in this web view. */
export function write(style: StyleRecord, name: string, value: string): void {
	const vendorName = getVendorStyle(name);
	if (vendorName) style[vendorName] = value;
}

export function styleOf(target: Target): StyleRecord {
	return (unwrap(target) as HTMLElement).style as unknown as StyleRecord;
}

function transform(target: Target, value: string, now: boolean): void {
	const element = unwrap(target);
	if (!(element instanceof Element)) {
		throw new Error("It is not an object Element");
	}
	const apply = () => write(styleOf(element), "transform", value);
	if (now) apply();
	else requestAnimationFrame(apply);
}

function translation(...lengths: Length[]): string {
	const [x, y, z] = lengths.map((length) =>
		typeof length === "number" ? `${length}px` : length,
	);
	return `translate3d(${x}, ${y}, ${z})`;
}

function unwrap(target: Target): Element | undefined {
	return target instanceof Element ? target : target?.[0];
}
