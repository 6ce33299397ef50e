import type { View } from "modelbase";
import type { MoveKind } from "./moves";

/** The methods that a stack calls on its views. A view may lack any of them. */
export interface StackHooks {
	onBeforePush(): void;
	onBeforeActivate(firstTime?: boolean, animated?: boolean): void;
	onActivate(firstTime: boolean): void;
	onBeforeDeactivate(): void;
	onDeactivate(): void;
	onBeforePop(): void;
	onPop(): void;
	move(percentage: number, kind: MoveKind, animated: boolean): unknown;
	/** In milliseconds. Undefined when the view doesn't move. */
	getAnimationPushDuration(): number | undefined;
	getAnimationPopDuration(): number | undefined;
	destroy(): void;
}

export type StackView = View & Partial<StackHooks>;

export interface StackOptions {
	/** Whether the view arrives or leaves with its transition. */
	animated?: boolean;
	/** False leaves the view beneath where it is. Dialogs do so. */
	animatePreviousView?: boolean;
	/** Has no effect. Some callers still set it when their view has begun to leave already. */
	delay?: boolean;
}

export interface StackEntry {
	view: StackView;
	options: StackOptions;
}
