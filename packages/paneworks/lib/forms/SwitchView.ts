import { $, View } from "modelbase";
import switch_view from "../../templates/forms/switch_view";
import { addContent, type Content, Markup, setContent } from "../utils/html";
import ChoiceField, { type ChoiceFieldOptions } from "./ChoiceField";
import { raiseChange } from "./fieldElements";
import "./SwitchView.css";

type Value = string | number;

export interface SwitchButton {
	value: Value;
	label?: Content | HTMLElement | JQuery | View | null;
	/** The CSS class of an icon after the label. */
	icon?: string | null;
}

export interface SwitchViewOptions extends ChoiceFieldOptions {
	buttons: SwitchButton[];
	/** The selected value. By default it is that of the first button. */
	selected?: Value | null;
	/** The name of the field. Without it a form ignores the switch. */
	field?: string | null;
	/** The id of the hidden input. By default it is a unique one. */
	fieldId?: string | null;
	/** The name for screen readers when the buttons have no labels. */
	label?: string | null;
}

/**
 * Buttons of which one is selected. Raises "select" with the value, which is a text when the
 * customer chose it, and the button. Two buttons without labels and with the values 0 and 1
 * become an on/off switch.
 */
export default class SwitchView extends ChoiceField<SwitchViewOptions> {
	buttons: SwitchButton[];
	/** Undefined when `selectButton` got a value that no button has. */
	selectedButton: SwitchButton | undefined;
	#value: string;

	constructor(options: SwitchViewOptions) {
		if (!options?.buttons?.length) {
			throw new Error("Cannot initialize SwitchView without buttons");
		}
		super(options);
		this.buttons = [...options.buttons];
		this.selectedButton = this.#find(options.selected) ?? this.buttons[0];
		this.#value = String(this.selectedButton?.value);
		this.addEvents({
			click: "onClick",
			keydown: "onKeydown",
			"input input": "onInputChange",
			"change input": "onInputChange",
			"fill input": "onInputChange",
		});
	}

	override defaults(): Partial<SwitchViewOptions> {
		return {
			...super.defaults(),
			selected: null,
			field: null,
			fieldId: `${this.options.field}-${this.cid}`,
			disabled: false,
			invalid: false,
			addClass: null,
		};
	}

	override className(): string {
		return `ui-switch ${this.addClass()}`;
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		const { field, fieldId, invalid, label } = this.options;
		const isOnOff = this.#isOnOff();
		this.$el.empty().attr({
			role: isOnOff ? "switch" : "group",
			tabindex: isOnOff ? 0 : null,
			"aria-label": label ?? null,
		});
		for (const button of this.buttons) this.#build(button);
		if (field) {
			const input = { field, fieldId: String(fieldId), invalid };
			const markup = switch_view({ ...input, value: this.#value });
			addContent(this.el, markup);
		}
		this.applyDisabled();
		this.#show();
	}

	/** The value of the selected button, with its original type. */
	getValue(): Value | undefined {
		return this.selectedButton?.value;
	}

	addButton(button: SwitchButton): this {
		this.buttons.push(button);
		if (!this.rendered) return this;
		this.#build(button);
		this.#show();
		return this;
	}

	selectButton(value: Value, { silent = false } = {}): void {
		if (String(value) === this.#value) return;
		this.#value = String(value);
		this.selectedButton = this.#find(value);
		this.#show();
		const input = this.#input;
		if (input) input.value = this.#value;
		if (silent) return;
		input?.dispatchEvent(new Event("input", { bubbles: true }));
		if (input) raiseChange(input);
		this.trigger("select", value, this.selectedButton);
	}

	onClick(event: JQuery.ClickEvent): void {
		event.preventDefault();
		const button: HTMLElement | null = event.target.closest(".button");
		const value = button ? button.dataset.value : this.#otherSide();
		if (value !== undefined && !this.disabled) this.selectButton(value);
	}

	/** Space and Enter change an on/off switch. Other switches have real buttons. */
	onKeydown(event: JQuery.KeyDownEvent): void {
		if (!this.#isOnOff() || ![" ", "Enter"].includes(event.key)) return;
		event.preventDefault();
		this.el.click();
	}

	/**
	 * Selects the value that a form writes into the hidden input. A value without a button changes
	 * nothing, as when the model has no value.
	 */
	onInputChange(event: JQuery.TriggeredEvent): void {
		const input: HTMLInputElement = event.target;
		if (!this.#find(input.value)) input.value = this.#value;
		this.selectButton(input.value, { silent: event.type === "fill" });
	}

	protected override applyDisabled(): void {
		super.applyDisabled();
		this.el.ariaDisabled = String(this.disabled);
	}

	get #input(): HTMLInputElement | null {
		return this.el.querySelector(":scope > input");
	}

	#find(value: unknown): SwitchButton | undefined {
		return this.buttons.find(
			(button) => String(button.value) === String(value),
		);
	}

	#isOnOff(): boolean {
		const values = this.buttons.map(({ value }) => value);
		const isPlain = this.buttons.every(({ label, icon }) => !label && !icon);
		return isPlain && values.join() === "0,1";
	}

	#otherSide(): string | undefined {
		if (!this.#isOnOff()) return undefined;
		return this.#value === "1" ? "0" : "1";
	}

	#build(button: SwitchButton): void {
		const { value, label } = button;
		if (label instanceof View) {
			this.addSubView(`button-${value}-label`, label.render());
		}
		this.el.insertBefore(toElement(button), this.#input);
	}

	#show(): void {
		const isOnOff = this.#isOnOff();
		for (const button of this.$(".button").get()) {
			const isActive = button.dataset.value === this.#value;
			button.classList.toggle("active", isActive);
			button.ariaPressed = String(isActive);
		}
		this.el.ariaChecked = isOnOff ? String(this.#value === "1") : null;
	}
}

function toElement({ value, label, icon }: SwitchButton): HTMLButtonElement {
	const button = document.createElement("button");
	button.type = "button";
	button.className = "button";
	button.dataset.value = String(value);
	if (typeof label === "string" || label instanceof Markup) {
		setContent(button, label);
	} else if (label) {
		$(button).append(label instanceof View ? label.el : label);
	}
	if (icon) $('<i aria-hidden="true">').addClass(icon).appendTo(button);
	return button;
}
