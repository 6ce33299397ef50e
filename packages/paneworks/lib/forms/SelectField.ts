import { Collection, type Model } from "modelbase";
import { hideAccessoryBar, showAccessoryBar } from "platform/keyboard";
import type { Attributes } from "../../templates/forms/attributes";
import select_field from "../../templates/forms/select_field";
import BaseView from "../BaseView";
import { setContent } from "../utils/html";
import {
	type Choice,
	type Choices,
	type ChoiceValue,
	findModel,
	toOptions,
} from "./choices";
import { fieldIdOf } from "./fieldIdOf";
import requireField from "./requireField";
import {
	SELECT_FIELD_DEFAULTS,
	type SelectFieldOptions,
	type SelectFieldSettings,
} from "./selectFieldOptions";
import "./fieldBox.css";
import "./SelectField.css";

/**
 * A select with its label. Raises "change" with the chosen value or model, or null for none,
 * and "focus" and "blur" with itself.
 */
export default class SelectField extends BaseView<SelectFieldSettings> {
	/** The attributes of the select. */
	fieldAttributes: Attributes;
	#choices: Choices = [];
	/** Whether the options of the last render have been added. */
	#isFilled = false;
	#timer: ReturnType<typeof setTimeout> | undefined;
	#frame = 0;

	constructor(options: SelectFieldOptions) {
		super(requireField(options) as SelectFieldSettings);
		this.fieldAttributes = { "data-field": options.field, id: options.fieldId };
		this.$el.addClass(options.addClass ?? "");
		this.#follow(options.collection ?? []);
		this.addEvents({
			click: "onClick",
			"focus select": "onFocus",
			"blur select": "onBlur",
			"change select": "onChange",
			"fill select": "onFill",
		});
		this.el.addEventListener("touchstart", () => this.onTouchStart(), {
			passive: true,
		});
	}

	override defaults(): Partial<SelectFieldSettings> {
		const fieldId = fieldIdOf(this);
		return { ...super.defaults(), ...SELECT_FIELD_DEFAULTS, fieldId };
	}

	override className(): string {
		return `ui-select-field ${this.addClass()}`;
	}

	override onRender(rendered: boolean): void {
		if (!rendered) {
			const attributes = this.fieldAttributes;
			setContent(this.el, select_field({ ...this.options, attributes }));
		}
		this.#select?.replaceChildren(...this.#emptyOptions());
		this.disabled(this.options.disabled === true);
		this.#stopWaiting();
		this.#isFilled = false;
		this.#timer = setTimeout(() => {
			this.#frame = this.requestAnimationFrame(() => this.#fill());
		}, this.options.delayRender ?? 0);
	}

	renderCollection(): void {
		if (this.#choices instanceof Collection) this.#add(this.#choices.models);
	}

	renderArray(): void {
		if (Array.isArray(this.#choices)) this.#add(this.#choices);
	}

	setCollection(collection: Choices, selectedValue?: ChoiceValue | null): void {
		this.#follow(collection);
		this.setSelectedValue(selectedValue);
		this.render();
	}

	/** The new value is selected when the options are built again. */
	setSelectedValue(value: ChoiceValue | null | undefined): void {
		this.options.selectedValue = value;
	}

	/** The chosen model of a collection, or the chosen value of a list as a text. */
	getValue(): Model | string | undefined {
		const value = this.#select?.value;
		if (value === undefined || Array.isArray(this.#choices)) return value;
		return findModel(this.#choices, value);
	}

	disabled(disabled: boolean): void {
		this.options.disabled = disabled;
		if (!this.#select) return;
		this.#select.disabled = disabled;
		this.el.classList.toggle("disabled", disabled);
	}

	/**
	 * Keeps the choice for the next render. While the options are being built, the select has no
	 * choice.
	 */
	onChange(): void {
		if (this.#isFilled) this.setSelectedValue(this.#select?.value);
		this.trigger("change", this.getValue() || null);
	}

	/**
	 * A form fills the select from its model. The value is kept, because its option can come with
	 * the next render.
	 */
	onFill({ detail }: JQuery.TriggeredEvent): void {
		const hasValue = detail !== undefined && detail !== null;
		if (this.#isFilled && hasValue) this.setSelectedValue(String(detail));
	}

	onFocus(): void {
		this.trigger("focus", this);
	}

	onBlur(): void {
		if (!this.options.accessoryBar) hideAccessoryBar();
		this.trigger("blur", this);
	}

	onTouchStart(): void {
		if (this.options.accessoryBar) showAccessoryBar();
		else hideAccessoryBar();
	}

	onClick(): void {
		if (this.options.autoFocus) this.#select?.focus();
	}

	override onDestroy(): void {
		this.#stopWaiting();
		super.onDestroy();
	}

	get #select(): HTMLSelectElement | null {
		return this.el.querySelector("select");
	}

	/** Follows the models of this collection, and no longer those of the earlier one. */
	#follow(choices: Choices): void {
		if (!Array.isArray(this.#choices)) {
			this.stopListening(this.#choices, "reset", this.render);
		}
		if (!Array.isArray(choices)) this.listenTo(choices, "reset", this.render);
		this.#choices = choices;
	}

	#emptyOptions(): HTMLOptionElement[] {
		const { empty, firstOptionEmpty } = this.options;
		const options: HTMLOptionElement[] = [];
		if (empty) {
			const option = new Option(empty, "");
			option.className = "empty";
			options.push(option);
		}
		if (firstOptionEmpty) {
			const text = firstOptionEmpty === true ? "" : firstOptionEmpty;
			options.push(new Option(text, ""));
		}
		return options;
	}

	#fill(): void {
		this.#isFilled = true;
		const { selectedValue } = this.options;
		const select = this.#select;
		this.renderCollection();
		this.renderArray();
		if (!select || selectedValue === null || selectedValue === undefined)
			return;
		const value = String(selectedValue);
		for (const option of select.options) {
			if (option.value === value) option.defaultSelected = true;
		}
		if (selectedValue) select.value = value;
	}

	#add(choices: (Model | Choice)[]): void {
		this.#select?.append(...toOptions(choices, this.options.groupBy));
	}

	#stopWaiting(): void {
		clearTimeout(this.#timer);
		this.cancelAnimationFrame(this.#frame);
	}
}
