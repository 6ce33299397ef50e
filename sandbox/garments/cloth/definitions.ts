/** Writes a definition that goes by the id. */
type Make = (id: string) => string;

/** What a drawing defines once and refers to from many places. */
export class Definitions {
	#texts: string[] = [];
	#keys = new Set<string>();

	/** Ids begin with the prefix, so that several garments can share a picture. */
	constructor(private readonly prefix: string) {}

	/** Gives the reference to a definition of its own. */
	add(make: Make): string {
		return this.once(`_${this.#texts.length}`, make);
	}

	/** Gives the reference to what is made for the key, at its first use only. */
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
