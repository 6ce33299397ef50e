import type { BaseView } from "paneworks";
import type Banner from "../../../content/Banner";
import type FidelityCard from "../../FidelityCard";
import FidelityCardController from "../../FidelityCardController";
import type BaseFidelityPageWidgetView from "./BaseFidelityPageWidgetView";
import {
	FidelityPageWidgetTypes,
	findWidgetView,
	isKnown,
} from "./widgetTypes";

const { Card, PointsRecap } = FidelityPageWidgetTypes;
/** The parts that show the card. The editors' content has no influence on them. */
const CARD_TYPES: string[] = [Card, PointsRecap];

/**
 * The widgets of the loyalty card's page. A widget stays as it is when its content hasn't
 * changed: the customer may just be showing the barcode.
 */
export default class WidgetList {
	views: BaseFidelityPageWidgetView[] = [];
	readonly #contents = new WeakMap<BaseView, string>();

	constructor(
		private readonly page: BaseView,
		private readonly content: HTMLElement,
		private readonly onAction: (action: string) => void,
	) {}

	/** Shows the widgets that are meant for the current customer. */
	show(components: readonly Banner[], fidelityCard?: FidelityCard): void {
		const user = [
			FidelityCardController.getCurrentUserType(),
			fidelityCard?.cid,
		];
		const old = this.views;
		this.views = components.flatMap((model) => {
			const type = model.getText("type");
			const shown = CARD_TYPES.includes(type) ? type : model;
			const content = JSON.stringify([...user, shown]);
			const kept = old.findIndex(
				(view) => this.#contents.get(view) === content,
			);
			if (kept >= 0) return old.splice(kept, 1);
			const state = this.page.getState();
			const view = new (findWidgetView(type))({ model, fidelityCard, state });
			if (view.isVisibleByCurrentUser()) {
				if (!isKnown(type))
					reportError(new Error(`There is no loyalty widget "${type}"`));
				this.#contents.set(view, content);
				return [view];
			}
			view.destroy();
			return [];
		});
		for (const view of old) this.#remove(view);
		this.#place();
	}

	find(type: string): HTMLElement | undefined {
		return this.views.find((view) => view.type === type)?.el;
	}

	/** Only moves a widget that isn't in its place: moving would lose its scroll position. */
	#place(): void {
		let next = this.content.querySelector(".fidelity-widget-view");
		for (const view of this.views) {
			if (view.el === next) {
				next = next.nextElementSibling;
				continue;
			}
			if (!this.page.getSubView(view.id)) {
				this.page.addSubView(view.id, view);
				this.page.listenTo(view, "action", this.onAction);
				view.render();
			}
			this.content.insertBefore(view.el, next);
		}
	}

	#remove(view: BaseFidelityPageWidgetView): void {
		view.el.remove();
		this.page.removeSubView(view.id);
	}
}
