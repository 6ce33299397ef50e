import { ViewStack } from "layerdeck";
import type BaseView from "../BaseView";
import State from "../utils/State";
import ModalView, { type ModalViewOptions } from "./ModalView";
import "./NavigationModalView.css";

type NavigationViewClass = new (options: {
	viewstack: ViewStack;
	state: State;
}) => BaseView;

export interface NavigationModalViewOptions extends ModalViewOptions {
	/**
	 * The view that shows the bar of the top page, for example `NavigationView`. By default every
	 * page shows its own bar. Some callers name a class of dialogs here. It is ignored, and the
	 * default applies.
	 */
	navigationViewClass?: NavigationViewClass | null;
}

/**
 * A dialog with several pages, which has a view stack and a state of its own. A subclass
 * creates its first page with this state, and pushes it on the stack in the first render.
 */
export default class NavigationModalView<
	Options extends NavigationModalViewOptions = NavigationModalViewOptions,
	Answer extends unknown[] = [],
> extends ModalView<Options, Answer> {
	constructor(options?: Options) {
		super(options);
		const viewstack = new ViewStack({ className: "viewstack" });
		const state = new State({ viewstack, dialog: this });
		this.setState(state);
		this.addSubView("viewstack", viewstack);
		const { navigationViewClass } = this.options;
		if (!navigationViewClass || isDialog(navigationViewClass)) return;
		const navigation = new navigationViewClass({ viewstack, state });
		state.set("navigation", navigation);
		this.addSubView("navigation", navigation);
		this.el.classList.add("has-navigation");
	}

	override className(): string {
		return `ui-modal ui-navigation-modal ${this.addClass()}`;
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (rendered) return this;
		const { navigation, viewstack } = this.views;
		if (navigation) this.cache.$content.before(navigation.render().el);
		if (viewstack) this.cache.$content.append(viewstack.el);
		return this;
	}

	/** Destroys the pages, too. */
	override onDestroy(): void {
		this.getSubView<ViewStack>("viewstack")?.destroy();
		super.onDestroy();
	}
}

function isDialog(viewClass: NavigationViewClass): boolean {
	return viewClass.prototype instanceof ModalView;
}
