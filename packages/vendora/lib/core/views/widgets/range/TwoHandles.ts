/**
 * Gives a range input a second handle, by a second input on the same track. The handles can
 * pass each other: the lower position always counts as the low one.
 */
export default class TwoHandles {
	/** The second input; it has the class "ghost". */
	readonly ghost: HTMLInputElement;

	/** The attribute `value` of the input has both positions, as "2,5". */
	constructor(readonly input: HTMLInputElement) {
		const [low, high] = (input.getAttribute("value") ?? "").split(",");
		this.ghost = input.cloneNode() as HTMLInputElement;
		this.ghost.classList.add("ghost");
		input.after(this.ghost);
		this.setValue(Number(low), Number(high));
	}

	get inputs(): HTMLInputElement[] {
		return [this.input, this.ghost];
	}

	getValue(): [low: number, high: number] {
		const { valueAsNumber: one } = this.input;
		const { valueAsNumber: other } = this.ghost;
		return one < other ? [one, other] : [other, one];
	}

	setValue(low: number, high: number): void {
		this.input.value = String(low);
		this.ghost.value = String(high);
	}

	setBounds(min: number, max: number): void {
		for (const input of this.inputs)
			Object.assign(input, { min: String(min), max: String(max) });
	}
}
