import checkbox_field from "../../templates/forms/checkbox_field";
import { type Content, setContent } from "../utils/html";
import ChoiceField, { type ChoiceFieldOptions } from "./ChoiceField";
import { fieldIdOf } from "./fieldIdOf";
import "./tickBox.css";
import "./CheckboxField.css";

export interface CheckboxFieldOptions extends ChoiceFieldOptions {
	field: string;
	/** The id of the input; by default one of its own. */
	fieldId?: string;
	/** The `name` of the input, which radios of one group share. */
	fieldName?: string | null;
	type?: "checkbox" | "radio";
	label?: Content | (() => Content) | null;
	/** Stands at the end of the label and raises "click:link". */
	link?: Content | null;
	trueValue?: unknown;
	falseValue?: unknown;
	/** Whether the box starts ticked; then the current value. */
	checked?: unknown;
}

/** A box to tick. It raises "change" with its value and itself. */
export default class CheckboxField extends ChoiceField<CheckboxFieldOptions> {
	declare cache: Record<string, unknown> & {
		/** The label with the text, there from the first render on. */
		$label?: JQuery;
	};

	constructor(options: CheckboxFieldOptions) {
		if (!options?.field) {
			throw new Error("CheckboxField field option is required");
		}
		super(options);
		this.debounce("onLinkClick");
		this.addEvents({
			"change input": "toggle",
			"click label": "onLabelClick",
			"keydown .link": "onLinkKeydown",
		});
	}

	override defaults(): Partial<CheckboxFieldOptions> {
		return {
			...super.defaults(),
			fieldId: fieldIdOf(this),
			fieldName: null,
			type: "checkbox",
			label: null,
			link: null,
			trueValue: "true",
			falseValue: "false",
			checked: false,
			disabled: false,
			invalid: null,
			addClass: null,
		};
	}

	override className(): string {
		return `ui-input ui-input-checkbox ${this.addClass()}`;
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		const { label, checked, trueValue, falseValue } = this.options;
		const data = {
			...this.options,
			fieldId: this.getFieldId(),
			label: typeof label === "function" ? label() : label,
		};
		setContent(this.el, checkbox_field(data));
		this.cache.$label = this.$(".checkbox-label");
		this.applyDisabled();
		// A value set before there was a box shows now; the text "false" is no tick.
		if (checked && checked !== falseValue) this.setValue(trueValue);
	}

	/** The box is ticked by the true value alone, of the same type and content. */
	setValue(value: unknown, { silent = false } = {}): void {
		const isTrue = value === this.options.trueValue;
		this.options.checked = value;
		if (this.#input) this.#input.checked = isTrue;
		this.el.classList.toggle("active", isTrue);
		if (!silent) this.trigger("change", value, this);
	}

	getValue(): unknown {
		return this.options.checked;
	}

	/** Takes the value from the box. */
	toggle(): void {
		const { trueValue, falseValue } = this.options;
		this.setValue(this.#input?.checked ? trueValue : falseValue);
	}

	getFieldId(): string {
		return this.options.fieldId ?? fieldIdOf(this);
	}

	/**
	 * Ticks this box, even when a page beneath holds one of the same id, which the
	 * label would mean. Links and buttons in the label leave the box alone.
	 */
	onLabelClick(event: JQuery.ClickEvent): void {
		const target: Element = event.target;
		if (target.closest("a, button")) return;
		event.preventDefault();
		if (!target.closest(".link")) {
			this.#input?.click();
			return;
		}
		event.stopPropagation();
		this.onLinkClick();
	}

	onLinkKeydown(event: JQuery.KeyDownEvent): void {
		if (event.key === "Enter") event.currentTarget.click();
	}

	onLinkClick(): void {
		this.trigger("click:link");
	}

	get #input(): HTMLInputElement | null {
		return this.el.querySelector("input");
	}
}
