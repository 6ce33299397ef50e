import { Move, type MoveKind } from "layerdeck";
import BezierEasing, { type Easing } from "../utils/BezierEasing";

/** One step of a page's transition. Without `start` it begins where the page is. */
export interface PageStep {
	start: { transform?: string; opacity?: number };
	end: { transform: string; opacity?: number };
	timing: string;
	/** Gives the opacity while a finger moves the page. Undefined when the page doesn't fade. */
	easing?: Easing;
}

export type Transition = (percentage: number, kind: MoveKind) => PageStep;

const zoomEasing = BezierEasing(0.81, 0.09, 0.1, 0.6);
const fadeEasing = BezierEasing(0.17, 0.53, 0.36, 0.86);

/** The page slides in from the right, and the one below moves a little to the left. */
export const pushLeft: Transition = (percentage, kind) => {
	const [start, end] = {
		[Move.PUSH]: ["translate3d(100%, 0, 0)", "translate3d(0,0,0)"],
		[Move.DETACH]: [
			"translate3d(0, 0, 0)",
			`translate3d(${(percentage / 100) * -50}%, 0, 0)`,
		],
		[Move.RESTORE]: [
			"translate3d(-8.33%, 0, 0)",
			`translate3d(${(percentage - 100) / 12}%, 0, 0)`,
		],
		[Move.POP]: [undefined, "translate3d(100%, 0, 0)"],
	}[kind] as [string | undefined, string];
	return {
		start: { transform: start },
		end: { transform: end },
		timing: "ease-out",
	};
};

/** The page grows into its place while it fades in. */
export const zoomIn: Transition = (_percentage, kind) => {
	const steps = {
		[Move.PUSH]: [0.9, 0, 1, 1],
		[Move.DETACH]: [1, 1, 0.9, 0],
		[Move.RESTORE]: [1, 1, 1, 1],
		[Move.POP]: [1, 1, 0.8, 0],
	} as const;
	const [startScale, startOpacity, endScale, endOpacity] = steps[kind];
	return {
		start: { transform: `scale(${startScale})`, opacity: startOpacity },
		end: { transform: `scale(${endScale})`, opacity: endOpacity },
		timing: "ease-out",
		easing: zoomEasing,
	};
};

/** The page rises into its place while it fades in. */
export const fadeUp: Transition = (_percentage, kind) => {
	const steps = {
		[Move.PUSH]: ["30%", 0, "0", 1],
		[Move.DETACH]: ["0", 1, "-5%", 1],
		[Move.RESTORE]: ["-5%", 1, "0", 1],
		[Move.POP]: ["0", 1, "40%", 0],
	} as const;
	const [startY, startOpacity, endY, endOpacity] = steps[kind];
	return {
		start: { transform: `translateY(${startY})`, opacity: startOpacity },
		end: { transform: `translateY(${endY})`, opacity: endOpacity },
		timing: kind === Move.POP ? "linear" : "cubic-bezier(.17,.53,.36,.86)",
		easing: fadeEasing,
	};
};
