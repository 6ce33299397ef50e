import { Move, type MoveKind } from "layerdeck";
import animate from "../../utils/animate";
import { styleOf, transition, write } from "../../utils/style";
import BarView, { type BarViewOptions } from "../BarView";
import slide from "./slide";

export interface MovableBarOptions extends BarViewOptions {
	/**
	 * With "push_left" the parts slide and fade, with "zoom_in" they only fade. With another value
	 * they don't move.
	 */
	pageAnimation?: "push_left" | "zoom_in" | (string & {});
	/** Whether this part moves in an animated "push_left". */
	animateLeft?: boolean;
	animateCenter?: boolean;
	animateRight?: boolean;
}

export const SIDES = ["left", "center", "right"] as const;
type Side = (typeof SIDES)[number];

/** These elements exist from the first render on. Until then the bar doesn't move. */
type SideElements = { [S in Side]?: HTMLElement };

/** A bar with three parts that come and go with its page. */
export default class MovableBar<
	Options extends MovableBarOptions = MovableBarOptions,
> extends BarView<Options> {
	declare cache: SideElements & Record<string, unknown>;
	/** The position at which a finger holds the bar. -1 when no finger does. */
	_oldPercent = -1;
	/** Whether the last movement ended in the bar's place. Undefined before the first one. */
	#arrives: boolean | undefined;
	#isMoving = false;
	#moves = 0;
	#cancels: (() => void)[] = [];

	override move(percentage: number, kind: MoveKind, animated = false): this {
		const { pageAnimation } = this.options;
		if (pageAnimation === "push_left") {
			this.movePushLeft(percentage, kind, animated);
		} else if (pageAnimation === "zoom_in") {
			this.moveZoomIn(percentage, kind, animated);
		}
		return this;
	}

	movePushLeft(percentage: number, kind: MoveKind, animated: boolean): void {
		const ease = kind === Move.PUSH ? this.easingIn : this.easingOut;
		const progress = ease(percentage / 100);
		const transform = slide(kind, progress);
		if (!animated) {
			this.#place(progress, progress, transform.end);
			return;
		}
		const { animateLeft, animateCenter, animateRight } = this.options;
		const taking = {
			left: animateLeft,
			center: animateCenter,
			right: animateRight,
		};
		const sides = SIDES.filter((side) => taking[side]);
		this.#animate(sides, progress, transform);
	}

	moveZoomIn(percentage: number, kind: MoveKind, animated: boolean): void {
		const fraction = percentage / 100;
		if (!animated) {
			this.#place(fraction, this.easingOut(fraction));
			return;
		}
		const arrives = kind === Move.PUSH || kind === Move.RESTORE;
		this.#animate(SIDES, arrives ? 1 : 0);
	}

	/** The opacity of the centre when the bar is in its place. */
	protected getCenterOpacity(): number {
		return 1;
	}

	/** Puts the parts where a finger has them. */
	#place(percent: number, progress: number, transform?: string): void {
		if (!this.cache.center) return;
		this._oldPercent = percent;
		this.#isMoving = false;
		this.#startMove();
		for (const name of SIDES) {
			const side = this.cache[name];
			if (!side) continue;
			transition(side, "");
			side.style.opacity = String(this.#opacityOf(name, progress));
			if (transform) write(styleOf(side), "transform", transform);
		}
	}

	/**
	 * Moves the parts to the end of a step. A bar that is moving already, or that a finger holds,
	 * continues from where it is.
	 */
	#animate(
		names: readonly Side[],
		progress: number,
		transform?: { start: string; end: string },
	): void {
		if (!this.cache.center) return;
		const arrives = progress > 0;
		const goesOn =
			this._oldPercent !== -1 || this.#isMoving || this.#arrives === arrives;
		this.#arrives = arrives;
		this.#isMoving = true;
		const move = this.#startMove();
		for (const name of names) {
			const side = this.cache[name];
			if (!side) continue;
			const start = {
				opacity: arrives && !goesOn ? 0 : undefined,
				...(transform && { transform: goesOn ? undefined : transform.start }),
			};
			const end = {
				opacity: this.#opacityOf(name, progress),
				transform: transform?.end,
			};
			const duration = `${this.options.duration}ms`;
			const timing = name === "center" ? "" : "ease-out";
			const cancel = animate(side, { start, end, duration, timing }, () => {
				if (move !== this.#moves) return;
				transition(side, "");
				this._oldPercent = -1;
				this.#isMoving = false;
			});
			this.#cancels.push(cancel);
		}
	}

	/** Cancels the last movement, and returns the number of the new one. */
	#startMove(): number {
		for (const cancel of this.#cancels.splice(0)) cancel();
		return ++this.#moves;
	}

	/** The left and the right part appear later than the centre, and disappear earlier. */
	#opacityOf(name: Side, progress: number): number {
		if (name === "center") return progress * this.getCenterOpacity();
		return progress ** 2;
	}
}
