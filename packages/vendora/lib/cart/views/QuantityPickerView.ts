import context from "ambientbox";
import type { ViewStack } from "layerdeck";
import type { EventTable } from "modelbase";
import {
	BaseView,
	type BaseViewOptions,
	dropFocus,
	FocusKeeper,
	requestNextAnimationFrame,
	setContent,
	TextField,
} from "paneworks";
import { l } from "../../core/country/localizations";
import ViewParts from "../../core/views/ViewParts";
import quantity_picker from "./quantity_picker";
import "./QuantityPickerView.css";

interface QuantityPickerViewOptions extends BaseViewOptions {
	/** The view stack that the panel is pushed on. */
	viewstack?: ViewStack;
	/** The current quantity. */
	quantity?: number;
	/** The place of the tapped quantity, in pixels. The panel has the full width, so only `positionTop` counts. */
	positionTop?: number;
	positionLeft?: number;
	marginLeft?: number;
	/** Finds `positionTop` again after a tablet was turned. */
	findTop?: () => number;
}

const MAX_QUANTITY = 100;
/** The highest quantity with a button. Higher ones are typed. */
const HIGHEST_CHOICE = 9;
const PUSH_MS = 300;
const POP_MS = 150;
/** The room for the submit button, which shows together with the keyboard. */
const SUBMIT_PX = 64;
const KEYBOARD_GAP_PX = 20;

/**
 * Asks for a quantity, in a panel that points at the current one. Raises "select" with the
 * tapped number, or with the typed text, and closes.
 */
export default class QuantityPickerView extends BaseView<QuantityPickerViewOptions> {
	readonly #field = new TextField({
		field: "quantity",
		id: "custom-quantity",
		type: "number",
		inputmode: "numeric",
		autocorrect: false,
		accessoryBar: false,
		placeholder: l("QUANTITY_PICKER->CUSTOM_QUANTITY_PLACEHOLDER"),
	});
	readonly #parts = new ViewParts(this.el);
	readonly #focus = new FocusKeeper(this.el, () => this.close());
	/** The height of the view without a keyboard, in pixels. Some phones make the page smaller for it. */
	#height = 0;
	/** The distance between the panel's lower edge and the top of the view, in pixels. */
	#edge = 0;
	#isClosing = false;

	constructor(options?: QuantityPickerViewOptions) {
		super(options);
		this.el.ariaLabel = l("QUANTITY_PICKER->QUANTITY");
		this.addSubView("customQuantityText", this.#field);
		const { pubsub } = context;
		this.listenTo(pubsub, "keyboard:show", this.onKeyboardShow);
		this.listenTo(pubsub, "keyboard:hide", this.onKeyboardHide);
		this.listenTo(context.device, "changeViewport", this.onChangeViewport);
		// Otherwise a touch on the panel would scroll the page below it.
		this.el.addEventListener("touchmove", stopTouch, { passive: false });
	}

	override defaults(): QuantityPickerViewOptions {
		return {
			...super.defaults(),
			viewstack: this.getState()?.get("viewstack") ?? context.viewstack,
			positionTop: 0,
			positionLeft: 0,
			marginLeft: 0,
		};
	}

	override addClass(): string {
		return "quantity-picker arrow";
	}

	override events(): EventTable {
		return {
			"click .js-overlay": "close",
			"click .js-close": "close",
			"click .js-choice": "onChoiceClick",
			"submit .js-panel": "onSubmit",
			"input input": "onInput",
		};
	}

	getAnimationPushDuration(): number {
		return PUSH_MS;
	}

	getAnimationPopDuration(): number {
		return POP_MS;
	}

	onActivate(): void {
		this.#focus.keep();
	}

	onBeforeDeactivate(): void {
		this.#focus.release();
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		const { quantity = 0 } = this.options;
		setContent(this.el, quantity_picker(quantity));
		if (quantity > HIGHEST_CHOICE)
			this.#field.setValue(String(quantity), { silent: true });
		this.#height = this.el.clientHeight;
		this.#place();
		this.showSubView("customQuantityText", this.#field, ".js-custom");
	}

	/** Moves the panel above the keyboard. */
	onKeyboardShow({ keyboardHeight }: { keyboardHeight: number }): void {
		const room = this.#height - keyboardHeight - KEYBOARD_GAP_PX;
		this.#moveTo(Math.min(this.#edge, room));
	}

	onKeyboardHide(): void {
		if (!this.#isClosing) this.#moveTo(this.#edge);
	}

	/** The page below is laid out again in the next frame, so the panel follows in the one after it. */
	onChangeViewport(): void {
		requestNextAnimationFrame(() => {
			const { findTop } = this.options;
			if (findTop) this.options.positionTop = findTop();
			this.#height = this.el.clientHeight;
			this.#place();
		});
	}

	onChoiceClick({ currentTarget }: JQuery.ClickEvent): void {
		this.#select(Number(currentTarget.value));
	}

	onSubmit(event: JQuery.TriggeredEvent): void {
		event.preventDefault();
		this.selectCustomQuantity();
	}

	onInput(): void {
		this.#markInvalid(false);
	}

	/** Takes the typed quantity, or marks the field when that is no number or too high. */
	selectCustomQuantity(): void {
		const { input } = this.#field;
		const text = this.#field.getValue() ?? "";
		const isUnreadable = input?.validity.badInput === true;
		if (!text && !isUnreadable) return;
		if (isUnreadable || !/^\d+$/.test(text) || Number(text) > MAX_QUANTITY)
			this.#markInvalid(true);
		else this.#select(text);
	}

	close(): void {
		this.#isClosing = true;
		dropFocus();
		this.options.viewstack?.popView(this, { animated: true });
	}

	override onDestroy(): void {
		this.#focus.restore();
		super.onDestroy();
	}

	/** A second tap while the panel closes does nothing. */
	#select(quantity: number | string): void {
		if (this.#isClosing) return;
		this.trigger("select", quantity);
		this.close();
	}

	/** Places the panel right above the tapped quantity, or at the upper edge where there is no room. */
	#place(): void {
		const { positionTop = 0 } = this.options;
		const { offsetHeight = 0 } = this.#parts.find("panel") ?? {};
		const height = offsetHeight + SUBMIT_PX;
		this.el.classList.toggle("arrow", positionTop >= height);
		this.#edge = Math.max(positionTop, height);
		this.#moveTo(this.#edge);
	}

	/** The panel stays in the view also when that becomes smaller. */
	#moveTo(edge: number): void {
		const panel = this.#parts.find("panel");
		if (panel) panel.style.bottom = `max(0px, 100% - ${edge}px)`;
	}

	#markInvalid(isInvalid: boolean): void {
		const { input } = this.#field;
		input?.classList.toggle("ui-form-invalid", isInvalid);
		if (input) input.ariaInvalid = String(isInvalid);
	}
}

function stopTouch(event: Event): void {
	if (event.cancelable) event.preventDefault();
	event.stopPropagation();
}
