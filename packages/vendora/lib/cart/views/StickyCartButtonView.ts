import { $, type EventTable } from "modelbase";
import {
	BaseView,
	type BaseViewOptions,
	type Given,
	setContent,
} from "paneworks";
import ViewParts from "../../core/views/ViewParts";
import type Cart from "../Cart";
import { writeDelivery, writeMoney } from "./amounts";
import sticky_cart_button from "./sticky_cart_button";
import "./StickyCartButtonView.css";

const STATUS_SHOWN = "shown";
const STATUS_HIDDEN = "hidden";
const STATUS_DISABLED = "disabled";
const STATUS_ENABLED = "enabled";
const FIELD_TOTAL = "total";
const FIELD_SUBTOTAL = "subtotal";
const ACTION_STEP_FORWARD = "step-forward";
const ACTION_RESERVE = "reserve";
const ACTION_CHECKOUT = "checkout";
const ACTION_LOGIN = "login";

const FIELDS = [FIELD_TOTAL, FIELD_SUBTOTAL] as const;
const ACTIONS = [
	ACTION_STEP_FORWARD,
	ACTION_RESERVE,
	ACTION_CHECKOUT,
	ACTION_LOGIN,
] as const;

type Status =
	| typeof STATUS_SHOWN
	| typeof STATUS_HIDDEN
	| typeof STATUS_DISABLED
	| typeof STATUS_ENABLED;
type Field = (typeof FIELDS)[number];
type Action = (typeof ACTIONS)[number];

interface StickyCartButtonViewOptions extends BaseViewOptions {
	model: Cart;
	status?: Status;
	/** The amount that the bar shows. */
	field?: Field;
	/** The step that the button leads to. */
	action?: Action;
	/** The element that scrolls below the bar. */
	scroller?: HTMLElement | JQuery | null;
	/**
	 * An element in the scroller, or its selector. It ends with a button of its own, so the bar is
	 * hidden while the element is in view.
	 */
	target?: HTMLElement | JQuery | string | null;
}

/**
 * The share of the target that must be in view to replace the bar. It is less than 1, because
 * browsers round pixels.
 */
const WHOLE = 0.99;
/** The padding below the target's button, which needn't be in view. */
const PADDING_PX = 24;

/**
 * The bar at the lower edge with the total and the button to the checkout. It shows while the
 * button below the cart's own totals is out of view. Raises "login" or "checkout".
 */
export default class StickyCartButtonView extends BaseView<StickyCartButtonViewOptions> {
	static readonly STATUS_SHOWN = STATUS_SHOWN;
	static readonly STATUS_HIDDEN = STATUS_HIDDEN;
	static readonly STATUS_DISABLED = STATUS_DISABLED;
	static readonly STATUS_ENABLED = STATUS_ENABLED;
	static readonly FIELD_TOTAL = FIELD_TOTAL;
	static readonly FIELD_SUBTOTAL = FIELD_SUBTOTAL;
	static readonly ACTION_STEP_FORWARD = ACTION_STEP_FORWARD;
	static readonly ACTION_RESERVE = ACTION_RESERVE;
	static readonly ACTION_CHECKOUT = ACTION_CHECKOUT;
	static readonly ACTION_LOGIN = ACTION_LOGIN;

	declare options: StickyCartButtonViewOptions &
		Given<StickyCartButtonViewOptions, "status" | "field" | "action">;
	declare model: Cart;
	readonly #parts = new ViewParts(this.el);
	#scroller: HTMLElement | undefined;
	#target: HTMLElement | undefined;
	#isTargetVisible = false;
	/** Tells when the target comes into view or leaves it, which costs nothing while the list scrolls. */
	#observer: IntersectionObserver | undefined;

