const CONTROLS = "a[href], button, input, select, textarea, [tabindex='0']";
const BRINGS_KEYBOARD =
	"select, textarea, [contenteditable], input:not([type='checkbox'], [type='radio'], [type='range'])";
const HEADINGS = "h1, h2, h3, [role='heading']";
/** Mostly those of blocks. */
const OTHER_TITLES = ".title, .heading";

let lastUsed: HTMLElement | null = null;

for (const type of ["focusin", "click"]) {
	document.addEventListener(
		type,
		({ target }) => {
			if (!(target instanceof Element)) return;
			lastUsed = target.closest<HTMLElement>(CONTROLS) ?? lastUsed;
		},
		true,
	);
}

/* Safari frames whatever a script gives the focus to. A finger needs no frame, the keys do. */
const { classList } = document.documentElement;
document.addEventListener("pointerdown", () => classList.add("touched"), true);
document.addEventListener(
	"keydown",
	({ key, target }) => {
		const isTyping = target instanceof Element && bringsKeyboard(target);
		if (key === "Tab" || !isTyping) classList.remove("touched");
	},
	true,
);

/**
 * Where the customer is. A tap on an iPhone gives the focus to nothing, and a page that
 * comes takes it away: then it is the control that was used last, if it is still there.
 */
export function findPlace(): Element | null {
	const { activeElement, body } = document;
	if (activeElement && activeElement !== body) return activeElement;
	return lastUsed?.isConnected ? lastUsed : null;
}

/** Whether what she used last has gone, or is out of sight with its tab, and took the focus along. */
export function hasLostPlace(): boolean {
	const { activeElement, body } = document;
	const place = activeElement === body ? lastUsed : activeElement;
	return place !== null && !isShown(place);
}

/** Whether it has a place on the screen, as nothing has that is hidden or stands in what is. */
export function isShown(element: Element): boolean {
	return element.getClientRects().length > 0;
}

export function bringsKeyboard(element: Element): boolean {
	return element.matches(BRINGS_KEYBOARD);
}

/** Leaves the screen as it is: nothing scrolls, and no keyboard comes. Answers whether it could. */
export function focusQuietly(element?: Element | null): boolean {
	if (!(element instanceof HTMLElement) || bringsKeyboard(element))
		return false;
	element.focus({ preventScroll: true });
	return document.activeElement === element;
}

/**
 * For a box that is about to be drawn anew: answers what gives the focus back to the button
 * that has it now, if one has.
 */
export function keepButton(box: Element): (() => void) | undefined {
	const { activeElement: used } = document;
	if (!(used instanceof HTMLButtonElement) || !box.contains(used))
		return undefined;
	const place = findAlike(used, box).indexOf(used);
	return () => focusQuietly(findAlike(used, box)[place]);
}

/**
 * Takes her to a field that something is wrong with. Where the focus would bring a keyboard
 * over the screen, it goes to the words that say what, if there are any.
 */
export function turnToField(field: HTMLElement): void {
	if (!classList.contains("touched")) field.focus({ preventScroll: true });
	if (document.activeElement === field || focusQuietly(field)) return;
	const ids = field.getAttribute("aria-describedby")?.split(" ") ?? [];
	const words = ids
		.map((id) => document.getElementById(id))
		.find((element) => element && hasWords(element));
	if (words) words.tabIndex = -1;
	(words ?? field).focus({ preventScroll: true });
}

/** What a place can be called by, the best first: words, then a logo, then the title of a block. */
export function findTitles(place: Element): HTMLElement[] {
	const find = (selector: string) => [
		...place.querySelectorAll<HTMLElement>(selector),
	];
	const headings = find(HEADINGS);
	return [
		...headings.filter(hasWords),
		...headings.filter((heading) => !hasWords(heading) && read(heading)),
		...find(OTHER_TITLES).filter(hasWords),
	];
}

/** A picture has its text beside it. */
export function read(element: Element): string {
	const label = element.querySelector("[aria-label]")?.ariaLabel;
	return element.textContent.trim() || (label ?? "");
}

/** The buttons that say the same. */
function findAlike({ value, textContent }: HTMLButtonElement, box: Element) {
	return [...box.querySelectorAll("button")].filter((button) =>
		value ? button.value === value : button.textContent === textContent,
	);
}

function hasWords({ textContent }: Element): boolean {
	return textContent.trim() !== "";
}
