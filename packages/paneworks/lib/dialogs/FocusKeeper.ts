import { findPlace, focusQuietly, isShown } from "../utils/focus";
import callByTitle from "./callByTitle";

/** The dialogs that keep the focus, the one in front last. */
const keepers: FocusKeeper[] = [];

/** The browser's own modal dialogs, such as those of `platform/dialogs`, handle their keys themselves. */
document.addEventListener("keydown", (event) => {
	const isElsewhere = document.querySelector("dialog:modal") !== null;
	if (!isElsewhere && !event.defaultPrevented) keepers.at(-1)?.onKeydown(event);
});

/** What had opened each dialog, which can be a part of another one that has gone since. */
const openers = new WeakMap<Element, Element | null>();

const FOCUSABLE = "a[href], button, input, select, textarea, [tabindex]";

/**
 * Makes an element a dialog for those who can't see it: it is called by its title, holds
 * the focus while it is in front, and gives it back to what had opened it. All else is out
 * of reach by then but for toasts, which a dialog said to be modal would silence.
 */
export default class FocusKeeper {
	readonly #dialog: HTMLElement;
	readonly #onEscape: () => void;

	constructor(dialog: HTMLElement, onEscape: () => void) {
		this.#dialog = dialog;
		this.#onEscape = onEscape;
		openers.set(dialog, findPlace());
		dialog.role = "dialog";
		dialog.tabIndex = -1;
		callByTitle(dialog);
		dialog.addEventListener("focusout", () => this.#catch());
	}

	keep(): void {
		this.release();
		keepers.push(this);
		if (!this.#dialog.contains(document.activeElement)) this.#take();
	}

	release(): void {
		const index = keepers.indexOf(this);
		if (index >= 0) keepers.splice(index, 1);
	}

	/** Leaves the focus alone when it has already gone somewhere else. */
	giveBack(): void {
		this.release();
		const opener = findOpener(this.#dialog);
		const focused = document.activeElement ?? document.body;
		const isFree = this.#dialog.contains(focused) || focused.contains(opener);
		if (isFree) focusQuietly(findNearest(opener));
	}

	onKeydown(event: KeyboardEvent): void {
		if (event.key === "Escape") this.#onEscape();
		if (event.key === "Tab") this.#turnAround(event);
	}

	#take(): void {
		this.#dialog.focus({ preventScroll: true });
	}

	/** A field that lets go of the focus leaves it to the dialog, not to the page. */
	#catch(): void {
		requestAnimationFrame(() => {
			const isLost = document.activeElement === document.body;
			if (isLost && keepers.at(-1) === this) this.#take();
		});
	}

	/** Past the last control comes the first one, and the other way round. */
	#turnAround(event: KeyboardEvent): void {
		const boxes =
			this.#dialog.querySelectorAll<HTMLElement>(".overflow-scroll");
		for (const box of boxes) letKeysScroll(box);
		const controls = [
			...this.#dialog.querySelectorAll<HTMLElement>(FOCUSABLE),
		].filter(canTakeFocus);
		const [first, last] = [controls[0], controls.at(-1)];
		const [edge, next] = event.shiftKey ? [first, last] : [last, first];
		const focused = document.activeElement;
		const isInside = focused !== this.#dialog && this.#dialog.contains(focused);
		if (isInside && !isSameStop(focused, edge)) return;
		event.preventDefault();
		next?.focus();
	}
}

function findOpener(dialog: Element): Element | null {
	const opener = openers.get(dialog) ?? null;
	const origin = opener?.isConnected ? null : opener?.closest("[role=dialog]");
	return origin ? findOpener(origin) : opener;
}

/** The arrows scroll what has the focus, or holds it: a long text without controls takes it. */
function letKeysScroll(box: HTMLElement): void {
	const isLong = box.scrollHeight > box.clientHeight;
	if (isLong && !box.querySelector(FOCUSABLE)) box.tabIndex = 0;
}

/** Who has signed in finds no way to the sign-in any more, but what stands next to it. */
function findNearest(opener: Element | null): Element | null {
	if (!opener || isShown(opener)) return opener;
	let next = opener.nextElementSibling;
	while (next instanceof HTMLElement && !canTakeFocus(next))
		next = next.nextElementSibling;
	return next;
}

/** The Tab key goes to one of the radios of a group. */
function isSameStop(one?: Element | null, other?: Element): boolean {
	if (one === other) return true;
	const names = [one, other].map(
		(control) =>
			control?.matches("[type=radio]") && control.getAttribute("name"),
	);
	return Boolean(names[0]) && names[0] === names[1];
}

function canTakeFocus(control: HTMLElement): boolean {
	const isVisible =
		isShown(control) && getComputedStyle(control).visibility === "visible";
	const isOut = control.matches(":disabled, [inert] *, [inert]");
	return isVisible && control.tabIndex >= 0 && !isOut;
}