	constructor(options: StickyCartButtonViewOptions) {
		super(options);
		const { model } = this;
		const { action, field, scroller, status, target } = this.options;
		this.changeAction(action);
		this.changeField(field);
		this.changeStatus(status);
		this.debounce("onClick");
		this.setScrollerAndTarget(scroller, target);
		this.listenTo(model, "change", this.render);
		this.listenTo(model.entries, "destroy reset", this.#followTarget);
	}

	override defaults() {
		return {
			...super.defaults(),
			status: STATUS_SHOWN,
			field: FIELD_TOTAL,
			action: ACTION_CHECKOUT,
			scroller: null,
			target: null,
		};
	}

	override addClass(): string {
		return "sticky-cart-button";
	}

	override events(): EventTable {
		return { "click .js-action": "onClick" };
	}

	override onRender(rendered: boolean): void {
		if (!rendered) setContent(this.el, sticky_cart_button());
		const { totalPrice, subTotal, deliveryCost } = this.model.attributes;
		const parts = this.#parts;
		parts.write("total-value", totalPrice ? writeMoney(totalPrice) : "");
		parts.write("subtotal-value", subTotal ? writeMoney(subTotal) : "");
		parts.write(
			"delivery-value",
			deliveryCost ? writeDelivery(deliveryCost) : "",
		);
		parts.show("delivery", !this.model.isDigitalCart());
		this.#followTarget();
	}

	/** The status is two switches in one: "shown" or "hidden", and "enabled" or "disabled". */
	override changeStatus(status: Status): void {
		this.status = status;
		const { el } = this;
		if (status === STATUS_SHOWN || status === STATUS_HIDDEN) {
			el.classList.toggle("hide", status === STATUS_HIDDEN);
			el.inert = status === STATUS_HIDDEN;
		} else {
			el.classList.toggle("disabled", status === STATUS_DISABLED);
		}
	}

	changeField(field: Field): void {
		this.options.field = field;
		for (const name of FIELDS)
			this.el.classList.toggle(`field-${name}`, name === field);
	}

	changeAction(action: Action): void {
		this.options.action = action;
		for (const name of ACTIONS)
			this.el.classList.toggle(`action-${name}`, name === action);
	}

	show(): void {
		this.changeStatus(STATUS_SHOWN);
	}

	hide(): void {
		this.changeStatus(STATUS_HIDDEN);
	}

	setScrollerAndTarget(
		scroller: StickyCartButtonViewOptions["scroller"],
		target: StickyCartButtonViewOptions["target"],
	): void {
		this.#observer?.disconnect();
		this.#observer = undefined;
		this.#isTargetVisible = false;
		if (!scroller || !target) return;
		Object.assign(this.options, { scroller, target });
		this.#watchTarget();
	}

	/** True for a cart with lines whose totals are out of view. */
	shouldShowStickyButton(): boolean {
		this.#watchTarget();
		return !this.model.isEmpty() && !this.#isTargetVisible;
	}

	onClick(event: JQuery.TriggeredEvent): void {
		event.preventDefault();
		event.stopPropagation();
		if (this.el.classList.contains("disabled")) return;
		const isLogin = this.options.action === ACTION_LOGIN;
		this.trigger(isLogin ? ACTION_LOGIN : ACTION_CHECKOUT);
	}

	override onDestroy(): void {
		this.#observer?.disconnect();
		super.onDestroy();
	}

	#followTarget(): void {
		const status = this.shouldShowStickyButton() ? STATUS_SHOWN : STATUS_HIDDEN;
		if (status !== this.status) this.changeStatus(status);
	}

	/** Begins to watch the target as soon as it is there: the totals can be built later than the bar. */
	#watchTarget(): void {
		const { scroller, target } = this.options;
		if (this.#observer || !scroller || !target) return;
		const [root] = $(scroller as HTMLElement);
		const [element] =
			typeof target === "string"
				? $(scroller as HTMLElement).find(target)
				: $(target as HTMLElement);
		if (!root || !element) return;
		this.#observer = new IntersectionObserver(
			(entries) => {
				const { intersectionRatio = 0 } = entries.at(-1) ?? {};
				this.#isTargetVisible = intersectionRatio >= WHOLE;
				this.#followTarget();
			},
			{ root, threshold: WHOLE, rootMargin: `0px 0px ${PADDING_PX}px` },
		);
		this.#observer.observe(element);
	}
}
