/** The dialogs that keep the focus, the one in front last. */
const keepers: FocusKeeper[] = [];

document.addEventListener("keydown", (event) => {
	if (!event.defaultPrevented) keepers.at(-1)?.onKeydown(event);
});

const FOCUSABLE = "a[href], button, input, select, textarea, [tabindex]";
const BRINGS_KEYBOARD =
	"textarea, input:not([type='checkbox'], [type='radio'], [type='range'])";

/**
 * Holds the focus inside a dialog while the dialog is in front, and gives it back
 * to whatever had it when the dialog was created.
 */
export default class FocusKeeper {
	readonly #dialog: HTMLElement;
	readonly #onEscape: () => void;
	/** Kept from the start: a page that is covered lets go of the focus. */
	readonly #opener = document.activeElement;

	constructor(dialog: HTMLElement, onEscape: () => void) {
		this.#dialog = dialog;
		this.#onEscape = onEscape;
		dialog.tabIndex = -1;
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
		const opener = this.#opener;
		const focused = document.activeElement ?? document.body;
		const isFree = this.#dialog.contains(focused) || focused.contains(opener);
		if (!isFree || !(opener instanceof HTMLElement)) return;
		if (!opener.matches(BRINGS_KEYBOARD)) opener.focus({ preventScroll: true });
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
		const controls = [
			...this.#dialog.querySelectorAll<HTMLElement>(FOCUSABLE),
		].filter(canTakeFocus);
		const [first, last] = [controls[0], controls.at(-1)];
		const [edge, next] = event.shiftKey ? [first, last] : [last, first];
		const focused = document.activeElement;
		const isInside = focused !== this.#dialog && this.#dialog.contains(focused);
		if (isInside && focused !== edge) return;
		event.preventDefault();
		next?.focus();
	}
}

function canTakeFocus(control: HTMLElement): boolean {
	const isShown = control.getClientRects().length > 0;
	return isShown && control.tabIndex >= 0 && !control.matches(":disabled");
}
