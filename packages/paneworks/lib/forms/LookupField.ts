import context from "ambientbox";
import type { ViewStack } from "layerdeck";
import type { Model } from "modelbase";
import type { Attributes } from "../../templates/forms/attributes";
import lookup_field from "../../templates/forms/lookup_field";
import BaseView, { type Given } from "../BaseView";
import { setContent } from "../utils/html";
import LookupPage from "./LookupPage";
import { type LookupFieldOptions, toPageOptions } from "./lookupFieldOptions";
import requireField from "./requireField";
import "./LookupField.css";

/**
 * With false, `toString` can give a shorter text, because the texts of several models stand in one
 * line.
 */
interface Described {
	toString(isAlone?: boolean): string;
}

/**
 * Shows the picked models of a collection, and opens the page to pick them. Raises "change"
 * with every model that is picked or unpicked, and passes on "rightClick" of the page.
 */
export default class LookupField extends BaseView<LookupFieldOptions> {
	declare options: LookupFieldOptions &
		Given<LookupFieldOptions, "selectField" | "lookupPageClass">;
	viewstack: ViewStack | undefined;
	/** The attributes of the hidden input. */
	fieldAttributes: Attributes;
	#frame = 0;

	constructor(options: LookupFieldOptions) {
		super(requireField(options));
		this.viewstack = this.options.viewstack;
		delete this.options.viewstack;
		this.fieldAttributes = { "data-field": options.field };
		this.$el
			.addClass(options.addClass ?? "")
			.attr({ role: "button", tabindex: 0 });
		this.debounce("onClick");
		this.addEvents({
			click: "onClick",
			keydown: "onKeydown",
			"change input": "onChange",
		});
		if (!this.collection) return;
		const marked = `change:${options.selectField}`;
		this.listenTo(this.collection, marked, this.onSelectChange);
		// Models that are already picked when the collection gets them raise no "change".
		this.listenTo(this.collection, "update reset", () =>
			this.renderSelectedValues(),
		);
	}

	override defaults(): Partial<LookupFieldOptions> {
		return {
			...super.defaults(),
			label: "Lookup field",
			title: null,
			selectField: "selected",
			multiselect: true,
			autoClose: false,
			enabledFilter: true,
			searchPlaceholder: null,
			searchCancelText: null,
			placeholders: null,
			lookupPageClass: LookupPage,
			lookupPageClassName: null,
			lookupNavigationBarClassName: null,
			lookupNavigationBarLeft: null,
			lookupNavigationBarRight: null,
			lookupListItemHeight: 44,
			lookupListHeaderView: null,
			lookupListHeaderSize: null,
			lookupListFooterView: null,
			lookupPageItemsPerRow: 1,
			swipeBack: true,
			animatePreviousView: true,
			viewstack: this.getState()?.get("viewstack") ?? context.viewstack,
			addClass: null,
		};
	}

	override className(): string {
		return `ui-lookup-field ${this.addClass()}`;
	}

	override onRender(rendered: boolean): void {
		if (!rendered) {
			const { label } = this.options;
			const attributes = this.fieldAttributes;
			setContent(this.el, lookup_field({ label, attributes }));
		}
		this.renderSelectedValues(true);
	}

	/** Shows the picked models in the order of the collection. */
	renderSelectedValues(now = false): this {
		this.cancelAnimationFrame(this.#frame);
		if (now) this.#showPicked();
		else this.#frame = this.requestAnimationFrame(() => this.#showPicked());
		return this;
	}

	/** Unpicks all models. The options are passed to `set`. */
	reset(options: { silent?: boolean } = {}): void {
		const picked = this.#getPicked();
		if (picked.length === 0) return;
		for (const model of picked) {
			model.set(this.options.selectField, false, options);
		}
		this.renderSelectedValues();
		this.trigger("change");
	}

	onSelectChange(model: Model): this {
		this.renderSelectedValues();
		this.trigger("change", model);
		return this;
	}

	onClick(_event?: JQuery.TriggeredEvent): void {
		const { lookupPageClass: Page, animatePreviousView } = this.options;
		const page = new Page({
			...toPageOptions(this.options),
			state: this.getState(),
			viewstack: this.viewstack,
			collection: this.collection,
		});
		this.listenTo(page, "rightClick", (...args) =>
			this.trigger("rightClick", ...args),
		);
		this.viewstack?.pushView(page, { animated: true, animatePreviousView });
	}

	onKeydown(event: JQuery.KeyDownEvent): void {
		if (![" ", "Enter"].includes(event.key)) return;
		event.preventDefault();
		this.el.click();
	}

	/** Does nothing: a form that writes into the hidden input changes no pick. */
	onChange(_event?: JQuery.TriggeredEvent): void {}

	#getPicked(): Model[] {
		const { models = [] } = this.collection ?? {};
		return models.filter(
			(model) => model.get(this.options.selectField) === true,
		);
	}

	#showPicked(): void {
		const picked = this.#getPicked();
		const texts = picked.map((model: Described) => model.toString(false));
		this.$(".value").text(texts.join(", "));
		this.el.classList.toggle("selected", picked.length > 0);
	}
}

export type { LookupFieldOptions } from "./lookupFieldOptions";
