import { findUsedControl, focusQuietly, isShown } from "../utils/focus";
import nameByTitle from "./nameByTitle";

/** The open dialogs. The last one is in front. */
const keepers: FocusKeeper[] = [];

/** The browser's own modal dialogs, such as those of `platform/dialogs`, handle their keys themselves. */
document.addEventListener("keydown", (event) => {
	const isElsewhere = document.querySelector("dialog:modal") !== null;
	if (!isElsewhere && !event.defaultPrevented) keepers.at(-1)?.onKeydown(event);
});

/** The control that opened each dialog. It can be part of another dialog that is closed by now. */
const openers = new WeakMap<Element, Element | null>();

const FOCUSABLE = "a[href], button, input, select, textarea, [tabindex]";

/**
 * Makes an element a dialog for keys and screen readers: it has its title as its name, keeps
 * the focus while it is in front, and returns it afterwards to the control that had opened it.
 * It isn't marked as modal, since screen readers would then ignore the toasts above it.
 */
export default class FocusKeeper {
	readonly #dialog: HTMLElement;
	readonly #onEscape: () => void;

	constructor(dialog: HTMLElement, onEscape: () => void) {
		this.#dialog = dialog;
		this.#onEscape = onEscape;
		openers.set(dialog, findUsedControl());
		dialog.role = "dialog";
		dialog.tabIndex = -1;
		nameByTitle(dialog);
		dialog.addEventListener("focusout", () => this.#recoverFocus());
	}

	keep(): void {
		this.release();
		keepers.push(this);
		if (!this.#dialog.contains(document.activeElement)) this.#focusDialog();
	}

	release(): void {
		const index = keepers.indexOf(this);
		if (index >= 0) keepers.splice(index, 1);
	}

	/** Returns the focus, unless the customer has moved it elsewhere meanwhile. */
	restore(): void {
		this.release();
		const opener = findOpener(this.#dialog);
		const focused = document.activeElement ?? document.body;
		const isUnmoved =
			this.#dialog.contains(focused) || focused.contains(opener);
		if (isUnmoved) focusQuietly(findNearest(opener));
	}

	onKeydown(event: KeyboardEvent): void {
		if (event.key === "Escape") this.#onEscape();
		if (event.key === "Tab") this.#wrapAround(event);
	}

	#focusDialog(): void {
		this.#dialog.focus({ preventScroll: true });
	}

	/** When a field loses the focus to nothing, the dialog gets it. */
	#recoverFocus(): void {
		requestAnimationFrame(() => {
			const isLost = document.activeElement === document.body;
			if (isLost && keepers.at(-1) === this) this.#focusDialog();
		});
	}

	/**
	 * Lets Tab go from the last control to the first, and Shift+Tab the other way. Tab also reaches
	 * what lies above the dialog, such as a toast with a button. Everything else is inert.
	 */
	#wrapAround(event: KeyboardEvent): void {
		const boxes =
			this.#dialog.querySelectorAll<HTMLElement>(".overflow-scroll");
		for (const box of boxes) letKeysScroll(box);
		const focused = document.activeElement;
		const hasNoFocus = !focused || focused.contains(this.#dialog);
		const place = hasNoFocus ? this.#dialog : document;
		const controls = [...place.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(
			canTakeFocus,
		);
		const [first, last] = [controls[0], controls.at(-1)];
		const [edge, next] = event.shiftKey ? [first, last] : [last, first];
		if (!hasNoFocus && !isSameStop(focused, edge)) return;
		event.preventDefault();
		next?.focus();
	}
}

function findOpener(dialog: Element): Element | null {
	const opener = openers.get(dialog) ?? null;
	const origin = opener?.isConnected ? null : opener?.closest("[role=dialog]");
	return origin ? findOpener(origin) : opener;
}

/**
 * The arrow keys only scroll a box that has the focus or contains it, so a long text without
 * controls can get the focus.
 */
function letKeysScroll(box: HTMLElement): void {
	const isLong = box.scrollHeight > box.clientHeight;
	if (isLong && !box.querySelector(FOCUSABLE)) box.tabIndex = 0;
}

/**
 * The opener can be hidden by now, as the sign-in button is after a sign-in. Then the next control
 * after it gets the focus.
 */
function findNearest(opener: Element | null): Element | null {
	if (!opener || isShown(opener)) return opener;
	let next = opener.nextElementSibling;
	while (next instanceof HTMLElement && !canTakeFocus(next))
		next = next.nextElementSibling;
	return next;
}

/** Tab stops only once in a group of radio buttons. */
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
