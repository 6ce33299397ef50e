import { type Content, setContent } from "paneworks";

/**
 * The parts of a view by their names: "total" is the element with the class "js-total".
 * Each is looked up once and written only when it changes, because a row is filled a
 * hundred times while a finger flings its list.
 */
export default class ViewParts {
	readonly #view: HTMLElement;
	readonly #elements = new Map<string, HTMLElement>();
	readonly #contents = new Map<string, string>();

	constructor(view: HTMLElement) {
		this.#view = view;
	}

	/** Nothing before the view has its markup, and for what its template leaves out. */
	find(name: string): HTMLElement | undefined {
		const known = this.#elements.get(name);
		if (known) return known;
		const found = this.#view.querySelector<HTMLElement>(`.js-${name}`);
		if (found) this.#elements.set(name, found);
		return found ?? undefined;
	}

	/** Only what is written here may change the element's content. */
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

	show(name: string, isShown: boolean): void {
		const element = this.find(name);
		if (element && element.hidden === isShown) element.hidden = !isShown;
	}

	/** Null, or no value, takes the attribute away. */
	setAttribute(name: string, attribute: string, value?: string | null): void {
		const element = this.find(name);
		if (!element || element.getAttribute(attribute) === (value ?? null)) return;
		if (value === undefined || value === null)
			element.removeAttribute(attribute);
		else element.setAttribute(attribute, value);
	}

	/** Gives the element a class, or takes it away. */
	mark(name: string, mark: string, isOn: boolean): void {
		this.find(name)?.classList.toggle(mark, isOn);
	}
}
