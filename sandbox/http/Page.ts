/** An answer for people, in place of JSON. */
export class Page {
	constructor(readonly markup: string) {}
}
