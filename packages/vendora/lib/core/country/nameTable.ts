import { l, type TextKey } from "./localizations";

type NameKey = Extract<TextKey, `${"COUNTRIES" | "LANGUAGES"}->${string}`>;

/** A value as a select field offers it. */
export interface ListItem {
	value: string;
	label: string;
}

/** The names of countries or languages by their codes, in the order in which lists show them. */
export class NameTable {
	#keys: Map<string, NameKey>;

	constructor(keys: Record<string, NameKey>) {
		this.#keys = new Map(Object.entries(keys));
	}

	find(code: string | undefined): ListItem | null {
		const key = code && this.#keys.get(code);
		return key ? { value: code, label: l(key) } : null;
	}

	list(): ListItem[] {
		return [...this.#keys].map(([value, key]) => ({ value, label: l(key) }));
	}
}
