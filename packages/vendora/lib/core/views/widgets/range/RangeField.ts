import type { Emitter, EventTable, Model } from "modelbase";
import {
	BaseView,
	type BaseViewOptions,
	debounceTrailing,
	type Given,
	setContent,
} from "paneworks";
import { placeLabels } from "./placeLabels";
import range_field from "./range_field";
import { createStepMarks, type StepOptions } from "./stepMarks";
import TwoHandles from "./TwoHandles";
import "./RangeField.css";

/** An ordered list of values, some of which are selected. */
interface RangedValues extends Emitter {
	at(index: number): Model | undefined;
	getMinIndex(): number;
	getMaxIndex(): number;
	getSelectedMinIndex(): number;
	getSelectedMaxIndex(): number;
	getMin(): number;
	getMax(): number;
}

interface RangeFieldOptions extends BaseViewOptions, Partial<StepOptions> {
	model: Model & { getValues(): RangedValues };
	label?: string;
	/** What screen readers call the two handles. */
	handleLabels?: [low: string, high: string];
	/** The texts before and after the values in the labels. */
	prefix?: string;
	suffix?: string;
	/** The colours of the track at the lower and at the higher handle. */
	color?: string;
	color2?: string;
	/** "inner" keeps the labels inside the field, "center" centres each above its handle. */
	handlersLabelsAlign?: "inner" | "center";
	min?: number;
	max?: number;
}

type Defaults =
	keyof StepOptions | ("prefix" | "suffix" | "color" | "handlersLabelsAlign");

/** How long the handles must rest before "change" is raised. */
const REPORT_MS = 500;

/**
 * Lets the customer choose a range of an ordered list of values by two handles. It doesn't
 * change the list, and raises "change" (low, high) with the chosen positions.
 */
export default class RangeField extends BaseView<RangeFieldOptions> {
	declare options: RangeFieldOptions & Given<RangeFieldOptions, Defaults>;
	#values: RangedValues;
	#handles: TwoHandles | undefined;
	#thumbSize = 0;
	/** The last range for which "change" was raised. */
	#reported: string;
	#isTouched = false;
	readonly #reportLater = debounceTrailing(
		() => this.triggerEvent(),
		REPORT_MS,
	);

	constructor(options: RangeFieldOptions) {
		super(options);
		this.#values = options.model.getValues();
		this.#reported = this.#getSelection().join();
		this.listenTo(this.#values, "change", this.updateValues);
	}

	override defaults() {
		return {
			...super.defaults(),
			prefix: "",
			suffix: "",
			color: "#000000",
			stepIndicatorInner: "O",
			stepIndicatorOuter: "X",
			stepIndicatorShow: ["inner", "outer", "bound", "handler"],
			handlersLabelsAlign: "inner",
			min: 0,
			max: 2000,
		};
	}

	override addClass(): string {
		return "ui-range-field";
	}

	override events(): EventTable {
		return {
			"input input": "onInput",
			touchstart: "onTouchStart",
			touchend: "onTouchEnd",
			touchcancel: "onTouchEnd",
		};
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		const { backgroundPositionX } = getComputedStyle(this.el);
		this.#thumbSize = Number.parseFloat(backgroundPositionX);
		if (!this.#thumbSize)
			throw new Error("RangeField non riesce a trovare thumbSize");
		const { label } = this.options;
		const selected = this.#getSelection();
		const bounds = this.#getBounds();
		setContent(this.el, range_field({ label, bounds, selected }));
		const [input] = this.$("input").toArray() as HTMLInputElement[];
		if (input) this.#handles = new TwoHandles(input);
		this.updateValues();
	}

	/** The two positions, the lower one first. */
	getValue(): [low: number, high: number] {
		return this.#handles?.getValue() ?? this.#getSelection();
	}

	/** Moves the handles without an event. */
	setValue(low: number, high: number): this {
		this.#handles?.setValue(low, high);
		return this;
	}

	/** Shows the values of the list. A list with a single value hides the field. */
	updateValues(): void {
		const [first, last] = this.#getBounds();
		this.el.hidden = first === last;
		if (!this.#handles || this.el.hidden) return;
		this.#handles.setBounds(first, last);
		this.$(".min").text(this.#values.getMin());
		this.$(".max").text(this.#values.getMax());
		this.setValue(...this.#getSelection());
		this.updateLabels({ silent: true });
	}

	/** Writes the labels, and raises "change" later. */
	updateLabels({ silent = false } = {}): void {
		this.#paint();
		if (!silent && !this.#isTouched) this.#reportLater();
	}

	/** Raises "change" if the range is a new one. */
	triggerEvent(): void {
		const range = this.getValue();
		if (range.join() === this.#reported) return;
		this.#reported = range.join();
		this.trigger("change", ...range);
	}

	onInput(): void {
		this.updateLabels();
	}

	onTouchStart(): void {
		this.#isTouched = true;
		this.#reportLater.cancel();
	}

	onTouchEnd(): void {
		this.#isTouched = false;
		this.updateLabels();
	}

	override onDestroy(): void {
		this.#reportLater.cancel();
		super.onDestroy();
	}

	#getBounds(): [first: number, last: number] {
		return [this.#values.getMinIndex(), this.#values.getMaxIndex()];
	}

	#getSelection(): [low: number, high: number] {
		const values = this.#values;
		return [values.getSelectedMinIndex(), values.getSelectedMaxIndex()];
	}

	#paint(): void {
		const selected = this.getValue();
		const bounds = this.#getBounds();
		const [first, last] = bounds;
		const shares = selected.map((index) => (index - first) / (last - first));
		const labels = this.$(".low, .high").toArray();
		for (const [place, label] of labels.entries())
			label.textContent = this.#describe(selected[place] ?? first);
		const { label, handleLabels } = this.options;
		for (const [place, input] of this.#handles?.inputs.entries() ?? []) {
			input.ariaLabel = handleLabels?.[place] ?? label ?? "";
			input.ariaValueText = this.#describe(input.valueAsNumber);
		}
		this.#handles?.ghost.style.setProperty(
			"background-image",
			this.#createGradient(shares),
		);
		this.$(".ui-range-steps-container")
			.empty()
			.append(createStepMarks({ bounds, selected }, this.options));
		this.requestAnimationFrame(() =>
			placeLabels(labels, {
				width: this.el.clientWidth,
				thumbSize: this.#thumbSize,
				align: this.options.handlersLabelsAlign,
				shares,
			}),
		);
	}

	#describe(index: number): string {
		const { prefix, suffix } = this.options;
		return `${prefix}${this.#values.at(index)?.get("value")}${suffix}`;
	}

	/** Colours the track between the handles. */
	#createGradient(shares: number[]): string {
		const { color, color2 = color } = this.options;
		const [low = 0, high = 1] = shares.map((share) => `${share * 100}%`);
		return `linear-gradient(to right, transparent ${low}, ${color} ${low}, ${color2} ${high}, transparent ${high})`;
	}
}
