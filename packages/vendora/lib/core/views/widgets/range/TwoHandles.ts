/**
 * Makes a range input one with two handles: a second input lies on the same track. They
 * can pass each other, as the lower position is always the low one.
 */
export default class TwoHandles {
	/** Carries the class "ghost". */
	readonly ghost: HTMLInputElement;

	/** The input's value is both positions, as "2,5". */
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
