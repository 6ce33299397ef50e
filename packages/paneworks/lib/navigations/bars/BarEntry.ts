import type { MoveKind } from "layerdeck";
import type { View } from "modelbase";
import {
	cancelAnimationFrame,
	requestAnimationFrame,
} from "../../utils/requestAnimationFrame";
import type OsBarView from "../OsBarView";

/** Any view; what it lacks of a bar, it is not asked for. */
export type Bar = View & Partial<Omit<OsBarView, keyof View>>;

type Step = [percentage: number, kind: MoveKind, animated: boolean];

/** The place of a page's bar in a navigation view, which moves it. */
export default class BarEntry {
	/** Null for a page without a bar. */
	readonly view: Bar | null | undefined;
	/** The frame request of a move that has not begun. */
	animationHandler: number | undefined;

	constructor(view?: Bar | null) {
		this.view = view;
	}

	/** Moves the bar, as soon as it has rendered: until then it takes no move. */
	move(...step: Step): void {
		this.cancelMove();
		if (!this.view) return;
		if (this.view.rendered === false) {
			this.moveLater(...step);
			return;
		}
		const [percentage] = step;
		this.view.el.inert = percentage === 0;
		this.view.move?.(...step);
	}

	/** Moves the bar two frames later, when a new one has rendered. */
	moveLater(...step: Step): void {
		this.cancelMove();
		if (!this.view) return;
		this.animationHandler = requestAnimationFrame(() => {
			this.animationHandler = requestAnimationFrame(() => this.move(...step));
		});
	}

	/** Tells whether a move was still to begin. */
	cancelMove(): boolean {
		const { animationHandler } = this;
		if (animationHandler === undefined) return false;
		cancelAnimationFrame(animationHandler);
		this.animationHandler = undefined;
		return true;
	}
}
