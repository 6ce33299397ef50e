import checkbox_field from "../../templates/forms/checkbox_field";
import { type Content, setContent } from "../utils/html";
import ChoiceField, { type ChoiceFieldOptions } from "./ChoiceField";
import { fieldIdOf } from "./fieldIdOf";
import "./tickBox.css";
import "./CheckboxField.css";

export interface CheckboxFieldOptions extends ChoiceFieldOptions {
	field: string;
	/** The id of the input. By default it is a unique one. */
	fieldId?: string;
	/** The `name` of the input. The radio buttons of a group share it. */
	fieldName?: string | null;
	type?: "checkbox" | "radio";
	label?: Content | (() => Content) | null;
	/** A link at the end of the label. It raises "click:link". */
	link?: Content | null;
	trueValue?: unknown;
	falseValue?: unknown;
	/** Whether the box is ticked at first, and afterwards the current value. */
	checked?: unknown;
}

/** A checkbox. Raises "change" with its value and itself. */
export default class CheckboxField extends ChoiceField<CheckboxFieldOptions> {
	declare cache: Record<string, unknown> & {
		/** The label with the text. It exists from the first render on. */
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
		// Shows a value that was set before the first render. The text "false" doesn't tick the box.
		if (checked && checked !== falseValue) this.setValue(trueValue);
	}

	/** Only `trueValue` ticks the box, compared with its type. */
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

	/** Updates the value after the input has changed. */
	toggle(): void {
		const { trueValue, falseValue } = this.options;
		this.setValue(this.#input?.checked ? trueValue : falseValue);
	}

	getFieldId(): string {
		return this.options.fieldId ?? fieldIdOf(this);
	}

	/**
	 * Ticks the box itself, because the label could find a box with the same id on a page below.
	 * Links and buttons in the label don't tick it.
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
