import { type Content, setContent } from "paneworks";

/**
 * Fills the parts of a view by their names: "total" is the element with the class "js-total".
 * Each is looked up once and written only when it changes, because the rows of a list are
 * filled again and again while it scrolls.
 */
export default class ViewParts {
	readonly #view: HTMLElement;
	readonly #elements = new Map<string, HTMLElement>();
	readonly #contents = new Map<string, string>();

	constructor(view: HTMLElement) {
		this.#view = view;
	}

	/** Gives undefined when the view has no such part, or not yet. */
	find(name: string): HTMLElement | undefined {
		const known = this.#elements.get(name);
		if (known) return known;
		const found = this.#view.querySelector<HTMLElement>(`.js-${name}`);
		if (found) this.#elements.set(name, found);
		return found ?? undefined;
	}

	/**
	 * Fills a part. Other code must not change the content of the part, because this method
	 * wouldn't notice.
	 */
	write(name: string, content: Content): void {
		const element = this.find(name);
		const text = String(content);
		if (!element || this.#contents.get(name) === text) return;
		this.#contents.set(name, text);
		setContent(element, content);
	}

	/** Writes a text, or hides the element when there is none. */
	writeIfAny(name: string, content: Content | null | undefined): void {
		this.show(name, Boolean(content));
		if (content) this.write(name, content);
	}

	/** Writes a value behind its label, as "Size: 42", or hides the element when there is none. */
	writeLabelled(
		name: string,
		label: string,
		value?: string | null | false,
	): void {
		this.writeIfAny(name, value ? `${label}: ${value}` : null);
	}

	show(name: string, isShown: boolean): void {
		const element = this.find(name);
		if (element && element.hidden === isShown) element.hidden = !isShown;
	}

	/** Without a value, or with null, the attribute is removed. */
	setAttribute(name: string, attribute: string, value?: string | null): void {
		const element = this.find(name);
		if (!element || element.getAttribute(attribute) === (value ?? null)) return;
		if (value === undefined || value === null)
			element.removeAttribute(attribute);
		else element.setAttribute(attribute, value);
	}

	/** Adds a class to the element, or removes it. */
	mark(name: string, mark: string, isOn: boolean): void {
		this.find(name)?.classList.toggle(mark, isOn);
	}
}
