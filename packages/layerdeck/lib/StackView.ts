import type { View } from "modelbase";
import type { MoveKind } from "./moves";

/** The hooks that a stack calls on its views, each only when the view has it. */
export interface StackHooks {
	onBeforePush(): void;
	onBeforeActivate(firstTime?: boolean, animated?: boolean): void;
	onActivate(firstTime: boolean): void;
	onBeforeDeactivate(): void;
	onDeactivate(): void;
	onBeforePop(): void;
	onPop(): void;
	move(percentage: number, kind: MoveKind, animated: boolean): unknown;
	/** In milliseconds; none when the view doesn't move. */
	getAnimationPushDuration(): number | undefined;
	getAnimationPopDuration(): number | undefined;
	destroy(): void;
}

export type StackView = View & Partial<StackHooks>;

export interface StackOptions {
	/** Whether the view arrives or leaves with its transition. */
	animated?: boolean;
	/** False leaves the view beneath in place, as dialogs do. */
	animatePreviousView?: boolean;
	/**
	 * Named by callers whose view is already on its way out. The view beneath
	 * becomes active when the way is done, with it or without.
	 */
	delay?: boolean;
}

export interface StackEntry {
	view: StackView;
	options: StackOptions;
}
