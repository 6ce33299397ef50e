import context from "ambientbox";
import type { ViewStack } from "layerdeck";
import type { EventTable } from "modelbase";
import {
	type BaseViewOptions,
	type Content,
	dropFocus,
	FocusKeeper,
	ImageView,
	pushDialog,
	requestNextAnimationFrame,
	setContent,
} from "paneworks";
import { l } from "../../country/localizations";
import CoreView from "../CoreView";
import { type BoxPlace, placeBox } from "./placeBox";
import tooltip from "./tooltip";
import "./TooltipView.css";

export interface TooltipRow {
	/** The class of an icon. */
	icon?: string;
	label?: string;
}

export interface TooltipViewOptions extends BaseViewOptions, BoxPlace {
	/**
	 * Together with `tooltipKey`, the name under which the device counts how often the tip was
	 * closed.
	 */
	tooltipId?: string;
	tooltipKey?: string;
	/** How many times the tip is shown on this device; 0 for no limit. */
	limitNumberOfShow?: number | null;
	addClass?: string | null;
	imageUrl?: string | null;
	text?: Content;
	content?: TooltipRow[];
	buttonCloseText?: string;
	/** The label of the button that declines the tip for good. Without a label there is none. */
	buttonHideText?: string;
	buttonCloseType?: string;
	buttonHideType?: string;
	hideCloseIcon?: boolean;
	closeOnOverlayTap?: boolean;
	/** The place of the arrow: one of the constants below. */
	arrowType?: string;
	viewstack?: ViewStack;
}

type ShowCallback = (
	error: null,
	isClosed: boolean,
	isUnwanted: boolean,
) => void;

type Side = "left" | "right" | "top" | "bottom";

/** The element that a tip explains, and the place of the box if the style sheet doesn't set it. */
interface Subject extends BoxPlace {
	left: number;
	width: number;
}

/**
 * A tip that covers the app and points at a part of the screen. Raises "close-click" or
 * "do-not-show-anymore-click".
 */
export default class TooltipView extends CoreView<TooltipViewOptions> {
	static readonly NO_ARROW = "no_arrow";
	static readonly ARROW_TOP_LEFT = "top_left";
	static readonly ARROW_TOP_CENTER = "top_center";
	static readonly ARROW_TOP_RIGHT = "top_right";
	static readonly ARROW_RIGHT_TOP = "right_top";
	static readonly ARROW_RIGHT_CENTER = "right_center";
	static readonly ARROW_RIGHT_BOTTOM = "right_bottom";
	static readonly ARROW_BOTTOM_RIGHT = "bottom_right";
	static readonly ARROW_BOTTOM_CENTER = "bottom_center";
	static readonly ARROW_BOTTOM_LEFT = "bottom_left";
	static readonly ARROW_LEFT_BOTTOM = "left_bottom";
	static readonly ARROW_LEFT_CENTER = "left_center";
	static readonly ARROW_LEFT_TOP = "left_top";

	readonly #focus = new FocusKeeper(this.el, () => this.closeTooltip());
	#arrowClass = "";
	#isAnswered = false;
	#findSubject: (() => Subject) | undefined;

	constructor(options?: TooltipViewOptions) {
		super(options);
		for (const method of ["onCloseClick", "onHideClick", "onOverlayClick"])
			this.debounce(method);
		this.setArrowType(this.options.arrowType ?? TooltipView.NO_ARROW);
	}

	/**
	 * Shows a tip unless its limit is reached. `done` is called when the tip is closed. If the tip
	 * isn't shown, `isClosed` and `isUnwanted` are false.
	 */
	static show(
		options: TooltipViewOptions,
		done: ShowCallback = () => {},
	): TooltipView | undefined {
		const { limitNumberOfShow: limit, tooltipId, tooltipKey } = options;
		if (!tooltipId) throw new Error("options.tooltipId is mandatory");
		if (limit && !tooltipKey)
			throw new Error(
				"Errore TooltipView: limitNumberOfShow richiede tooltipKey",
			);
		if (limit && countViews(options) >= limit) {
			setTimeout(() => done(null, false, false));
			return undefined;
		}
		const { viewstack } = context;
		const tip = new TooltipView({ ...options, viewstack });
		tip.once("close-click", () => done(null, true, false));
		tip.once("do-not-show-anymore-click", () => done(null, false, true));
		pushDialog(tip, viewstack);
		return tip;
	}

	/** The key under which the device stores how often the tip was closed. */
	static generateSettingsKey({
		tooltipId,
		tooltipKey,
	}: TooltipViewOptions): string {
		return [tooltipId, tooltipKey, "counter-view"].filter(Boolean).join(":");
	}

	override defaults(): TooltipViewOptions {
		return {
			...super.defaults(),
			buttonCloseType: "default-button",
			buttonHideType: "inline-button",
			hideCloseIcon: false,
			closeOnOverlayTap: false,
		};
	}

