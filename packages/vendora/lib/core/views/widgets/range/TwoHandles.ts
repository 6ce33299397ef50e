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

	/** The one with the lower position comes first. */
	get inputs(): [low: HTMLInputElement, high: HTMLInputElement] {
		const { input, ghost } = this;
		const isCrossed = input.valueAsNumber > ghost.valueAsNumber;
		return isCrossed ? [ghost, input] : [input, ghost];
	}

	getValue(): [low: number, high: number] {
		const [low, high] = this.inputs;
		return [low.valueAsNumber, high.valueAsNumber];
	}

	/** Each handle keeps its side, or the one in use would jump to the other position. */
	setValue(...range: [low: number, high: number]): void {
		for (const [place, input] of this.inputs.entries())
			input.value = String(range[place]);
	}

	setBounds(min: number, max: number): void {
		for (const input of this.inputs)
			Object.assign(input, { min: String(min), max: String(max) });
	}
}
