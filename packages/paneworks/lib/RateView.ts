import { $ } from "modelbase";
import BaseView, { type BaseViewOptions } from "./BaseView";
import "./RateView.css";

const STATES = ["empty", "half", "full"] as const;
type StarState = (typeof STATES)[number];

export interface RateViewOptions extends BaseViewOptions {
	/** The numbers of the first and the last star. */
	min?: number | string;
	max?: number | string;
	rate?: number | string;
	/** Whether the customer can change the rating. */
	edit?: boolean;
	/** The text of a star in each state. When two states have the same text, the first one counts. */
	chars?: Record<StarState, string>;
	/** The name for screen readers. */
	label?: string;
}

/** Shows a rating as a row of stars. Every fraction is shown as half a star. */
export default class RateView extends BaseView<RateViewOptions> {
	/** The text that each star shows, by its number. */
	declare cache: { chars: Record<number, string> } & Record<string, unknown>;
	#min: number;
	#max: number;
	#rate: number;

	constructor(options?: RateViewOptions) {
		super(options);
		this.cache.chars = {};
		this.#min = Number.parseInt(String(this.options.min), 10);
		this.#max = Number.parseInt(String(this.options.max), 10);
		this.#rate = Number.parseFloat(String(this.options.rate));
		if (this.options.edit) this.#makeEditable();
	}

	override defaults(): RateViewOptions {
		return {
			...super.defaults(),
			min: 1,
			max: 5,
			rate: 0,
			edit: false,
			chars: { empty: "", half: "", full: "" },
			label: "Rating",
		};
	}

	override className(): string {
		return "ui-rate";
	}

	override onRender(rendered: boolean): void {
		for (let number = this.#min; number <= this.#max; number++) {
			const text = this.options.chars?.[this.#stateOf(number)] ?? "";
			if (rendered && text === this.cache.chars[number]) continue;
			this.cache.chars[number] = text;
			const star = rendered
				? this.$el.children().eq(number - this.#min)
				: $("<span>").data("value", number).appendTo(this.el);
			star.attr("class", this.#classOf(text)).text(text);
		}
		this.#describe();
	}

	update(value?: number | string | null): this {
		if (value === undefined || value === null) return this;
		this.#rate = Number.parseFloat(String(value));
		return this.render();
	}

	value(): number {
		return this.#rate;
	}

	onClick(event: JQuery.TriggeredEvent): void {
		this.update($(event.currentTarget).data("value"));
	}

	onKeydown(event: JQuery.KeyDownEvent): void {
		const step = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 }[
			event.key
		];
		if (!step) return;
		event.preventDefault();
		const next = Math.floor(this.#rate || 0) + step;
		this.update(Math.min(Math.max(next, this.#min), this.#max));
	}

	#stateOf(number: number): StarState {
		if (this.#rate >= number) return "full";
		return this.#rate > number - 1 ? "half" : "empty";
	}

	#classOf(text: string): StarState {
		return (
			STATES.find((state) => this.options.chars?.[state] === text) ?? "empty"
		);
	}

	/** Makes the row a single slider for screen readers and keys. */
	#makeEditable(): void {
		this.addEvents({ "click span": "onClick", keydown: "onKeydown" });
		this.el.tabIndex = 0;
		this.el.ariaValueMin = String(this.#min);
		this.el.ariaValueMax = String(this.#max);
	}

	#describe(): void {
		const { edit, label } = this.options;
		const rate = this.#rate || 0;
		this.el.role = edit ? "slider" : "img";
		this.el.ariaLabel = edit
			? (label ?? null)
			: `${label} ${rate} / ${this.#max}`;
		if (edit) this.el.ariaValueNow = String(rate);
	}
}
