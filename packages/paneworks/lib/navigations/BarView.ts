import { Move, type MoveKind } from "layerdeck";
import BaseView, { type BaseViewOptions } from "../BaseView";
import BezierEasing from "../utils/BezierEasing";
import getContextOptions from "../utils/getContextOptions";
import { toMoveTime } from "../utils/moveTime";
import { requestNextAnimationFrame } from "../utils/requestAnimationFrame";
import "./BarView.css";

export interface BarViewOptions extends BaseViewOptions {
	/** The length of a movement in milliseconds. By default it is that of the pages. */
	duration?: number;
}

const DURATION_MS = 300;

/** The bar at the top of a page. It moves together with the page. */
export default class BarView<
	Options extends BarViewOptions = BarViewOptions,
> extends BaseView<Options> {
	static readonly PUSH = Move.PUSH;
	static readonly DETACH = Move.DETACH;
	static readonly RESTORE = Move.RESTORE;
	static readonly POP = Move.POP;

	easingIn = BezierEasing(0.01, 0.69, 0.36, 1);
	easingOut = BezierEasing(0.81, 0.09, 0.1, 0.6);

	override preinitialize(options: BarViewOptions): void {
		super.preinitialize(options);
		this.options.duration = toMoveTime(this.options.duration);
	}

	override defaults(): BarViewOptions {
		return {
			...super.defaults(),
			duration: getContextOptions("PageView").duration ?? DURATION_MS,
		};
	}

	override className(): string {
		return `ui-navigation-bar ${this.addClass()}`;
	}

	/**
	 * Moves the bar with an animation, or puts it at once where a finger holds the page. At 100
	 * percent the bar is in its place, at 0 it is outside.
	 */
	move(_percentage: number, _kind: MoveKind, _animated?: boolean): this {
		return this;
	}

	/**
	 * Sets the opacity of an element while a finger moves the page. At 0 and 100 percent a transition
	 * fades the element.
	 */
	protected fade(
		element: HTMLElement,
		percentage: number,
		kind: MoveKind,
	): void {
		const { style } = element;
		const arrives = kind === Move.PUSH || kind === Move.RESTORE;
		const ease = arrives ? this.easingIn : this.easingOut;
		const opacity = ease(percentage / 100);
		if (opacity !== 0 && opacity !== 1) {
			style.transition = "";
			style.opacity = String(opacity);
			return;
		}
		style.transition = `opacity ${this.options.duration}ms`;
		requestNextAnimationFrame(() => {
			const fingerTookOver = !style.transition;
			if (!fingerTookOver) style.opacity = String(opacity);
		});
	}
}
