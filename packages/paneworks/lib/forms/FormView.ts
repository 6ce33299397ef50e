import type { Model } from "modelbase";
import { dropFocus } from "../utils/focus";
import { type Content, html, setContent } from "../utils/html";
import { fillField, kindOf, readField } from "./fieldElements";
import ScrollingForm, { type ScrollingFormOptions } from "./ScrollingForm";
import "./FormView.css";

export type FormViewOptions = ScrollingFormOptions;

/** The values of a form, by the name of the field. */
export type FieldValues = Record<string, unknown>;

/** The result of a model's `validate`: one fault, or a list of them. */
export interface InvalidField {
	field: string;
	message?: Content;
}

interface Cancelable {
	preventDefault(): void;
	stopPropagation(): void;
}

/**
 * A form finds its fields by their markup. An element with `data-field` is a field of that
 * name, its labels have its id in `for`, and an element with `data-invalid-field` shows its
 * fault. Every edit raises "change" with the name of the field.
 */
export default class FormView<
	Options extends FormViewOptions = FormViewOptions,
> extends ScrollingForm<Options> {
	declare el: HTMLFormElement;
	declare cache: Record<string, unknown> & {
		/** The names of the marked fields. A name can be there more than once. */
		invalidateFields: string[];
	};

	constructor(options?: Options) {
		super(options);
		this.cache.invalidateFields = [];
		this.el.setAttribute("novalidate", "novalidate");
		this.addEvents({
			submit: "submit",
			"change input[type='checkbox'], select": "onInputChange",
			"input input:not([type='checkbox']), textarea": "onInputChange",
		});
		if (this.model) this.listenTo(this.model, "invalid", this.onInvalid);
	}

	override get tagName() {
		return "form";
	}

	/** Called with the values when the form is sent. */
	onSubmit?(values: FieldValues): unknown;
	onBeforeGetFieldsValue?(): void;
	/** Can replace the values that were read. */
	onAfterGetFieldsValue?(values: FieldValues): FieldValues;

	/** The values of all enabled fields. */
	getFieldsValue(): FieldValues {
		this.onBeforeGetFieldsValue?.();
		const values: FieldValues = {};
		for (const element of this.#fields()) {
			const value = readField(element);
			const { field } = element.dataset;
			if (!field || value === undefined || element.matches(":disabled")) {
				continue;
			}
			values[field] = value;
		}
		return this.onAfterGetFieldsValue?.(values) ?? values;
	}

	/** Fills all fields from the model. With `trigger` each field also raises "change". */
	fillFields(trigger = false): this {
		if (!this.model) return this;
		for (const element of this.#fields()) {
			const value = this.model.get(element.dataset.field ?? "");
			fillField(element, value, trigger);
		}
		return this;
	}

	findField(name: string | undefined): JQuery {
		return this.$("[data-field]").filter(
			(_, element) => element.dataset.field === name,
		);
	}

	getTypeFromInputField(field: Element | JQuery): string | undefined {
		return kindOf(field instanceof Element ? field : field[0]);
	}

	/** Sends the form. Its button and the Enter key call this, too. */
	submit(event?: Cancelable): false {
		event?.preventDefault();
		event?.stopPropagation();
		this.onSubmit?.(this.getFieldsValue());
		return false;
	}

	/** Marks the fields that failed the model's validation, and removes all earlier marks. */
	onInvalid(model: Model): void {
		const result: InvalidField | InvalidField[] = model.validationError ?? [];
		const items = [result].flat();
		this.$(".ui-input-invalid").empty();
		this.$(".ui-form-label-invalid").removeClass("ui-form-label-invalid");
		unmark(this.$(".ui-form-invalid"));
		this.cache.invalidateFields = [];
		for (const { field, message } of items)
			this.invalidateField(field, message);
		if (items[0]) this.scrollToFirstInvalidField(items[0].field);
	}

	invalidateField(name: string, message: Content = ""): void {
		const $field = this.findField(name);
		$field.addClass("ui-form-invalid").attr("aria-invalid", "true");
		this.#labelsOf($field).addClass("ui-form-label-invalid");
		this.#showMessage(name, message);
		this.cache.invalidateFields.push(name);
	}

	/** Marks a field that the customer isn't in. Screen readers read the message at once. */
	announceFault(name: string, message: string): void {
		this.invalidateField(name, html`<span role="alert">${message}</span>`);
	}

	/** Scrolls to the field with this name, or without a name to the first marked field. */
	scrollToFirstInvalidField(name = this.cache.invalidateFields[0]): void {
		dropFocus();
		this.scrollToInvalidField(this.findField(name));
	}

	/** Removes the mark of the edited field. The next validation checks it again. */
	onInputChange(event: { target: Element }): void {
		const name = event.target.getAttribute("data-field") ?? undefined;
		const { invalidateFields } = this.cache;
		if (name !== undefined && invalidateFields.includes(name)) {
			const $field = this.findField(name);
			unmark($field);
			this.#labelsOf($field).removeClass("ui-form-label-invalid");
			this.#showMessage(name, "");
			this.cache.invalidateFields = invalidateFields.filter(
				(other) => other !== name,
			);
		}
		this.trigger("change", name);
	}

	#fields(): HTMLElement[] {
		return this.$("[data-field]").get();
	}

	#labelsOf($field: JQuery): JQuery {
		const id = $field.attr("id");
		return this.$("[for]").filter(
			(_, label) => label.getAttribute("for") === id,
		);
	}

	#showMessage(name: string, message: Content): void {
		for (const holder of this.$("[data-invalid-field]")) {
			if (holder.dataset.invalidField === name) setContent(holder, message);
		}
	}
}

function unmark($fields: JQuery): void {
	$fields.removeClass("ui-form-invalid").removeAttr("aria-invalid");
}
