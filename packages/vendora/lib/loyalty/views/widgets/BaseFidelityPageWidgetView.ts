import type { EventTable } from "modelbase";
import { addContent, type BaseViewOptions, html, type Markup } from "paneworks";
import type Banner from "../../../content/Banner";
import CoreView from "../../../core/views/CoreView";
import type FidelityCard from "../../FidelityCard";
import FidelityCardController from "../../FidelityCardController";
import { FidelityUserTypes } from "../../FidelityUserTypes";
import "./BaseFidelityPageWidgetView.css";

/** The actions that editors can give to a button. */
export const PageActions = Object.freeze({
	Login: "navigate-login",
	Signup: "navigate-signup",
	Activate: "activate-card",
	GoToThresholds: "scroll-to-thresholds",
	Renew: "renew-card",
	Faq: "navigate-faq",
	Rules: "navigate-rules",
	StoreLocator: "navigate-store-locator",
});

export interface FidelityWidgetOptions extends BaseViewOptions {
	/** The content from the editors. */
	model: Banner;
	/** The loyalty card. Undefined for a guest. */
	fidelityCard?: FidelityCard;
}

const EVERYBODY: string[] = [FidelityUserTypes.All];

let count = 0;

/**
 * The base of the parts of the loyalty card's page. Each shows to the kinds of customers that
 * its editors have chosen. Raises "action" (one of the `PageActions`).
 */
export default class BaseFidelityPageWidgetView extends CoreView<FidelityWidgetOptions> {
	declare model: Banner;
	readonly type = this.options.model.getText("type");
	readonly id = `${this.type}-${count++}`;
	readonly users =
		readUsers(this.options.model.get("visibleForUsers")) ?? EVERYBODY;
	/** Whether the part reaches from edge to edge. */
	readonly wide = this.options.model.get("wide") === true;
	readonly backgroundColor = this.options.model.getText("backgroundColor");

	constructor(options: FidelityWidgetOptions) {
		super(options);
		this.debounce("onButtonClick");
	}

	static isVisibleForUsers(users: readonly string[]): boolean {
		const current = FidelityCardController.getCurrentUserType();
		return users.includes(FidelityUserTypes.All) || users.includes(current);
	}

	override className(): string {
		return `ui-base-view fidelity-widget-view ${this.addClass()}`;
	}

	override events(): EventTable {
		return { "click .js-action": "onButtonClick" };
	}

	template(): Markup {
		return html`<p>template implementation required</p>`;
	}

	isVisibleByCurrentUser(): boolean {
		return BaseFidelityPageWidgetView.isVisibleForUsers(this.users);
	}

	override onRender(rendered: boolean): void {
		if (rendered || !this.isVisibleByCurrentUser()) return;
		addContent(this.el, this.template());
		this.$el.addClass(this.id);
		this.el.classList.toggle("wide", this.wide);
		if (this.backgroundColor)
			this.el.style.setProperty("--background-color", this.backgroundColor);
	}

	onButtonClick({ currentTarget }: JQuery.TriggeredEvent): void {
		const { action } = currentTarget.dataset;
		if (action) this.trigger("action", action);
	}
}

/** Returns undefined when the editors have chosen no kinds of customers. */
export function readUsers(users: unknown): string[] | undefined {
	return Array.isArray(users) ? users : undefined;
}
