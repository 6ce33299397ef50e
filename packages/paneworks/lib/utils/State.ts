import type { ViewStack } from "layerdeck";
import { Model, type View } from "modelbase";
import type ModalView from "../dialogs/ModalView";

/** What a state can hold; a feature that keeps more declares it here. */
export interface StateAttributes {
	/** The view stack of this navigation context. */
	viewstack: ViewStack;
	/** The view that shows the bar of the stack's top page. */
	navigation: View;
	/** The dialog that the stack stands in. */
	dialog: ModalView;
	/** The root state, or that of a dialog that stands in for it. */
	main: boolean;
}

/**
 * Ties a view stack to the views that live in it: every view of a page reaches
 * its stack through its state. Pages raise "activated" and "deactivated" on it,
 * tab bars "clearStack".
 */
export default class State extends Model {
	override get<N extends keyof StateAttributes>(
		name: N,
	): StateAttributes[N] | undefined;
	override get(name: string): unknown;
	override get(name: string): unknown {
		return super.get(name);
	}
}
