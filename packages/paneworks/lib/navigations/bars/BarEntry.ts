import type { MoveKind } from "layerdeck";
import type { View } from "modelbase";
import {
	cancelAnimationFrame,
	requestAnimationFrame,
} from "../../utils/requestAnimationFrame";
import type OsBarView from "../OsBarView";

/** Any view. Members of a bar that it lacks aren't used. */
export type Bar = View & Partial<Omit<OsBarView, keyof View>>;

type Step = [percentage: number, kind: MoveKind, animated: boolean];

/** The bar of a page in a navigation view. */
export default class BarEntry {
	/** Null for a page without a bar. */
	readonly view: Bar | null | undefined;
	/** The requested frame of a movement that hasn't begun. */
	animationHandler: number | undefined;

	constructor(view?: Bar | null) {
		this.view = view;
	}

	/** Moves the bar. A bar that hasn't rendered yet moves afterwards. */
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

	/** Moves the bar two frames later, when it has rendered. */
	moveLater(...step: Step): void {
		this.cancelMove();
		if (!this.view) return;
		this.animationHandler = requestAnimationFrame(() => {
			this.animationHandler = requestAnimationFrame(() => this.move(...step));
		});
	}

	/** Cancels a movement that hasn't begun, and returns whether there was one. */
	cancelMove(): boolean {
		const { animationHandler } = this;
		if (animationHandler === undefined) return false;
		cancelAnimationFrame(animationHandler);
		this.animationHandler = undefined;
		return true;
	}
}
