import type { ViewStack } from "layerdeck";
import { Model, type View } from "modelbase";
import type ModalView from "../dialogs/ModalView";

/** The values in a state. A feature declares its own ones here. */
export interface StateAttributes {
	/** The view stack of the pages with this state. */
	viewstack: ViewStack;
	/** The view that shows the bar of the top page. */
	navigation: View;
	/** The dialog around the stack. */
	dialog: ModalView;
	/** True for the root state, and for that of a dialog that replaces it. */
	main: boolean;
}

/**
 * The state that all views of a view stack share, and in which they find their stack. Pages
 * raise "activated" and "deactivated" on it, and tab bars "clearStack".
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
