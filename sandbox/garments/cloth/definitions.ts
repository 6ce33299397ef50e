/** Writes a definition with this id. */
type Make = (id: string) => string;

/** The definitions of a drawing, such as filters and patterns, which many of its parts use. */
export class Definitions {
	#texts: string[] = [];
	#keys = new Set<string>();

	/** Ids begin with the prefix, so that several garments can share a picture. */
	constructor(private readonly prefix: string) {}

	/** Adds a definition, and returns the reference to it. */
	add(make: Make): string {
		return this.once(`_${this.#texts.length}`, make);
	}

	/** Returns the reference to the definition for a key, which is only made at its first use. */
	once(key: string, make: Make): string {
		const id = this.prefix + key;
		if (!this.#keys.has(key)) this.#texts.push(make(id));
		this.#keys.add(key);
		return `url(#${id})`;
	}

	toString(): string {
		return this.#texts.join("");
	}
}
