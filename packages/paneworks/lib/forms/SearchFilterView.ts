import { hasBarcodeScanner, scanBarcode } from "platform/barcodeScanner";
import { hideAccessoryBar } from "platform/keyboard";
import search_filter from "../../templates/forms/search_filter";
import BaseView from "../BaseView";
import { leaveField } from "../utils/focus";
import { setContent } from "../utils/html";
import {
	SEARCH_FILTER_DEFAULTS,
	type SearchFilterViewOptions,
} from "./searchFilterOptions";
import "./SearchFilterView.css";

interface Cancelable {
	preventDefault(): void;
	stopPropagation(): void;
}

const RETURN_KEY_CODE = 13;
const CLEARED_WAIT_MS = 100;

/**
 * A search box. It filters nothing itself. Raises "digit" (text) while the customer types,
 * "filter" (text) when the text is confirmed or cleared, "active" (text) when the input
 * gets the focus, "cancel" (text), "blur" (view) and "barcode" (code).
 */
export default class SearchFilterView<
	Options extends SearchFilterViewOptions = SearchFilterViewOptions,
> extends BaseView<Options> {
	static readonly STATUS_NORMAL = "normal";
	/** The scanner is open. */
	static readonly STATUS_BARCODE = "barcode";

	override status: "normal" | "barcode" = SearchFilterView.STATUS_NORMAL;
	_filter: string;
	/** Exists from the first render on. */
	input: HTMLInputElement | undefined;
	/** Whether "digit" was raised for a key that is still down. */
	#isRaised = false;

	constructor(options: Options) {
		super(options);
		const { addClass, barcode, filter } = this.options;
		this.$el
			.addClass((typeof addClass === "function" ? addClass() : addClass) ?? "")
			.toggleClass("barcode", barcode === true);
		this._filter = filter ?? "";
		this.debounce("onCancelClick");
		this.debounce("onClearClick");
		this.debounce("onBarcodeSearch");
		this.addEvents({
			"input input": "onInput",
			"keyup input": "onKeyup",
			"focus input": "onFocus",
			"blur input": "onBlur",
			"click .clear": "onClearClick",
			"click .barcode": "onBarcodeSearch",
			"click .cancel": "onCancelClick",
			"mousedown [role=button]": "onButtonMousedown",
			"keyup [role=button]": "onButtonKeyup",
			submit: "onSubmit",
		});
		this.el.addEventListener("touchstart", () => this.onTouchStart(), {
			passive: true,
		});
	}

	override defaults(): SearchFilterViewOptions {
		return { ...super.defaults(), ...SEARCH_FILTER_DEFAULTS };
	}

	override kitName() {
		return "SearchFilterView" as const;
	}

	override className(): string {
		return `ui-search-filter ${this.addClass()}`;
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		setContent(this.el, search_filter(this.options));
		this.input = this.el.querySelector("input") ?? undefined;
		this.#write(this._filter);
		this._updateClear(true);
	}

	/** Does nothing at a second tap, when the text is already cleared. */
	onClearClick(): void {
		if (this._filter !== "") this.clear();
	}

	/** A text can also be pasted, dictated or proposed by the keyboard, without a key event. */
	onInput(): void {
		this.#isRaised = true;
		this.#raise("digit");
	}

	onKeyup(event: { keyCode?: number }): void {
		if (event.keyCode === RETURN_KEY_CODE) {
			leaveField(this.input);
			this.#raise("filter");
		} else if (!this.#isRaised) {
			this.#raise("digit");
		}
		this.#isRaised = false;
	}

	onFocus(): void {
		this.requestAnimationFrame(() => {
			this.el.classList.add("ui-search-active");
			this.trigger("active", this._filter);
		});
	}

	onBlur(): void {
		this.requestAnimationFrame(() => {
			if (this.options.hideCancelOnBlur) {
				this.el.classList.remove("ui-search-active");
			}
			this.trigger("blur", this);
		});
	}

	onCancelClick(event: Cancelable): void {
		event.preventDefault();
		event.stopPropagation();
		this.cancel();
	}

	/** Clears the text and keeps the focus in the box. */
	clear(): void {
		this.#write("");
		this.input?.focus();
		setTimeout(() => {
			const isStillEmpty = this._filter === "";
			if (isStillEmpty) this.trigger("filter", "");
		}, CLEARED_WAIT_MS);
		this._updateClear();
	}

	blur(): void {
		this.input?.blur();
	}

	setFocus(delay = 0): void {
		if (this.input) setTimeout(() => this.input?.focus(), delay);
	}

	hasFocus(): boolean {
		return this.input !== undefined && document.activeElement === this.input;
	}

	/** Takes the focus from the box and keeps its text. */
	cancel(): void {
		this.requestAnimationFrame(() => {
			this.blur();
			this.el.classList.remove("ui-search-active");
			this.trigger("cancel", this._filter);
		});
	}

	setFilter(text: string): void {
		this.#write(text);
		this.trigger("filter", this._filter);
		this._updateClear();
	}

	onBarcodeSearch(event: Cancelable): void {
		event.preventDefault();
		event.stopPropagation();
		const { barcode, barcodeCallback = () => this.#scanBarcode() } =
			this.options;
		if (barcode) barcodeCallback();
	}

	onTouchStart(): void {
		hideAccessoryBar();
	}

	/** Keeps the focus in the input. Otherwise the cancel button would disappear before its click. */
	onButtonMousedown(event: Cancelable): void {
		event.preventDefault();
	}

	/**
	 * Clicks when the key is released. A click at its press could move the focus to the input, which
	 * would then get the key.
	 */
	onButtonKeyup(event: JQuery.KeyUpEvent): void {
		if ([" ", "Enter"].includes(event.key)) event.currentTarget.click();
	}

	onSubmit(event: Cancelable): void {
		event.preventDefault();
		event.stopPropagation();
	}

	getValue(): string {
		return this._filter;
	}

	/** Shows the clear button when there is a text. To be called after each change of the text. */
	_updateClear(immediate = false): void {
		const update = () => this.$(".clear").prop("hidden", this._filter === "");
		if (immediate) update();
		else this.requestAnimationFrame(update);
	}

	#write(text: string): void {
		this._filter = text;
		if (this.input) this.input.value = text;
	}

	#raise(name: "digit" | "filter"): void {
		this._filter = this.input?.value ?? "";
		this.trigger(name, this._filter);
		this._updateClear();
	}

	#scanBarcode(): void {
		const { STATUS_BARCODE, STATUS_NORMAL } = SearchFilterView;
		if (!hasBarcodeScanner()) {
			this.trigger("barcode", this.options.sampleBarcode);
			return;
		}
		if (this.status === STATUS_BARCODE) return;
		this.status = STATUS_BARCODE;
		scanBarcode((_error, text) => {
			this.status = STATUS_NORMAL;
			if (text) this.trigger("barcode", text);
		});
	}
}

export type { SearchFilterViewOptions } from "./searchFilterOptions";
