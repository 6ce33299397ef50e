import context from "ambientbox";
import { $ } from "modelbase";
import { throttle } from "underscore";
import BaseView, { type BaseViewOptions } from "../BaseView";
import { debounceTrailing } from "../utils/debounce";
import { focusFault } from "../utils/focus";
import { DOUBLE_TAP_MS, isPressing, isPressingControl } from "../utils/press";
import { styleOf, transition, translate3d, write } from "../utils/style";
import { kindOf } from "./fieldElements";
import makeRoom from "./makeRoom";

export interface ScrollingFormOptions extends BaseViewOptions {
	/**
	 * The element that moves up for the keyboard when scrolling isn't enough. By default it is the
	 * form.
	 */
	container?: HTMLElement | JQuery;
	/**
	 * The distance between the top of the scroller and a field with the focus, in pixels. Without
	 * it the form doesn't scroll for the keyboard.
	 */
	scrollPan?: number | null;
}

const FOCUS_PAUSE_MS = 100;
const TOUCH_MOVE_PAUSE_MS = 10;
const KEYBOARD_CLOSE_WAIT_MS = 10;
/** The wait for the focus of another field before the form moves back. */
const RESET_WAIT_MS = 100;
const MOVE_MS = 300;
const REDRAW_INTERVAL_MS = 50;
const REDRAWS = 7;

/** A form that keeps the field with the focus above the keyboard. */
export default class ScrollingForm<
	Options extends ScrollingFormOptions = ScrollingFormOptions,
