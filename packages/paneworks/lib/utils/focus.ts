const CONTROLS = "a[href], button, input, select, textarea, [tabindex='0']";
const BRINGS_KEYBOARD =
	"select, textarea, [contenteditable], input:not([type='checkbox'], [type='radio'], [type='range'])";
const HEADINGS = "h1, h2, h3, [role='heading']";
/** These are mostly titles of blocks. */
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

/*
 * Safari shows an outline on every element that gets the focus from a script. Only customers who
 * use keys need the outline.
 */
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
 * The control that has the focus, or else the one that was used last, if it still exists. Often
 * nothing has the focus: an iPhone doesn't give it to a button that is tapped, and a new page
 * takes it away.
 */
export function findUsedControl(): Element | null {
	const { activeElement, body } = document;
	if (activeElement && activeElement !== body) return activeElement;
	return lastUsed?.isConnected ? lastUsed : null;
}

/** Whether the focus is lost, because the control that was used last is hidden or removed. */
export function hasLostFocus(): boolean {
	const { activeElement, body } = document;
	const place = activeElement === body ? lastUsed : activeElement;
	return place !== null && !isShown(place);
}

/** Whether the element is displayed, and not hidden by itself or by an element around it. */
export function isShown(element: Element): boolean {
	return element.getClientRects().length > 0;
}

export function bringsKeyboard(element: Element): boolean {
	return element.matches(BRINGS_KEYBOARD);
}

/**
 * Gives an element the focus without scrolling. After a tap, a field doesn't get it, because
 * the phone's keyboard would open. Returns whether the element has the focus.
 */
export function focusQuietly(element?: Element | null): boolean {
	if (!(element instanceof HTMLElement)) return false;
	if (classList.contains("touched") && bringsKeyboard(element)) return false;
	element.focus({ preventScroll: true });
	return document.activeElement === element;
}

/** Takes the focus from the control that has it. */
export function dropFocus(): void {
	const { activeElement } = document;
	if (activeElement instanceof HTMLElement) activeElement.blur();
}

/**
 * Takes the focus from a field after a tap, which closes the phone's keyboard. When the customer
 * uses keys, the field keeps the focus, and the Tab key goes on from there.
 */
export function leaveField(field?: HTMLElement): void {
	if (classList.contains("touched")) field?.blur();
}

/**
 * To be called before the content of a box is replaced. When one of its buttons has the focus,
 * this returns a function that gives it to the same button of the new content.
 */
export function keepButtonFocus(box: Element): (() => void) | undefined {
	const { activeElement: used } = document;
	if (!(used instanceof HTMLButtonElement) || !box.contains(used))
		return undefined;
	const place = findAlike(used, box).indexOf(used);
	return () => focusQuietly(findAlike(used, box)[place]);
}

/**
 * Gives the focus to a field with a fault. After a tap it goes to the message of the fault,
 * since a field would open the keyboard.
 */
export function focusFault(field: HTMLElement): void {
	if (focusQuietly(field)) return;
	const ids = field.getAttribute("aria-describedby")?.split(" ") ?? [];
	const words = ids
		.map((id) => document.getElementById(id))
		.find((element) => element && hasWords(element));
	if (words) words.tabIndex = -1;
	(words ?? field).focus({ preventScroll: true });
}

/**
 * The elements that can be the title of a part of the page. The best ones are first: main headings
 * with a text, headings with a logo, other headings, and then titles of blocks.
 */
export function findTitles(place: Element): HTMLElement[] {
	const find = (selector: string) => [
		...place.querySelectorAll<HTMLElement>(selector),
	];
	const headings = find(HEADINGS);
	return [
		...headings.filter((heading) => isMain(heading) && hasWords(heading)),
		...headings.filter((heading) => !hasWords(heading) && read(heading)),
		...headings.filter((heading) => !isMain(heading) && hasWords(heading)),
		...find(OTHER_TITLES).filter(hasWords),
	];
}

/** The text of an element, or the name of the picture in it. */
export function read(element: Element): string {
	const label = element.querySelector("[aria-label]")?.ariaLabel;
	return element.textContent.trim() || (label ?? "");
}

/** The buttons with the same value or text. */
function findAlike({ value, textContent }: HTMLButtonElement, box: Element) {
	return [...box.querySelectorAll("button")].filter((button) =>
		value ? button.value === value : button.textContent === textContent,
	);
}

function isMain(heading: Element): boolean {
	return heading.matches("h1, [aria-level='1']");
}

function hasWords({ textContent }: Element): boolean {
	return textContent.trim() !== "";
}
