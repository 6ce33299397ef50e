import type { MoveKind } from "layerdeck";
import type { Given } from "../../BaseView";
import BezierEasing from "../../utils/BezierEasing";
import { requestNextAnimationFrame } from "../../utils/requestAnimationFrame";
import { translate3d } from "../../utils/style";
import whenShown from "../../utils/whenShown";
import OsBarView, { type OsBarViewOptions } from "../OsBarView";
import { type ElementSource, elementOf, renderChild } from "./contents";
import { watchWidth, widthOf } from "./widths";

/** The sides that the folded row leaves free. With "reset" it has the full width. */
export type ResizeMode = "all" | "left" | "right" | "reset" | false;

export interface FoldingBarOptions extends OsBarViewOptions {
	resize?: ResizeMode;
	/** The height in which the content of the folded row is centred, in pixels. */
	scrollUpHeight?: number;
	/** The height of the unfolded row, and the distance by which it folds, in pixels. */
	scrollDownHeight?: number;
	bottom?: ElementSource | null;
	/** Whether the background of the row fades in while it folds. */
	fadeBottomBackground?: boolean;
	/** Whether the background fades out instead. */
	inverseBottomFading?: boolean;
}

type Heights = "scrollUpHeight" | "scrollDownHeight";

interface BottomElements {
	bottom?: HTMLElement;
	bottomBackground?: HTMLElement;
	bottomInner?: HTMLElement;
	/** The positions of the content in the folded and in the unfolded row, in pixels. */
	bottomInnerTranslateUp?: number;
	bottomInnerTranslateDown?: number;
	/** The margin of the content in the row, in pixels. */
	bottomInnerMargin?: number;
}

/** A bar with a second row below it, which can fold into the bar and cover the title. */
export default class FoldingBar<
	Options extends FoldingBarOptions = FoldingBarOptions,
> extends OsBarView<Options> {
	static readonly RESIZE_ALL = "all";
	static readonly RESIZE_LEFT = "left";
	static readonly RESIZE_RIGHT = "right";
	static readonly RESIZE_RESET = "reset";

	declare options: Options & Given<FoldingBarOptions, Heights>;
	declare cache: BottomElements & OsBarView["cache"];
	/** The folded part of the row: 0 is below the bar, 1 is in the bar. */
	previousUpdatePercent: number | undefined;
	resizeEasing = BezierEasing(0, 0.5, 0.5, 0.5);
	/** The requested frame in which the row folds. */
	#foldFrame: number | undefined;

	override defaults(): FoldingBarOptions {
		return {
			...super.defaults(),
			resize: "all",
			scrollUpHeight: 44,
			scrollDownHeight: 44,
			bottom: null,
			fadeBottomBackground: false,
			inverseBottomFading: false,
		};
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (rendered) return this;
		const { left, right } = this.cache;
		if (left) watchWidth(left);
		if (right) watchWidth(right);
		const inner = elementOf(this.options.bottom) ?? createPart("");
		const background = createPart("bottom-side-background");
		const bottom = createPart("bottom-side");
		inner.classList.add("bottom-side-inner");
		bottom.append(background, inner);
		this.el.append(bottom);
		renderChild(this, this.options.bottom);
		Object.assign(this.cache, {
			bottom,
			bottomBackground: background,
			bottomInner: inner,
		});
		this.#fadeBackground(this.previousUpdatePercent ?? 0);
		if (inner.hasChildNodes()) this.#measure(inner);
		else requestNextAnimationFrame(() => this.#measure(inner));
		return this;
	}

	override move(percentage: number, kind: MoveKind, animated = false): this {
		super.move(percentage, kind, animated);
		if (this.cache.bottom) this.fade(this.cache.bottom, percentage, kind);
		return this;
	}

	/** Makes the row narrower by a part of the sides' widths, at once or in the next frame. */
	resize(mode: ResizeMode = false, percent = 1, immediate = true): this {
		if (!mode) return this;
		if (immediate) this.#makeRoomForSides(mode, percent);
		else
			this.requestAnimationFrame(() => this.#makeRoomForSides(mode, percent));
		return this;
	}

	/** Folds the row by a fraction in the next frame. Only the last call before it counts. */
	protected fold(fraction: number): void {
		if (this.#foldFrame) this.cancelAnimationFrame(this.#foldFrame);
		this.#foldFrame = this.requestAnimationFrame(() => this.#fold(fraction));
	}

	/** The title is invisible behind a folded row, also when the bar comes back. */
	protected override getCenterOpacity(): number {
		return 1 - (this.previousUpdatePercent ?? 0);
	}

	/** Runs in every frame of a scroll, so it doesn't read sizes. */
	#fold(fraction: number): void {
		const { bottom, center } = this.cache;
		if (!bottom || !center) return;
		const { resize, scrollUpHeight, scrollDownHeight } = this.options;
		this.#fadeBackground(fraction);
		this.resize(resize, fraction);
		const height = Math.max(scrollDownHeight, scrollUpHeight);
		translate3d(bottom, 0, -height * fraction, 0);
		this.#placeInner(fraction);
		translate3d(center, 0, -scrollDownHeight * fraction, 0);
		center.style.opacity = String(1 - fraction);
	}

	#fadeBackground(fraction: number): void {
		const { fadeBottomBackground, inverseBottomFading } = this.options;
		const { bottomBackground } = this.cache;
		if (!fadeBottomBackground || !bottomBackground) return;
		const opacity = inverseBottomFading ? 1 - fraction : fraction;
		bottomBackground.style.opacity = String(opacity);
	}

	#measure(inner: HTMLElement): void {
		const { scrollUpHeight, scrollDownHeight } = this.options;
		const height = inner.offsetHeight;
		if (height === 0) {
			whenShown(inner, () => this.#measure(inner));
			return;
		}
		this.cache.bottomInnerTranslateUp =
			(scrollUpHeight - height) / 2 + (scrollDownHeight - scrollUpHeight);
		this.cache.bottomInnerTranslateDown = (scrollDownHeight - height) / 2;
		const { paddingRight } = getComputedStyle(inner);
		this.cache.bottomInnerMargin = Number.parseFloat(paddingRight) || 0;
		this.#placeInner(this.previousUpdatePercent ?? 0);
	}

	#placeInner(fraction: number): void {
		const {
			bottomInner,
			bottomInnerTranslateUp: up = 0,
			bottomInnerTranslateDown: down = 0,
		} = this.cache;
		if (!bottomInner) return;
		translate3d(bottomInner, 0, down + Math.abs(down - up) * fraction, 0);
	}

	#makeRoomForSides(mode: ResizeMode, percent: number): void {
		const { bottom, bottomInner, left, right } = this.cache;
		const { bottomInnerMargin: margin = 0 } = this.cache;
		if (!bottom || !bottomInner || !left || !right) return;
		const share = mode === "reset" ? 0 : this.resizeEasing(percent);
		const inset = {
			left: widthOf(left) * share,
			right: widthOf(right) * share,
		};
		if (mode !== "right") {
			bottom.style.left = `${inset.left}px`;
			bottomInner.style.paddingLeft = `${Math.max(margin - inset.left, 0)}px`;
		}
		if (mode !== "left") {
			bottom.style.right = `${inset.right}px`;
			bottomInner.style.paddingRight = `${Math.max(margin - inset.right, 0)}px`;
		}
	}
}

function createPart(className: string): HTMLElement {
	const part = document.createElement("div");
	part.className = className;
	return part;
}