	override addClass(): string {
		return `tooltip-view ${this.options.addClass ?? ""}`;
	}

	override events(): EventTable {
		return {
			"click .js-close": "onCloseClick",
			"click .js-hide": "onHideClick",
			"click .js-overlay": "onOverlayClick",
			"animationend .js-close": "onAttentionEnd",
		};
	}

	override onRender(rendered: boolean): void {
		const { options } = this;
		if (rendered) {
			this.setPosition();
			return;
		}
		const textId = `tip-${this.cid}`;
		setContent(this.el, tooltip(options, textId, l("NAVIGATION_BAR->CLOSE")));
		this.el.ariaLabel = l("TOOLTIP->NAME");
		this.el.setAttribute("aria-describedby", textId);
		if (options.imageUrl) {
			const image = { src: options.imageUrl, autoload: true };
			this.createSubView("image", ImageView, image, ".js-image");
		}
		this.setPosition();
	}

	onActivate(): void {
		this.#focus.keep();
	}

	onBeforeDeactivate(): void {
		this.#focus.release();
	}

	/** Places the box as the options say. The style sheet sets the sides that they leave out. */
	setPosition(): void {
		const [box] = this.$(".js-container");
		const [arrow] = this.$(".js-arrow");
		if (box) placeBox(box, arrow?.offsetHeight ?? 0, this.options);
	}

	setArrowType(type: string): void {
		if (this.#arrowClass) this.el.classList.remove(this.#arrowClass);
		this.#arrowClass =
			type === TooltipView.NO_ARROW
				? "no-arrow"
				: `arrow-${type.replace("_", "-")}`;
		this.el.classList.add(this.#arrowClass);
	}

	/** Points at the middle of an element, and again when a tablet was turned. */
	pointAt(findSubject: () => Subject): void {
		this.#findSubject = findSubject;
		const subject = findSubject();
		const { left, width, positionTop, positionLeft, positionBottom } = subject;
		const place = { positionTop, positionLeft, positionBottom };
		Object.assign(this.options, place);
		this.setPosition();
		// Some countries don't have the element that the tip explains.
		this.el.classList.toggle("no-arrow", width === 0);
		this.setArrowPosition({ left: left + width / 2 });
	}

	/** Waits two frames, because the page beneath gets its new layout first. */
	override onChangeViewport(): void {
		requestNextAnimationFrame(() => {
			if (this.#findSubject && !this.isDestroyed())
				this.pointAt(this.#findSubject);
		});
	}

	/** Points at a place on the screen, in pixels from its edges. */
	setArrowPosition(place: Partial<Record<Side, number>>): void {
		this.requestAnimationFrame(() => {
			const [box] = this.$(".js-container");
			const [arrow] = this.$(".js-arrow");
			if (!box || !arrow) return;
			const edges = box.getBoundingClientRect();
			const { width, height } = this.el.getBoundingClientRect();
			const offsets = {
				left: edges.left,
				top: edges.top,
				right: width - edges.right,
				bottom: height - edges.bottom,
			};
			for (const [side, value] of Object.entries(place) as [Side, number][])
				arrow.style[side] =
					`${value - offsets[side] - arrow.offsetWidth / 2}px`;
		});
	}

	onCloseClick(): void {
		this.closeTooltip();
	}

	onHideClick(): void {
		this.hideTooltip();
	}

	/** A tap beside the box closes the tip or lets its button flash. */
	onOverlayClick(): void {
		if (this.options.closeOnOverlayTap) this.closeTooltip();
		else this.$(".tooltip-button-close").addClass("attention-animate");
	}

	onAttentionEnd({ currentTarget }: JQuery.TriggeredEvent): void {
		currentTarget.classList.remove("attention-animate");
	}

	closeTooltip(): void {
		this.#end("close-click", countViews(this.options) + 1);
	}

	/** Closes the tip for good. */
	hideTooltip(): void {
		const { limitNumberOfShow } = this.options;
		this.#end("do-not-show-anymore-click", limitNumberOfShow ?? 0);
	}

	close(): void {
		dropFocus();
		this.options.viewstack?.popView(this);
	}

	/** Called when the phone's back button closes the tip, too. */
	onPop(): void {
		if (!this.#isAnswered) this.closeTooltip();
	}

	override onDestroy(): void {
		this.#focus.restore();
		super.onDestroy();
	}

	#end(event: string, count: number): void {
		const { options } = this;
		this.#isAnswered = true;
		this.trigger(event);
		this.close();
		if (options.limitNumberOfShow)
			context.settings.set(TooltipView.generateSettingsKey(options), count);
	}
}

function countViews(options: TooltipViewOptions): number {
	const key = TooltipView.generateSettingsKey(options);
	const count = context.settings.get(key);
	return typeof count === "number" ? count : 0;
}