> extends BaseView<Options> {
	/** How far the container is moved up, in pixels. */
	shift = 0;
	focusedField: HTMLElement | undefined;
	isAndroid: boolean;
	#resetTimer: ReturnType<typeof setTimeout> | undefined;
	#redraw: ReturnType<typeof setInterval> | undefined;

	constructor(options?: Options) {
		super(options);
		this.isAndroid = context.device?.isAndroid() ?? false;
		this.setContainer(this.options.container ?? this.el);
		this.debounce("onFocus", FOCUS_PAUSE_MS);
		this.onTouchMove = throttle(
			this.onTouchMove.bind(this),
			TOUCH_MOVE_PAUSE_MS,
		);
		this.onKeyboardClose = debounceTrailing(
			this.onKeyboardClose.bind(this),
			KEYBOARD_CLOSE_WAIT_MS,
		);
		this.addEvents({
			"focus input, select, textarea": "onFocus",
			"blur input, select, textarea": "onBlur",
		});
		this.el.addEventListener("touchmove", () => this.onTouchMove(), {
			passive: true,
		});
		if (this.isAndroid && context.pubsub) {
			this.listenTo(context.pubsub, "keyboard:hide", this.onKeyboardClose);
		}
	}

	setContainer(container: HTMLElement | JQuery): this {
		const [element] = $(container);
		if (!element) return this;
		Object.assign(this.options, { container: element });
		transition(element, `transform ${MOVE_MS}ms`);
		return this;
	}

	/**
	 * The scrolling elements around a field, the nearest one first. They are looked up once for
	 * all fields.
	 */
	getScroller(field: HTMLElement | JQuery): JQuery {
		const known = this.cache.$scroller as JQuery | undefined;
		if (known?.length) return known;
		const $scroller = $(field).first().parents(".overflow-scroll");
		this.cache.$scroller = $scroller;
		return $scroller;
	}

	/**
	 * Scrolls the field to its place. Near the end of the form, where it can't scroll any further,
	 * the container moves up.
	 */
	onFocus(event: JQuery.TriggeredEvent): void {
		const field: HTMLElement = event.target;
		const { scrollPan } = this.options;
		if (typeof scrollPan !== "number" || !this.#bringsKeyboard(field)) return;
		clearTimeout(this.#resetTimer);
		const [scroller] = this.getScroller(field);
		if (!scroller) return;
		this.focusedField = field;
		if (hasPicker(field) && context.device?.isTablet()) return;

		const top = this.#topIn(scroller, field);
		const shift = top - scroller.scrollTop - scrollPan;
		const isNearEnd = this.el.offsetHeight - top < scroller.clientHeight;
		if (context.device?.isIos()) this.forceCarretRedraw(field);
		if (isNearEnd && shift > 0) {
			this.shift = shift;
			translate3d(this.#container, 0, -shift, 0, true);
			this.trigger("form:transition", true);
			return;
		}
		if (this.shift > 0) {
			this.#putBack();
			this.trigger("form:transition", false);
		}
		this.#scrollTo(field, top - scrollPan);
	}

	onBlur(_event?: JQuery.TriggeredEvent): void {
		this.focusedField = undefined;
		if (this.shift <= 0) return;
		this.#putBackLater(isPressingControl());
		this.trigger("form:transition", false);
	}

	/** Closes the keyboard when the customer scrolls. */
	onTouchMove(): void {
		this.#blurField();
	}

	/** Takes the focus from the field. Android leaves it there when the customer closes the keyboard. */
	onKeyboardClose(): void {
		this.#blurField();
	}

	scrollToInvalidField(fields: HTMLElement | JQuery): void {
		const [field] = $(fields);
		if (!field) return;
		// Otherwise the second tap of a double tap on the form's button would hit what has moved there.
		const noTaps = { pointerEvents: ["none", "none"] };
		this.getScroller(field)[0]?.animate(noTaps, DOUBLE_TAP_MS);
		focusFault(field);
		this.scrollToField(field);
	}

	/** Scrolls to a field without giving it the focus. */
	scrollToField(field: HTMLElement): void {
		const [scroller] = this.getScroller(field);
		if (!scroller) return;
		const top = this.#topIn(scroller, field);
		if (this.shift > 0) this.#putBack();
		this.#scrollTo(field, top - (this.options.scrollPan ?? 0));
	}

	/** iOS draws the caret at the old place of a moved field until it draws the text again. */
	forceCarretRedraw(field: HTMLElement | JQuery): void {
		let left = REDRAWS;
		clearInterval(this.#redraw);
		this.#redraw = setInterval(() => {
			left -= 1;
			if (left === 0) clearInterval(this.#redraw);
			this.requestAnimationFrame(() => $(field).toggleClass("force-redraw"));
		}, REDRAW_INTERVAL_MS);
	}

	override onDestroy(): void {
		clearTimeout(this.#resetTimer);
		clearInterval(this.#redraw);
		super.onDestroy();
	}

	get #container(): HTMLElement {
		return $(this.options.container ?? this.el)[0] ?? this.el;
	}

	/** For choices and dates Android shows a picker over the whole screen, and no keyboard. */
	#bringsKeyboard(field: HTMLElement): boolean {
		if (kindOf(field) === "checkbox") return false;
		return !(this.isAndroid && hasPicker(field));
	}

	/**
	 * The position of the field in the scroller when the container isn't moved, also during a
	 * movement.
	 */
	#topIn(scroller: HTMLElement, field: HTMLElement): number {
		const container = this.#container;
		const movesInside = container !== scroller && scroller.contains(container);
		const moved = movesInside ? findOffset(container) : 0;
		const distance =
			field.getBoundingClientRect().top - scroller.getBoundingClientRect().top;
		return Math.trunc(scroller.scrollTop + distance - moved);
	}

	#scrollTo(field: HTMLElement, position: number): void {
		for (const scroller of this.getScroller(field)) {
			this.scrollToElement(scroller, position);
		}
	}

	/** Waits for the finger or the mouse button to go up: a button that moves meanwhile gets no click. */
	#putBackLater(staysInView: boolean): void {
		clearTimeout(this.#resetTimer);
		this.#resetTimer = setTimeout(() => {
			if (isPressing()) this.#putBackLater(staysInView);
			else this.#putBack(staysInView);
		}, RESET_WAIT_MS);
	}

	/**
	 * Takes the container back to its place, and scrolls by the same distance, so that the
	 * customer sees nothing move. Where the page ends too early for that, the form glides
	 * down, or with `staysInView` the page gets longer for a while.
	 */
	#putBack(staysInView = false): void {
		const container = this.#container;
		const offset = findOffset(container);
		write(styleOf(container), "transform", "");
		this.shift = 0;
		const [scroller] = this.getScroller(this.el);
		if (!scroller) return;
		const position = scroller.scrollTop - offset;
		if (staysInView) makeRoom(scroller, position);
		scroller.scrollTop = position;
		const left = scroller.scrollTop - position;
		const way = {
			transform: [`translateY(${left}px)`, "none"],
			// While the form glides, a second tap would hit another field.
			...(Math.abs(left) >= 1 && { pointerEvents: ["none", "none"] }),
		};
		container.animate(way, { duration: MOVE_MS, easing: "ease" });
	}

	#blurField(): void {
		if (this.focusedField === document.activeElement) this.focusedField?.blur();
	}
}

/** How far the element is moved down right now, in pixels. Less than 0 when it is moved up. */
function findOffset(element: HTMLElement): number {
	return new DOMMatrixReadOnly(getComputedStyle(element).transform).m42;
}

function hasPicker(field: HTMLElement): boolean {
	return ["select", "date"].includes(kindOf(field) ?? "");
}
